/*
 * Edits the two amount bounds in a draft of its own, in cents, and passes them on together with
 * Done. Cancel drops the draft, while Clear sends both bounds as empty and closes at once.
 */
import { useState } from "react";
import { MoreSpacer } from "~/app/core/components";
import { FilterSelector } from "~/app/core/filters";
import { largestAmount } from "~/app/core/formatting";
import { useCoreNavigation } from "~/app/core/navigation";
import { CurrencyInputField } from "~/lumbrel/src";
import type { PickerParams } from "./filterDraft";

/**
 * Zero means no bound, and anything above largestAmount is cut down to it.
 */
const boundOf = (cents: number | null | undefined) => (cents ? Math.min(cents, largestAmount) : undefined);

/** Lets somebody type the smallest and the largest amount, or one of them. */
export function TransactionFiltersAmountRange({ filters, onChange }: PickerParams) {
  const { goBack } = useCoreNavigation();
  const [minimum, setMinimum] = useState(filters.amountMin);
  const [maximum, setMaximum] = useState(filters.amountMax);
  // Needs both bounds: 5000 and 1000 are reversed, 5000 and 5000 are not, nor is 5000 without a
  // maximum.
  const isReversed = !!minimum && !!maximum && minimum > maximum;
  // Called with nothing, it still names both keys, so that undefined takes the old bounds away.
  const finish = (amountMin?: number, amountMax?: number) => {
    onChange({ amountMin, amountMax });
    goBack();
  };
  return (
    <FilterSelector
      title="Amount range"
      onCancelPress={goBack}
      isMultiSelect
      isDoneDisabled={isReversed || !(minimum || maximum)}
      onDonePress={() => finish(boundOf(minimum), boundOf(maximum))}
      onClearFilters={() => finish()}
    >
      <MoreSpacer.Standard />
      <CurrencyInputField.Inline
        title="Minimum"
        value={minimum}
        onChangeCurrency={setMinimum}
        onBlur={() => !minimum && setMinimum(undefined)}
      />
      <CurrencyInputField.Inline
        title="Maximum"
        value={maximum}
        onChangeCurrency={setMaximum}
        onBlur={() => !maximum && setMaximum(undefined)}
        validationMessage={isReversed ? "Maximum must be greater than minimum value" : undefined}
        hideSeparator
      />
    </FilterSelector>
  );
}
