import { type ReactElement, useState } from "react";
import { updateDemand } from "~/authentication/graphql/updateDemand";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { retryFailed } from "../graphql/freshness";
import type { RequestError } from "../graphql/RequestError";
import { ErrorForcedUpdate } from "./ErrorForcedUpdate";
import { ErrorRetry } from "./ErrorRetry";

type ErrorComponentProps = {
  /** Without an error, the backend has answered and left out what was asked for. */
  result: { error?: RequestError; refetch(): Promise<unknown> };
  excuse?: ReactElement;
};

/** Stands in for what could not be loaded: offers to try again, or the update that the backend demands. */
export function ErrorComponent({ result, excuse }: ErrorComponentProps) {
  const [isRetrying, setIsRetrying] = useState(false);
  const { error, refetch } = result;
  const tryAgain = () => {
    const finish = () => setIsRetrying(false);
    setIsRetrying(true);
    refetch().then(finish, finish);
    retryFailed();
  };
  if (error?.networkError?.result?.message?.toLowerCase() === updateDemand.toLowerCase()) return <ErrorForcedUpdate />;
  if (isRetrying) return <LoadingIndicator size="large" />;
  return <ErrorRetry tryAgain={tryAgain} isRefused={!error || error.isRefusal} excuse={excuse} />;
}
