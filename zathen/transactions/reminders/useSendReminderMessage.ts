import { gql, useMutation } from "~/app/core/graphql";

export const BULK_TRANSACTION_NUDGE = gql<"BulkTransactionNudge">`
  mutation BulkTransactionNudge($input: BulkTransactionNudgeInput!) {
    bulkTransactionNudge(input: $input) {
      success
    }
  }
`;

/** Reminds whoever made the purchases to complete them. */
export const useSendReminderMessage = () => useMutation(BULK_TRANSACTION_NUDGE);
