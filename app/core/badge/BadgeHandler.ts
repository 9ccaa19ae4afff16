import { getOstrelClient } from "~/authentication/graphql/client";
import type { BadgeQuery } from "~/generated/api";
import { setBadge } from "~/platform/badge";
import { uuid } from "~/platform/cryptography";
import { platformVariant } from "~/platform/device";
import { BADGE_QUERY, countedTypes, getAlertsCount } from "./badgeQuery";

type Listener = (currentCompanyToDoCount: number) => void;

const query = { query: BADGE_QUERY, variables: { types: countedTypes } };

/** Keeps the number on the app's icon, and tells screens how much waits for somebody in the company that is shown. */
class ToDoBadge {
  #listeners = new Map<string, Listener>();
  #watch?: { unsubscribe(): void };

  init(): void {
    this.setAppBadgeCount(0);
  }

  onLogin(): void {
    this.#startWatch();
  }

  /** What waits for one person is nothing to the next. */
  onLogout(): void {
    this.#watch?.unsubscribe();
    this.setAppBadgeCount(0);
  }

  onCompanySwitch(): void {
    this.#startWatch();
  }

  /** Returns the id by which the listener is removed. It hears at once what is known already. */
  addOnChangeListener(listener: Listener): string {
    const id = uuid();
    this.#listeners.set(id, listener);
    const known = this.#known();
    if (known) listener(getAlertsCount(known).currentCompanyToDoCount);
    return id;
  }

  removeOnChangeListener(id: string): void {
    this.#listeners.delete(id);
  }

  /** Asks the backend anew and promises whether it answered. Whoever listens hears it; else the last counts stay. */
  updateBadge(): Promise<boolean> {
    return getOstrelClient()
      .query({ ...query, fetchPolicy: "network-only" })
      .then(
        () => true,
        () => false,
      );
  }

  /** A push message tells how many alerts are open: only another number than the known one is worth a request. */
  updateUnhandledAlertsCache(count: number): void {
    if (this.#known()?.authenticatedUser?.unhandledAlertsCount !== count) void this.updateBadge();
  }

  setAppBadgeCount(count: number): void {
    if (platformVariant() === "ios") setBadge(count);
  }

  #known = (): BadgeQuery | null => getOstrelClient().readQuery(query);

  #startWatch() {
    this.#watch?.unsubscribe();
    this.#watch = getOstrelClient()
      .watchQuery({ ...query, fetchPolicy: "network-only" })
      .subscribe(({ data }) => {
        if (!data) return;
        const { currentCompanyToDoCount, totalTodoCount } = getAlertsCount(data as BadgeQuery);
        this.setAppBadgeCount(totalTodoCount);
        for (const listener of [...this.#listeners.values()]) listener(currentCompanyToDoCount);
      });
  }
}

export const BadgeHandler = new ToDoBadge();
