import { type ReactElement, useState } from "react";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { retryFailed } from "../graphql/freshness";
import type { RequestError } from "../graphql/RequestError";
import { ErrorForcedUpdate } from "./ErrorForcedUpdate";
import { ErrorRetry } from "./ErrorRetry";

export type OwnWords = {
  /** What the screen can tell before the answer comes, such as the name and amount of the row that was pressed. */
  known?: ReactElement;
  /** What it says in place of the usual words when there is nothing to show. "Try again" stands below. */
  excuse?: ReactElement;
};

type InsteadOfDataProps = OwnWords & {
  isWaiting?: boolean;
  /** Without an error, the backend has answered and left out what was asked for. */
  error?: RequestError;
  refetch(): Promise<unknown>;
};

/**
 * Stands where there is nothing to show. While that is on its way it waits, and else it offers to try again, or the update
 * that the backend demands.
 */
export function InsteadOfData({ isWaiting, error, refetch, known, excuse }: InsteadOfDataProps) {
  const [isRetrying, setIsRetrying] = useState(false);
  const tryAgain = () => {
    const finish = () => setIsRetrying(false);
    setIsRetrying(true);
    refetch().then(finish, finish);
    retryFailed();
  };
  if (isWaiting || isRetrying) {
    return (
      <>
        {known}
        <LoadingIndicator size="large" />
      </>
    );
  }
  if (error?.reason === "appIsOutdated") return <ErrorForcedUpdate />;
  return <ErrorRetry tryAgain={tryAgain} isRefused={!error || error.isRefusal} excuse={excuse} />;
}
