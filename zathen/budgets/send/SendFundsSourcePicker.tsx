/*
 * Offers the two funding sources in a sheet and passes the picked one back through onChange; the
 * opener keeps the choice, nothing is stored here.
 */
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheetSelectList } from "~/lumbrel/src";
import type { SendFundsPickerOptions } from "./sending";

type SendFundsSourcePickerProps = {
  selectedValue: SendFundsPickerOptions;
  onChange(source: SendFundsPickerOptions): void;
};

/**
 * The key is the value that onChange passes on, so a label can be reworded freely but a key can't.
 */
const rows: { key: SendFundsPickerOptions; label: string }[] = [
  { key: "Budget", label: "Budget" },
  { key: "Your Funds", label: "Your Funds" },
];

/** Asks whose money is sent. */
export function SendFundsSourcePicker({ selectedValue, onChange }: SendFundsSourcePickerProps) {
  const { goBack } = useCoreNavigation();
  return (
    <BottomSheetSelectList
      isStep
      title="Funding source"
      subTitle="Select the source of the funds being sent."
      rows={rows}
      selectedItem={{ key: selectedValue }}
      onChange={({ key }) => onChange(key)}
      navigationDismiss={goBack}
    />
  );
}
