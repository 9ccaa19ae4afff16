import type { PushData } from "~/platform/pushMessaging";
import { APM } from "../APM";
import { clearAsyncData, getAsyncData, setAsyncData, subscribeToAsyncData, updateAsyncData } from "./versionedRecord";

type ById<Entry> = { [id: string]: Entry };

/** Entries of one kind, each under the id of what it belongs to. */
function entriesById<Entry>(key: string) {
  const descriptor = { key, version: "1" };
  return {
    get: async (id: string): Promise<Entry | undefined> => (await getAsyncData<ById<Entry>>(descriptor)).data[id],
    /** Without an entry, the one stored is removed. */
    async set(id: string, entry?: Entry): Promise<void> {
      if (!id) return;
      await updateAsyncData<ById<Entry>>(descriptor, ({ [id]: _, ...others }) =>
        entry ? { ...others, [id]: entry } : others,
      );
    },
    /** Tells of every entry under this id from now on. Returns what ends that. */
    subscribe: (id: string, hear: (entry?: Entry) => void) =>
      subscribeToAsyncData(key, ({ data }) => hear((data as ById<Entry>)[id])),
    clear: () => clearAsyncData(key),
  };
}

const bankNotInUS = entriesById<{ userId: string; bankNotInUS: boolean }>("BANK_NOT_IN_US_FLAG");

/** Whether somebody said that their own bank account is outside the US. */
export const localBankNotInUSFlag = {
  get: async (userId: string) => (await bankNotInUS.get(userId)) ?? { userId: "", bankNotInUS: false },
  set: (flag: { userId: string; bankNotInUS: boolean }) => bankNotInUS.set(flag.userId, flag),
  subscribe: bankNotInUS.subscribe,
};

/** For each person, the notification that they open once they have signed in, or updated the app for it. */
export const localPushNotification = entriesById<{ data: PushData }>("PUSH_NOTIFICATION");

/** For each person, the invitations that they have seen, and when. None is shown twice. */
export const localInvitations = entriesById<{ [invitation: string]: number }>("INVITATIONS");

type Filters = Record<string, unknown>;

/** By budget. */
export const localBudgetHistoryFilters = entriesById<Filters>("BUDGET_HISTORY_FILTERS");

/** By company. */
export const localInsightsFilters = entriesById<Filters>("INSIGHTS_FILTERS");

const threeDS = { key: "THREE_DS", version: "1" };

/** Set while somebody verifies a card payment, so that no second verification opens over it. */
export const localThreeDS = {
  getIsStarted: async () => (await getAsyncData<{ isStarted?: boolean }>(threeDS)).data.isStarted === true,
  start: () => setAsyncData(threeDS, { isStarted: true }),
  end: () => clearAsyncData(threeDS.key),
};

/** Where the notes and values lie that somebody has chosen last for their purchases. */
export const recentTagKeys = { notes: "RECENT_TAG_NOTE", values: "RECENT_TAG_VALUES" };

/** Filters and notes name people, merchants and budgets: they leave with the person who chose them. */
export function asyncStorageOnLogout(): void {
  const records = [localBudgetHistoryFilters.clear(), localInsightsFilters.clear()];
  for (const removal of [...records, ...Object.values(recentTagKeys).map(clearAsyncData)]) {
    removal.catch((error) => APM.forFeature("core").log.error("A record could not be removed", { error }));
  }
}
