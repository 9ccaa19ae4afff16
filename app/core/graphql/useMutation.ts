import type { TypedDocumentNode } from "@apollo/client";
import { useMutation as useClientMutation } from "@apollo/client/react";
import { useCallback } from "react";
import { demandsOf } from "~/authentication/graphql/graphQLErrors";
import { showIdentityCheck } from "~/authentication/identityCheck/showIdentityCheck";
import AuthStore from "~/authentication/session/AuthStore";
import { APM } from "../APM";
import { RequestError } from "./RequestError";

export interface MutationCallbacks<Data> {
  onSuccess(result: { data?: Data }): void;
  onFailure(error: RequestError): void;
}

interface MutationState<Data> {
  data?: Data | null;
  loading: boolean;
  error?: Error;
  called: boolean;
}

/**
 * Runs a mutation whose one variable is `input`. The outcome reaches the screen through the callbacks alone; when the
 * backend wants to know who somebody is first, the identity check is shown and neither is called. Nor does anybody hear
 * of what the person before them has asked for.
 */
export function useMutation<Data, Input>(
  document: TypedDocumentNode<Data, { input: Input }>,
  options?: useClientMutation.Options<Data, { input: Input }>,
): [triggerMutation: (input: Input, callbacks: MutationCallbacks<Data>) => void, state: MutationState<Data>] {
  const [mutate, state] = useClientMutation(document, options);
  const triggerMutation = useCallback(
    (input: Input, { onSuccess, onFailure }: MutationCallbacks<Data>) => {
      const { session } = AuthStore;
      const hasLeft = () => session !== AuthStore.session;
      const succeed = (result: { data?: Data }) => {
        if (hasLeft()) return;
        try {
          onSuccess(result);
        } catch (error) {
          // What was done is done: shown as a failure, it might be done again.
          void APM.forFeature("core").log.error("A mutation's success could not be shown", { error });
        }
      };
      const fail = (error: Error) => {
        if (hasLeft()) return;
        const { ofacStatus } = demandsOf(error);
        if (ofacStatus) showIdentityCheck(ofacStatus);
        else onFailure(RequestError.from(error));
      };
      mutate({ variables: { input } }).then(succeed, fail);
    },
    [mutate],
  );
  return [triggerMutation, state];
}
