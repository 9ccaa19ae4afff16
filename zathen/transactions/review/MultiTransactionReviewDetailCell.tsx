/*
 * Shows one transaction of a joint review as a list row, with the spender's remaining funds next
 * to the budget's name. The transaction comes in as a ready model, while the balance is queried by
 * each row for itself. Until it is known, the row is complete but for that part of the caption.
 */
import dayjs from "dayjs";
import { gql, useRecord } from "~/app/core/graphql";
import type { TransactionCellModel } from "~/app/core/transactions";
import {
  AvatarAlignment,
  FormattedCurrency,
  formatUsCurrency,
  ListItem,
  useVessraTheme,
  ValueAlignment,
} from "~/lumbrel/src";

export const MULTI_TRANSACTION_USER_ALLOCATION_QUERY = gql<"MultiTransactionUserAllocationQuery">`
  query MultiTransactionUserAllocationQuery($userId: ID!, $budgetId: ID!) {
    user: node(id: $userId) {
      id
      ... on User {
        allocations(first: 100, budgetId: $budgetId) {
          edges {
            node {
              id
              availableFunds
              budget {
                id
                name
              }
            }
          }
        }
      }
    }
  }
`;

/** What the spender has left in the budget, once it is known. */
function useBalance({ userId, budget }: TransactionCellModel): number | null | undefined {
  // The query declares both ids as required, so it isn't run while either is missing.
  const skip = !userId || !budget.id;
  const { record: user } = useRecord(MULTI_TRANSACTION_USER_ALLOCATION_QUERY, "User", {
    variables: { userId, budgetId: budget.id },
    skip,
  });
  // The query narrows by budget already, yet the edge is matched by budget id once more, so that
  // another budget's funds can't appear here. No match gives undefined. A balance of 0 is a real
  // answer, which is why the caption leaves out null and undefined but still prints zero.
  return user?.allocations?.edges.find(({ node }) => node?.budget?.id === budget.id)?.node?.availableFunds;
}

/** One of the transactions that are decided on together. */
export function MultiTransactionReviewDetailCell({ transaction }: { transaction: TransactionCellModel }) {
  const { fonts, colors } = useVessraTheme();
  const balance = useBalance(transaction);
  const { merchantName, spenderName, businessPurpose, budget, amount, date } = transaction;
  return (
    <ListItem.Normal
      title={merchantName}
      subtitle={spenderName}
      subtitleSoft={businessPurpose ? `\nBusiness purpose: ${businessPurpose}` : undefined}
      caption={`\nBudget: ${budget.name}${balance == null ? "" : ` | Balance: ${formatUsCurrency(balance)}`}`}
      avatarAlignment={AvatarAlignment.Top}
      value={<FormattedCurrency value={amount} style={[fonts.amountSummary, { color: colors.basic }]} />}
      subValue={date ? dayjs.unix(date).format("MM/DD/YYYY") : undefined}
      valueAlignment={ValueAlignment.Top}
    />
  );
}
