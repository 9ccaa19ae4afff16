/*
 * Turns a purchase's allocation options into rows of budgets, and moves the purchase to the one
 * that is pressed. `useOptions` loads the options for the search text, drops those of the other
 * tab, works out who can pay and groups the rest into sections. A press first checks that the
 * purchase is still paid by the budget on screen, and only then sends the mutation. Success closes
 * the screen through the parent; failure leaves the list as it was.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackTransactionEvents } from "~/app/core/analytics";
import { BudgetSectionList, BudgetSelectorCell, formatBudgetSelectorSections } from "~/app/core/budgets";
import { leftToSpend, myAllocationOf } from "~/app/core/budgets/whatIsLeft";
import { type Seen, usePagedList, useRecord, useStillSo } from "~/app/core/graphql";
import type { BudgetOptionFragment } from "~/generated/api";
import { formatUsCurrency, ItemSeparator, LoadingIndicator, SearchBar } from "~/lumbrel/src";
import { TRANSACTION_BUDGET_SELECTOR_LIST_QUERY, useAssignUserAllocationToTransaction } from "./queries";

/**
 * The little that the check before a move needs to know of a purchase.
 */
type Paid = { budget: { id: string } | null };

type TransactionBudgetSelectorListProps = {
  transactionId: string;
  /** Those in which the spender is a member, or the others. */
  inBudget: boolean;
  /** Tells which budget pays now. */
  askAnew: Seen<Paid>["ask"];
  onMoved(): void;
};

/** A budget with what is needed to choose it. */
type Option = BudgetOptionFragment & { optionId: string; canPay: boolean; funds?: string };

/**
 * An allocation's money along with its id, by which it is recognised as the viewer's own.
 */
type Funds = Parameters<typeof leftToSpend>[0] & { id: string };

/** What the purchase's spender has there. Of their own money people are told as in every other list. */
function spendersFunds(budget: BudgetOptionFragment, funds: Funds | undefined): string | undefined {
  // Null and undefined both mean that the funds aren't told. Zero is a real sum and goes on to be
  // shown.
  if (!funds || funds.availableFunds == null) return "";
  // Undefined leaves the wording to the cell, for this allocation is the viewer's own.
  if (myAllocationOf(budget)?.id === funds.id) return;
  const left = leftToSpend(funds, budget);
  // Infinity can't be written as a sum, so it gets words.
  return left === Infinity ? "Spend from available line of credit" : `${formatUsCurrency(left)} available to spend`;
}

function useOptions({ transactionId, inBudget }: TransactionBudgetSelectorListProps, searchText: string) {
  // Both the search text and the tab are variables, so each combination is a question of its own.
  const { record: transaction, ...result } = useRecord(TRANSACTION_BUDGET_SELECTOR_LIST_QUERY, "Transaction", {
    variables: { transactionId, searchText, showAllBudgets: !inBudget },
    fetchPolicy: "no-cache", // an option has the id of its budget, whose place it would take in the cache
  });
  const sections = useMemo(() => {
    const { amount, permittedActions, transferAllocationOptions } = transaction ?? {};
    // Asking for all budgets also brings the spender's own, which are left out here. A page of 50
    // can therefore give fewer rows. A missing `inBudget` counts as outside.
    const options = (transferAllocationOptions?.edges ?? []).flatMap(({ node: option }): Option[] => {
      if (!option?.budget || !!option.inBudget !== inBudget) return [];
      const { budget, shareBudgetFunds, availableFunds } = option;
      // One reason is enough. Where only funds decide, an amount of 500 passes with 500 available
      // and fails with 499.
      const canPay =
        !!permittedActions?.updateBudgetDisregardingFunds ||
        !!budget.permittedActions?.updateAllocations ||
        !!(budget.limitless && shareBudgetFunds) ||
        availableFunds == null || // it is told only that it can
        availableFunds >= (amount ?? 0);
      // `id` remains the budget's and `optionId` the allocation's, which is what the mutation
      // wants. Outside their budgets the spender has no funds to tell of.
      return [{ ...budget, optionId: option.id, canPay, funds: spendersFunds(budget, inBudget ? option : undefined) }];
    });
    return formatBudgetSelectorSections(options);
  }, [transaction, inBudget]);
  // Whoever completes somebody's purchases learns which budget pays, but not always what is left there.
  const { budget: current, userAllocation, transferAllocationOptions } = transaction ?? {};
  // The path has to follow the query's nesting, for further pages belong to the list found there.
  const paging = usePagedList("transaction.transferAllocationOptions", transferAllocationOptions?.pageInfo, result);
  // The substitute shows only while there is no purchase; once there is one, its rows stay.
  return {
    paging,
    instead: transaction ? undefined : result.instead,
    sections,
    current: current && { ...current, funds: spendersFunds(current, userAllocation ?? undefined) },
  };
}

/** The budgets that could pay for a purchase, below the one that does. */
export function TransactionBudgetSelectorList(props: TransactionBudgetSelectorListProps) {
  const { transactionId, askAnew, onMoved } = props;
  const { showCriticalAlert } = useShowAlerts();
  const [searchText, setSearchText] = useState("");
  const { instead, paging, sections, current } = useOptions(props, searchText);
  const [assign, { loading: isMoving }] = useAssignUserAllocationToTransaction();
  const isStillSo = useStillSo();

  // The order matters: the mutation carries no expected budget, so a colleague's move can only be
  // noticed by asking beforehand.
  async function choose(userAllocationId: string) {
    // Compares with the budget on screen when the row was pressed. Two missing budgets count as
    // the same.
    const isSo = ({ budget }: Paid) => budget?.id === current?.id;
    if (!(await isStillSo({ ask: askAnew, isSo, title: "This transaction has changed" }))) return;
    assign(
      { transactionId, userAllocationId },
      {
        // Closes the screen only now, so that a refusal still finds the list open behind its
        // alert.
        onSuccess() {
          TrackTransactionEvents.BudgetChanged();
          onMoved();
        },
        onFailure: () =>
          showCriticalAlert({
            title: "Error updating budget",
            message: "Could not update budget. Please try again.",
          }),
      },
    );
  }
  // The search bar stays while a move is under way, but the rows give way to a spinner, so no
  // second budget can be pressed meanwhile.
  return (
    <View style={styles.fill}>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="transaction budget" />
      {isMoving ? (
        <LoadingIndicator size="large" />
      ) : (
        <>
          {current && (
            <>
              <BudgetSelectorCell
                budget={current}
                funds={current.funds}
                isSelected
                disabledOnNoFunds={false}
                onSelect={() => undefined}
              />
              <ItemSeparator />
            </>
          )}
          <BudgetSectionList
            {...paging}
            sections={sections}
            keyExtractor={({ optionId }) => optionId}
            renderItem={({ item }) => (
              <BudgetSelectorCell
                budget={item}
                funds={item.funds}
                disabled={!item.canPay}
                disabledOnNoFunds={false}
                onSelect={async () => choose(item.optionId)}
              />
            )}
            instead={instead}
            searchText={searchText}
            nothingYet={<View />}
            testID="transaction budget scrollview"
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
