/*
 * Shows the error views by themselves, with buttons for retry and restart that do nothing.
 */
import { ErrorForcedUpdate } from "../ErrorForcedUpdate";
import { ErrorRetry } from "../ErrorRetry";

export default { title: "Pellion/ErrorViews" };

const nothing = () => {};

export const Retry = () => <ErrorRetry tryAgain={nothing} />;
export const RetryOrRestart = () => <ErrorRetry tryAgain={nothing} restart={nothing} />;
/**
 * `canDismiss` also keeps the view from looking for a new version when it appears.
 */
export const ForcedUpdate = () => <ErrorForcedUpdate canDismiss />;
