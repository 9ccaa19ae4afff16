/*
 * Checks a note against the server right before it is overwritten. The hook hands back a function
 * that fetches the stored note, compares it with what the writer saw and what they typed, and
 * opens a dialog when it matches neither. A caller awaits the answer and saves on true.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { gql, useClient } from "~/app/core/graphql";

export const TRANSACTION_NOTES_QUERY = gql<"TransactionNotesQuery">`
  query TransactionNotesQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        tags {
          id
          note
          tagType {
            id
          }
        }
      }
    }
  }
`;

type Field = { transactionId: string; tagTypeId: string };

/**
 * Asks before a note replaces another one that its writer hasn't seen: a colleague may have written it meanwhile. Resolves
 * to whether it may. What can't be found out stops nobody.
 */
export function useNoteGuard() {
  const client = useClient();
  const { showCriticalDecision } = useShowAlerts();

  async function currentNote({ transactionId, tagTypeId }: Field) {
    const variables = { transactionId };
    // A cached answer could be the very note the writer saw, which would hide a colleague's
    // change, so the query goes to the network.
    const { data } = await client.query({ query: TRANSACTION_NOTES_QUERY, variables, fetchPolicy: "network-only" });
    const transaction = data?.transaction?.__typename === "Transaction" ? data.transaction : undefined;
    return transaction?.tags?.find(({ tagType }) => tagType?.id === tagTypeId)?.note;
  }

  return async (field: Field, seen: string | null | undefined, written: string): Promise<boolean> => {
    const current = await currentNote(field).catch(() => seen);
    // A failed fetch arrives here as the seen note and passes. An empty note passes too, since
    // there is no text to lose.
    if (!current || current === seen || current === written) return true;
    return new Promise((resolve) =>
      showCriticalDecision({
        title: "Replace this note?",
        message: `Somebody else has changed it meanwhile: "${current}"`,
        confirmButtonLabel: "Replace",
        onConfirm: () => resolve(true),
        dismissButtonLabel: "Keep",
        onDismiss: () => resolve(false),
      }),
    );
  };
}
