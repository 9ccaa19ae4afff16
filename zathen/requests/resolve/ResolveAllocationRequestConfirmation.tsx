/*
 * Asks for the last word on a funds request and shows what the decision does to the asker's
 * balance. The opener passes only the id, the choice, the reply and a callback, so the sheet reads
 * the request itself. RequestDecision is the frame: it receives the request, refetch and a send
 * function, and calls send with the resolution to carry out the mutation. The rows inside depend
 * on whether the choice is to approve.
 */
import { DecisionSheet } from "~/app/core/approvals";
import { answerOf, gql, useMutation, useRecord } from "~/app/core/graphql";
import { CurrencyInputField, Divider, DividerVariant, ListItem, SelectionField } from "~/lumbrel/src";
import { BalanceChange } from "../BalanceChange";
import { type DecisionProps, RequestDecision } from "./RequestDecision";

/**
 * The resolution is not shown in the rows below; it is there for RequestDecision, which gets the
 * whole request.
 */
export const RESOLVE_ALLOCATION_REQUEST_CONFIRMATION_QUERY = gql<"ResolveAllocationRequestConfirmationQuery">`
  query ResolveAllocationRequestConfirmationQuery($allocationRequestId: ID!) {
    allocationRequest: node(id: $allocationRequestId) {
      id
      ... on UserAllocationRequest {
        amount
        resolution
        sendingAccount {
          id
          name
        }
        requester {
          id
          displayName
        }
        receivingAccount {
          id
          balance
        }
      }
    }
  }
`;

/**
 * The changed fields come back beside their ids, so a cache that is keyed by id can bring other
 * views of the same request and resolver up to date.
 */
export const RESOLVE_USER_ALLOCATION_REQUEST_MUTATION = gql<"ResolveUserAllocationRequestMutation">`
  mutation ResolveUserAllocationRequestMutation($input: ResolveUserAllocationRequestInput!) {
    resolveUserAllocationRequest(input: $input) {
      userAllocationRequest {
        id
        resolution
        resolutionNote
        resolver {
          id
          unhandledAlertsCount
        }
      }
    }
  }
`;

/**
 * The id is split off in the parameters, and the rest goes on to RequestDecision as it came.
 */
type ConfirmationProps = DecisionProps & { allocationRequestId: string };

/** What the decision makes of the asker's funds. */
export function ResolveAllocationRequestConfirmation({ allocationRequestId: id, ...decision }: ConfirmationProps) {
  // Both are read here and also remain in `decision`, so the frame sees them too. The reply may be
  // undefined, and then so is the note in the input.
  const { approve, reply: resolutionNote } = decision;
  const [resolve] = useMutation(RESOLVE_USER_ALLOCATION_REQUEST_MUTATION);
  const {
    record: request,
    instead,
    refetch,
  } = useRecord(RESOLVE_ALLOCATION_REQUEST_CONFIRMATION_QUERY, "UserAllocationRequest", {
    variables: { allocationRequestId: id },
    mustBeCurrent: true,
  });
  // The sheet is kept around `instead`, so a missing record still appears as an overlay.
  if (!request) return <DecisionSheet>{instead}</DecisionSheet>;
  const { amount, sendingAccount, requester, receivingAccount } = request;
  // Null or undefined when the account or its balance is missing; 0 is a real balance and still
  // gets the before and after view.
  const balance = receivingAccount?.balance;
  // The value of the resolution comes from RequestDecision through send, so this component does
  // not translate approve itself. Approving with a known balance, say 12,000 cents and a request
  // for 5,000, hands both numbers to BalanceChange; refusing, or approving without a known
  // balance, shows just the requested amount.
  return (
    <RequestDecision
      {...decision}
      subject="Funds request"
      request={request}
      refetch={refetch}
      send={(resolution) => answerOf(resolve, { id, resolution, resolutionNote })}
    >
      <SelectionField label="Budget" value={sendingAccount?.name} locked hideSeparator />
      <Divider variant={DividerVariant.INSET} />
      <ListItem.Small title={approve ? "To" : "Who"} value={requester?.displayName} />
      <Divider variant={DividerVariant.INSET} isEmphasis={!approve} />
      {approve && balance != null ? (
        <BalanceChange labels={["Previous balance", "New balance"]} before={balance} amount={amount ?? 0} />
      ) : (
        <CurrencyInputField.Inline title="Requested" value={amount} locked hideSeparator />
      )}
    </RequestDecision>
  );
}
