import { useRef } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import type { RequestError } from "~/app/core/graphql";

type Updates<State> = {
  kind: "budget" | "merchant";
  /** Promises that the backend has it. */
  send(state: State): Promise<unknown>;
  /** Shows the rule as it is now. */
  reload(): void;
};

/**
 * Saves a stored rule as soon as it was changed. One change is on its way at a time: the newest state follows once the last
 * one was answered, so that none overtakes another. Whoever meets a colleague's change is told, and sees it.
 */
export function useRuleUpdates<State>({ kind, send, reload }: Updates<State>) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const waiting = useRef<{ state: State }>(undefined);
  const isSending = useRef(false);

  async function sendNext({ state }: { state: State }) {
    waiting.current = undefined;
    try {
      await send(state);
      if (!waiting.current) showToast({ text: "Changes have been saved." });
    } catch (error) {
      if ((error as RequestError).reason === "changedMeanwhile") {
        waiting.current = undefined;
        showCriticalAlert({
          title: "Somebody else has changed this rule",
          message: "Your last change wasn't saved. You now see the rule as they left it.",
        });
        reload();
      } else {
        showCriticalAlert({
          title: `Error updating ${kind} rule`,
          message: `Could not update ${kind} rule at this time. Please try again later.`,
        });
      }
    }
  }

  return async function save(state: State) {
    waiting.current = { state };
    if (isSending.current) return;
    isSending.current = true;
    while (waiting.current) await sendNext(waiting.current);
    isSending.current = false;
  };
}
