import type { ReactElement } from "react";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import type { RequestError } from "../graphql/RequestError";
import { ErrorComponent } from "./ErrorComponent";

export type OwnWords = {
  /** What the screen can tell before the answer comes, such as the name and amount of the row that was pressed. */
  known?: ReactElement;
  /** What it says in place of the usual words when there is nothing to show. "Try again" stands below. */
  excuse?: ReactElement;
};

type InsteadOfDataProps = OwnWords & { isWaiting: boolean; error?: RequestError; refetch(): Promise<unknown> };

/** Stands where there is nothing to show: yet, after a failure, or because it is gone or somebody else's. */
export function InsteadOfData({ isWaiting, known, excuse, ...result }: InsteadOfDataProps) {
  if (!isWaiting) return <ErrorComponent result={result} excuse={excuse} />;
  return (
    <>
      {known}
      <LoadingIndicator size="large" />
    </>
  );
}
