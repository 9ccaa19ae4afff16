/*
 * Renders the money part of the form for a vendor card: its limit for now, its limit for later
 * periods and the date on which it retires. It keeps no state. Values come from the shared draft,
 * bounds and choices from the terms, and each edit goes back to the form as a partial change.
 * Amounts are typed on a separate screen, which is told what room the budget has and answers in
 * cents.
 */
import { customText } from "~/app/configuration/registries";
import { AutoRetireField } from "~/app/core/components";
import { openScreen } from "~/app/core/navigation";
import { CurrencyInputField, Field, FieldSection, ToggleAmountField } from "~/lumbrel/src";
import type { CardFormBudget } from "./cardFormQueries";
import { limitProblems, type SectionProps, withLimit } from "./cardTerms";

type BudgetCardFieldsSectionProps = SectionProps & { budget: CardFormBudget; isEdited: boolean };

/** How much a vendor card can spend, now and later, and until when. */
export function BudgetCardFieldsSection({ draft, terms, change, budget, isEdited }: BudgetCardFieldsSectionProps) {
  const texts = customText.card.cardCreateEdit;
  const interval = budget.periodInterval ?? undefined;
  // The zeros serve display and the sums in `edit`. The draft keeps undefined for an amount that
  // nobody has typed, and `limitProblems` gets that draft rather than these defaults.
  const { isLimited, limit = 0, repeats, repeatedLimit = 0 } = draft;
  const problems = limitProblems(draft, terms);

  /** Opens the screen on which an amount is typed. `most` is what the budget has for it, with its buffer. */
  const edit =
    (title: string, amount: number, most: number, onChange: (cents: number) => void, buffer = 0, limitName?: string) =>
    () =>
      openScreen("cardLimitFormScreen", {
        title,
        limitName,
        budgetName: budget.name || "Untitled Budget",
        cardName: draft.name,
        limit: amount,
        available: most - buffer - amount,
        buffer,
        isLimitlessBudget: terms.isLimitless,
        // The limit screen closes when a promise resolves, hence the async wrapper. It adds the
        // present amount back to `available`: with most 50000, buffer 10000 and amount 20000 it
        // gets 20000, so what is left falls below zero past 40000, and saving is refused past
        // 50000 unless the budget is limitless.
        onSave: async (cents) => onChange(cents),
      });
  // The later limit is stored as typed, but this one passes through `withLimit` together with the
  // draft and the terms, and `change` merges what comes back.
  const changeNow = (cents: number) => change(withLimit(draft, cents, terms));
  // A card in use has spent some of its limit. Typed anew, that would be given twice.
  const amountNow = {
    label: texts.limitLabel(interval),
    amountTitle: isEdited ? "Left to spend" : texts.limitTitle(interval),
    navToAmount: isEdited
      ? edit("Left to spend", limit, terms.mostNow, changeNow, terms.buffer, "left to spend")
      : edit(texts.limitTitle(), limit, terms.mostNow, changeNow, terms.buffer),
  };
  // Only a card that may share the budget's funds can have its limit switched off, so others get a
  // plain amount without a toggle. The later limit needs a limited card, since one without a limit
  // has nothing to renew.
  return (
    <FieldSection>
      {terms.canShareFunds ? (
        <ToggleAmountField
          label={amountNow.label}
          amountTitle={amountNow.amountTitle}
          amountValue={limit}
          enabled={isLimited}
          helpMessage={isLimited ? undefined : texts.noLimitWarning}
          validationMessage={problems.now}
          onToggle={(isLimited) => change({ isLimited })}
          navToAmount={amountNow.navToAmount}
          testID="limit"
        />
      ) : (
        <>
          <Field label={amountNow.label} hideSeparator />
          <CurrencyInputField.Inline
            title={amountNow.amountTitle}
            value={limit}
            showNavArrow
            onPress={amountNow.navToAmount}
            validationMessage={problems.now}
            testID="card_limit_currency"
          />
        </>
      )}
      {isLimited && terms.hasLaterPeriods && (
        <ToggleAmountField
          label={texts.ongoingLimitLabel(interval)}
          amountTitle={texts.ongoingLimitTitle(interval)}
          amountValue={repeatedLimit}
          enabled={repeats}
          validationMessage={problems.later}
          onToggle={(repeats) => change({ repeats })}
          navToAmount={edit(texts.ongoingLimitTitle(), repeatedLimit, terms.mostLater, (cents) =>
            change({ repeatedLimit: cents }),
          )}
          testID="ongoing limit"
        />
      )}
      <AutoRetireField
        label={texts.cardExpiresTitle}
        expiresAt={draft.expiresAt}
        hideSeparator
        onAutoRetireChange={(expiresAt) => change({ expiresAt })}
      />
    </FieldSection>
  );
}
