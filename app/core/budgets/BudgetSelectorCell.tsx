/*
 * Renders a budget as a row to choose, with the money there is as its subtitle and a spinner while
 * a selection is under way. The BudgetChoice options go to canChooseBudget, which decides whether
 * the row can be pressed, and some of them also steer the amount shown. The busy state lives in
 * the row and ends when the promise settles or when the screen gets its focus back.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { BudgetSelectorCellFragment } from "~/generated/api";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { gql } from "../graphql/gql";
import { useScreenIsFocused } from "../screenHooks/screenFocus";
import { BudgetAvailableAmount } from "./BudgetAvailableAmount";
import { type BudgetChoice, canChooseBudget } from "./budgetChoice";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "./whatIsLeft";

export const BUDGET_SELECTOR_CELL_FRAGMENT = gql<"BudgetSelectorCellFragment">`
  fragment BudgetSelectorCellFragment on Budget {
    id
    name
    ...BudgetAvailableAmountFragment
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

/**
 * The options of BudgetChoice come in flat and are gathered by the rest pattern in the cell. A new
 * prop of the row's own has to be destructured by name there, or it ends up in `choice`.
 */
type BudgetSelectorCellProps<Budget> = BudgetChoice & {
  budget: Budget;
  /** The row shows that it is busy until the promise settles. */
  onSelect(budget: Budget): Promise<unknown> | undefined;
  /** What there is for somebody else, in place of the reader's. */
  funds?: string;
  isSelected?: boolean;
  /**
   * Has no effect with requestFunds, where canChooseBudget alone decides.
   */
  disabled?: boolean;
};

/** A budget to choose. */
export function BudgetSelectorCell<Budget extends BudgetSelectorCellFragment>({
  budget,
  onSelect,
  funds,
  isSelected,
  disabled,
  ...choice
}: BudgetSelectorCellProps<Budget>) {
  const { colors } = useTheme();
  const canChoose = canChooseBudget(budget, choice);
  const whyNot = choice.requestFunds && !canChoose && "You share this budget's funds already.";
  const [isBusy, setBusy] = useState(false);
  const select = () => {
    setBusy(true);
    const finish = () => setBusy(false);
    // Without a promise from onSelect this settles at once. `finish` stands for both outcomes, so
    // a rejection ends the busy state too and goes no further: whoever passes onSelect has to tell
    // of failures.
    Promise.resolve(onSelect(budget)).then(finish, finish);
  };
  // The subtitle is the reason against choosing, if there is one, then `funds`, and the reader's
  // own amount only where `funds` is undefined.
  return (
    <ListItemNormal
      testID="budget"
      title={budget.name}
      enforceSingleLineTitle
      zero
      subtitle={
        whyNot ||
        (funds === undefined ? (
          <View style={styles.funds}>
            <BudgetAvailableAmount
              budget={budget}
              forceShowBudgetFunds={choice.showBudgetFunds}
              forReimbursements={choice.forReimbursements}
            />
          </View>
        ) : (
          funds && <StyledText.BodySmall>{funds}</StyledText.BodySmall>
        ))
      }
      isSelected={isSelected}
      value={isBusy && <Busy setBusy={setBusy} />}
      disabled={(disabled && !choice.requestFunds) || !canChoose}
      onPressColor={colors.inactive}
      onPress={select}
    />
  );
}

/** Ends, too, when somebody comes back from the next step without having done it. */
function Busy({ setBusy }: { setBusy(isBusy: boolean): void }) {
  const isFocused = useScreenIsFocused();
  // The cleanup does the work. It is set up while the screen is out of focus and runs once the
  // focus returns; leaving the screen doesn't stop the spinner.
  useEffect(() => (isFocused ? undefined : () => setBusy(false)), [isFocused, setBusy]);
  return <LoadingIndicator size="small" />;
}

const styles = StyleSheet.create({ funds: { alignItems: "flex-start" } }); // a tag is as wide as its text
