/*
 * Shows a sheet with two rows, on and off, for the transfer of funds between members. The row's
 * key is the value the API knows, so it goes to onChange as it is, without any translation. The
 * current value is marked by its key, and dismissing the sheet navigates back.
 */
import { useCoreNavigation } from "~/app/core/navigation";
import type { BudgetTransferFundsOptions } from "~/generated/api";
import { BottomSheetSelectList } from "~/lumbrel/src";

type TransferFundsPickerProps = {
  initialShareFundsType: BudgetTransferFundsOptions;
  onChange(option: BudgetTransferFundsOptions): void;
};

const rows: { key: BudgetTransferFundsOptions; label: string }[] = [
  { key: "SAME_BUDGET", label: "On" },
  { key: "DO_NOT_TRANSFER", label: "Off" },
];

/** Asks whether members may send one another what they have. */
export function TransferFundsPicker({ initialShareFundsType, onChange }: TransferFundsPickerProps) {
  const { goBack } = useCoreNavigation();
  return (
    <BottomSheetSelectList
      isStep
      title="Transfer funds"
      subTitle="Allow members to send funds within the budget without owner approval."
      rows={rows}
      selectedItem={{ key: initialShareFundsType }}
      onChange={({ key }) => onChange(key)}
      navigationDismiss={goBack}
    />
  );
}
