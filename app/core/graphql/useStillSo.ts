import { useRef } from "react";
import AuthStore from "~/authentication/session/AuthStore";
import { useShowAlerts } from "../alerts";
import { useHold } from "../navigation/ChangesUnderway";
import { rememberAsker } from "../navigation/lateAnswer";
import { noteForeignChange } from "./freshness";
import { RequestError } from "./RequestError";

/** What somebody decides by. */
export type Seen<Now> = {
  /** Asks for it anew: the `refetch` of `useRecord` or `useQuery`. */
  ask(): Promise<{ data?: Now; error?: Error }>;
  /** Whether the answer is still what they have seen. */
  isSo(now: Now): boolean;
  /** Says what it is that has changed. */
  title: string;
  /** Closes what was opened for the decision, when there is nothing left to decide on it. */
  leave?(): void;
};

/**
 * For what moves money or gives rights: somebody decides by what they see, and a colleague may have been faster. The
 * function resolves to whether it is still so. If not, nothing may be sent: its reader is told, and sees what is so now.
 * The screen is held until then, as it is by the change that follows, and a second press is answered with no.
 */
export function useStillSo(): <Now>(seen: Seen<Now>) => Promise<boolean> {
  const { showCriticalAlert } = useShowAlerts();
  const hold = useHold();
  const isAsking = useRef(false);

  async function look<Now>({ ask, isSo, title, leave }: Seen<Now>): Promise<boolean> {
    const { session } = AuthStore;
    const answerAsker = rememberAsker();
    const { data, error } = await ask().catch((error: Error) => ({ data: undefined, error }));
    if (session !== AuthStore.session) return false;
    let isStillSo = false;
    const failure = error && RequestError.from(error);
    if (failure?.needsIdentityCheck) return false;
    answerAsker(() => {
      // Where something failed, the answer holds what was known before: that tells nothing.
      if (failure && !failure.isRefusal) {
        return showCriticalAlert({ title: "We can't reach our servers", message: "Please try again later." });
      }
      isStillSo = !!data && isSo(data);
      if (isStillSo) return;
      showCriticalAlert({ title, message: "Please look once more before you decide." });
      noteForeignChange();
      leave?.();
    });
    return isStillSo;
  }

  return async (seen) => {
    if (isAsking.current) return false;
    isAsking.current = true;
    return hold(look(seen)).finally(() => {
      isAsking.current = false;
    });
  };
}
