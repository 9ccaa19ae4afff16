/*
 * Loads the purchase for its subtitle and permission, then shows one list of budgets or two under
 * tabs. The lists load their options themselves and get two things from here: a way to ask this
 * query again just before a move, and the way back once it has succeeded.
 */
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { getTransactionSubtitle } from "../transactionSubtitle";
import { TRANSACTION_BUDGET_SELECTOR_QUERY } from "./queries";
import { TransactionBudgetSelectorList } from "./TransactionBudgetSelectorList";

/** Lets another budget pay for a purchase. */
export function TransactionBudgetSelector({ transactionId }: { transactionId: string }) {
  const { goBack } = useCoreNavigation();
  const {
    record: transaction,
    instead,
    refetch,
  } = useRecord(TRANSACTION_BUDGET_SELECTOR_QUERY, "Transaction", { variables: { transactionId } });
  // `refetch` lets a list compare the paying budget with the one it shows, and `goBack` closes the
  // screen only after a move.
  const list = { transactionId, askAnew: refetch, onMoved: goBack };
  // Used alone or as the first tab, so both forms show the same list.
  const own = <TransactionBudgetSelectorList {...list} inBudget />;
  const all = (
    <CorvenaTabView>
      <CorvenaTab tabLabel="In Budget">{own}</CorvenaTab>
      <CorvenaTab tabLabel="Out of Budget">
        <TransactionBudgetSelectorList {...list} inBudget={false} />
      </CorvenaTab>
    </CorvenaTabView>
  );
  // Only those who may disregard funds get the second tab. Before the purchase has arrived this
  // falls to `own`, but `instead` is drawn then.
  const lists = transaction?.permittedActions?.updateBudgetDisregardingFunds ? all : own;
  return (
    <>
      <SubPageHeader
        title="Select budget"
        subtitle={transaction && getTransactionSubtitle(transaction)}
        navigationDismiss={goBack}
      />
      {transaction ? lists : instead}
    </>
  );
}
