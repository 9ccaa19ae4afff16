/*
 * Shows the chosen fund type with the money behind it, and opens a sheet on which to choose
 * another. It renders nothing when the terms leave no choice, and asks for an answer as long as
 * there is none.
 */
import { openScreen } from "~/app/core/navigation";
import { FieldSection, QuestionInputField } from "~/lumbrel/src";
import { availableText } from "./BudgetSelectSection";
import type { SectionProps } from "./cardTerms";

/** Lets whoever has both choose between the budget's money and their own. */
export function CardFundTypeSelectSection({ terms, change }: SectionProps) {
  const { choosesFundType, fundType, isVendorCard, budgetFunds, memberFunds } = terms;
  if (!choosesFundType) return null;
  return (
    <FieldSection>
      <QuestionInputField
        question="What type of card would you like to create?"
        required={!fundType}
        value={fundType && availableText(terms)}
        valuePlaceholder="(Select card type)"
        subValue={fundType && (isVendorCard ? "Vendor card" : "Member card")}
        hideSeparator
        onPress={() =>
          openScreen("cardTypeBottomSheet", {
            budgetFunds,
            memberFunds,
            // Only the draft changes here. The terms derived from it at the next render bring in
            // or remove the vendor card's sections.
            onChange: (fundType) => change({ fundType }),
          })
        }
      />
    </FieldSection>
  );
}
