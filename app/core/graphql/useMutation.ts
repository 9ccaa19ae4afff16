import type { TypedDocumentNode } from "@apollo/client";
import { useMutation as useClientMutation } from "@apollo/client/react";
import { use, useCallback, useRef } from "react";
import { demandsOf } from "~/authentication/graphql/graphQLErrors";
import { showIdentityCheck } from "~/authentication/identityCheck/showIdentityCheck";
import AuthStore from "~/authentication/session/AuthStore";
import { isConnectionInDoubt } from "~/platform/connection";
import { networkState } from "~/platform/networkState";
import { request } from "~/platform/request";
import { Urls } from "../../configuration/registries";
import { APM } from "../APM";
import { useShowAlerts } from "../alerts";
import { WaitingContext } from "../navigation/ChangesUnderway";
import { rememberAsker, telling } from "../navigation/lateAnswer";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { RequestError } from "./RequestError";
import { sendOnce } from "./sendOnce";
import { unanswered } from "./unanswered";
import { useClient } from "./useClient";

export interface MutationCallbacks<Data> {
  onSuccess(result: { data?: Data }): void;
  onFailure(error: RequestError): void;
}

/** What surely wasn't sent can be sent again: in a tunnel a change waits for the backend's first word, and its form stays. */
async function findBackend() {
  const anyAnswer: RequestInit = { method: "HEAD", mode: "no-cors", cache: "no-store" };
  await request(Urls.OSTREL_GRAPHQL_ENDPOINT(), anyAnswer).catch((error) => {
    throw RequestError.from(error, { wasSent: false });
  });
}

/** What else is loaded anew afterwards follows by itself (`keepFresh`). */
type MutationOptions<Data, Input> = Omit<
  useClientMutation.Options<Data, { input: Input }>,
  "refetchQueries" | "awaitRefetchQueries" | "onQueryUpdated"
>;

interface MutationState<Data> {
  data?: Data | null;
  loading: boolean;
  error?: Error;
  called: boolean;
}

/**
 * Runs a mutation whose one variable is `input`. The outcome reaches the screen through the callbacks alone; when the
 * backend wants to know who somebody is first, the identity check is shown and neither is called. Nor does anybody hear
 * of what the person before them has asked for. Without an answer, the change may have been made or not: the hook says so,
 * and closes the form that has asked for it (a route's `isPage` keeps one open). `onFailure` then ends the screen's
 * waiting, but none of its words are shown, which would claim a failure.
 *
 * Until the answer comes, a form is held and the same change isn't sent again: a second press does nothing. Once somebody
 * has left in another way, the callbacks still say what became of it and close their own screen, but open no other one.
 */
export function useMutation<Data, Input>(
  document: TypedDocumentNode<Data, { input: Input }>,
  options?: MutationOptions<Data, Input>,
): [triggerMutation: (input: Input, callbacks: MutationCallbacks<Data>) => void, state: MutationState<Data>] {
  const [mutate, state] = useClientMutation(document, { client: useClient(), ...options });
  const { client } = state;
  const { showCriticalAlert } = useShowAlerts();
  const { leaveForm } = useCoreNavigation();
  const { isHeld, begin } = use(WaitingContext);
  const { changesNothing, savesMeanwhile, doubt = unanswered } = options?.context ?? {};
  const isChange = !changesNothing;
  const latest = useRef<Promise<unknown>>(undefined);
  const triggerMutation = useCallback(
    (input: Input, { onSuccess, onFailure }: MutationCallbacks<Data>) => {
      const { session } = AuthStore;
      const wasSent = networkState().isInternetReachable; // without a connection nothing leaves the phone
      const hasLeft = () => session !== AuthStore.session;
      const answerAsker = rememberAsker();
      const succeed = (result: { data?: Data }) => {
        if (hasLeft()) return;
        try {
          answerAsker(() => onSuccess(result));
        } catch (error) {
          // What was done is done: shown as a failure, it might be done again.
          void APM.forFeature("core").log.error("A mutation's success could not be shown", { error });
        }
      };
      const fail = (error: Error) => {
        if (hasLeft()) return;
        const { ofacStatus } = demandsOf(error);
        if (ofacStatus) return showIdentityCheck(ofacStatus, client);
        const failure = RequestError.from(error, { wasSent });
        answerAsker(() => {
          if (!failure.isUnanswered || !isChange)
            return telling({ reason: failure.explanation }, () => onFailure(failure));
          showCriticalAlert(doubt);
          telling({ isSilent: true }, () => onFailure(failure));
          leaveForm();
        });
      };
      const send = async () => {
        if (isConnectionInDoubt()) await findBackend();
        return mutate({ variables: { input } });
      };
      if (!isChange) return void send().then(succeed, fail);
      const answer = sendOnce(document, input, send);
      if (isHeld && answer === latest.current) return; // it was pressed twice
      latest.current = answer;
      void answer.then(succeed, fail).finally(savesMeanwhile ? undefined : begin());
    },
    [mutate, client, document, isChange, savesMeanwhile, doubt, isHeld, begin, showCriticalAlert, leaveForm],
  );
  return [triggerMutation, state];
}
