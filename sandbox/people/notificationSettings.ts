/*
 * Stores how often each user wants to be notified, per sandbox, and builds the setting anew for
 * each answer from that one value.
 */
import type { Types, UserNotificationFrequencyEnum } from "~/generated/api";
import type { Fields } from "../features";
import { perSandbox } from "../store";

/** What people have chosen. Until then, each e-mail comes at once. */
const chosen = perSandbox(() => new Map<unknown, UserNotificationFrequencyEnum>());

const settingOf = (user: Types["User"], frequency: UserNotificationFrequencyEnum = "INSTANT") =>
  ({
    id: btoa(`UserNotificationSetting:${user.id}`),
    type: "REIMBURSEMENTS",
    frequency,
    deliveryTypes: ["EMAIL", "MOBILE"],
  }) as const;

export const fields: Fields = {
  User: {
    // For a user without a choice the map gives undefined, so the default of `settingOf` applies.
    notificationSettings: (user, _, { store }) => [settingOf(user, chosen(store).get(user))],
  },
  Mutation: {
    updateUserNotificationSetting(_, { input: { frequency } }, { store, user }) {
      chosen(store).set(user, frequency);
      return { userNotificationSetting: settingOf(user, frequency) };
    },
  },
};
