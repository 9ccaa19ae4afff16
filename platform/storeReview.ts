import { recorder } from "./outsideService";

/** Asks the user to rate the app without leaving it. No browser offers that yet, so that the wish is only recorded. */
export const { requestInAppReview } = recorder<{ requestInAppReview(): void }>("storeReview");
