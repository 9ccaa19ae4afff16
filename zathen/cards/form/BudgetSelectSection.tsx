import { openScreen } from "~/app/core/navigation";
import { CurrencyInputField, formatUsCurrency, SelectionField } from "~/lumbrel/src";
import type { CardFormBudget } from "./cardFormQueries";
import type { CardTerms } from "./cardTerms";

function fundsFor({ isHeir, isVendorCard, mostNow, budgetFunds, memberFunds }: CardTerms) {
  if (isHeir) return mostNow;
  return isVendorCard ? budgetFunds : memberFunds;
}

export const availableText = (terms: CardTerms) => `${formatUsCurrency(fundsFor(terms))} available`;

type BudgetSelectSectionProps = {
  budget?: CardFormBudget;
  terms?: CardTerms;
  /** The company works with one budget alone. */
  hasOneBudget: boolean;
  isEdited: boolean;
  onChangeBudget(budgetId: string): void;
};

/** The budget that the card spends from, and what is there for it. */
export function BudgetSelectSection({
  budget,
  terms,
  hasOneBudget,
  isEdited,
  onChangeBudget,
}: BudgetSelectSectionProps) {
  // Whoever replaces a card that may spend all of a budget's funds gets the same. There is no amount to tell.
  const tellsFunds = terms && !terms.choosesFundType && !(terms.isHeir && terms.canShareFunds);
  if (hasOneBudget) {
    if (!tellsFunds) return null;
    return <CurrencyInputField.Inline title="Available" value={fundsFor(terms)} locked hideSeparator />;
  }
  return (
    <SelectionField
      label="Budget"
      required={!budget}
      value={budget?.name}
      subValue={tellsFunds && !terms.isLimitless && availableText(terms)}
      locked={terms?.isHeir || (isEdited && !terms?.isVendorCard)}
      hideSeparator
      onPress={() =>
        openScreen("budgetSelector", {
          selectedBudgetId: budget?.id,
          ownerBudgetsOnly: isEdited, // somebody's card goes nowhere where its manager has no say
          onPress: async ({ id }) => onChangeBudget(id),
        })
      }
    />
  );
}
