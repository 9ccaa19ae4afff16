import { formatError } from "~/authentication/errors/errorText";
import { crashReporting } from "~/platform/crashReporting";
import { platformVariant } from "~/platform/device";
import { keyValueStore } from "~/platform/keyValueStore";
import { open } from "~/platform/links";
import { requestInAppReview } from "~/platform/storeReview";
import { ProductAnalytics, Strings } from "../configuration/registries";
import { CorvenaAlert } from "../core/alertDialog/CorvenaAlert";
import { TrackStoreReviewEvents } from "../core/analytics/events";

/** An analytics event with the time at which it happened. */
interface StoredEvent {
  name: string;
  parameters: Record<string, unknown>;
}

/** A few events that stay on the device for good, oldest first. */
class EventList {
  #lastUpdate: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly key: string,
    private readonly capacity: number,
  ) {}

  async isFull(): Promise<boolean> {
    return (await this.#events()).length >= this.capacity;
  }

  async isEmpty(): Promise<boolean> {
    return (await this.#events()).length === 0;
  }

  /** A full list stays as it is. Additions wait for one another, or one would undo the other. */
  add(event: StoredEvent): Promise<void> {
    const update = this.#lastUpdate.then(async () => {
      const events = await this.#events();
      if (events.length < this.capacity) await keyValueStore.setItem(this.key, JSON.stringify([...events, event]));
    });
    this.#lastUpdate = update.catch(() => {});
    return update;
  }

  async #events(): Promise<StoredEvent[]> {
    return JSON.parse((await keyValueStore.getItem(this.key)) ?? "[]");
  }
}

/** Holds what ends the asking: the user was asked, or opened the store's page. */
const answers = new EventList("storeReviewEvents", 1);

/** Transactions that the user has completed. As many as fit into the list make the app ask. */
const completions = new EventList("storeReviewPromptQualifyingEvents", 21);

/** The toast about the completed transaction is to be gone by then. */
const delay = 2_000;

const report = (error: unknown) => crashReporting.notify(formatError(error));

async function mayAsk(): Promise<boolean> {
  try {
    const [isUnanswered, isExperienced] = await Promise.all([answers.isEmpty(), completions.isFull()]);
    return isUnanswered && isExperienced;
  } catch (error) {
    report(error);
    return false;
  }
}

async function ask() {
  try {
    const { event, track } = TrackStoreReviewEvents.RequestPromptDisplayed(true);
    await new Promise((resolve) => setTimeout(resolve, delay));
    requestInAppReview();
    await answers.add(event);
    track();
  } catch (error) {
    report(error);
  }
}

const storeOf = { ios: ["App", "APP_STORE_REVIEW_LINK"], android: ["Play", "PLAY_STORE_LINK"] } as const;

let isAsking = false;

/** Asks each user for a review once, when they know the app well, and lets them write one at any time. */
export const StoreReviewRequest = {
  /** Opens the app's page in its store. */
  async requestReview(): Promise<void> {
    const [store, link] = storeOf[platformVariant()];
    try {
      const { event, track } = TrackStoreReviewEvents.Tapped(true);
      await open(Strings[link]);
      await answers.add(event);
      track();
    } catch (error) {
      report(error);
      CorvenaAlert(`Looks like we can't open the ${store} Store right now`);
    }
  },

  /** Counts a completed transaction. Resolves before the question that it may lead to is asked. */
  async inAppReviewOperations(completion: StoredEvent): Promise<void> {
    await completions.add(completion);
    ProductAnalytics.track(completion.name, completion.parameters);
    if (isAsking || !(await mayAsk())) return;
    isAsking = true;
    void ask().finally(() => {
      isAsking = false;
    });
  },
};

export const useStoreReviewRequestor = () => StoreReviewRequest;
