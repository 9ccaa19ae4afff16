import { useState } from "react";
import { updateDemand } from "~/authentication/graphql/updateDemand";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { retryFailed } from "../graphql/freshness";
import type { RequestError } from "../graphql/RequestError";
import { ErrorForcedUpdate } from "./ErrorForcedUpdate";
import { ErrorRetry } from "./ErrorRetry";

/** Stands in for what could not be loaded: offers to try again, or the update that the backend demands. */
export function ErrorComponent({ result }: { result: { error?: RequestError; refetch(): Promise<unknown> } }) {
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
  return error && <ErrorRetry tryAgain={tryAgain} isRefused={error.isRefusal} />;
}
