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
  const { record: transaction } = useRecord(TRANSACTION_BUDGET_SELECTOR_QUERY, "Transaction", {
    variables: { transactionId },
  });
  const list = { transactionId, onMoved: goBack };
  return (
    <>
      <SubPageHeader
        title="Select budget"
        subtitle={transaction && getTransactionSubtitle(transaction)}
        navigationDismiss={goBack}
      />
      {transaction?.permittedActions?.updateBudgetDisregardingFunds ? (
        <CorvenaTabView>
          <CorvenaTab tabLabel="In Budget">
            <TransactionBudgetSelectorList {...list} inBudget />
          </CorvenaTab>
          <CorvenaTab tabLabel="Out of Budget">
            <TransactionBudgetSelectorList {...list} inBudget={false} />
          </CorvenaTab>
        </CorvenaTabView>
      ) : (
        <TransactionBudgetSelectorList {...list} inBudget />
      )}
    </>
  );
}
