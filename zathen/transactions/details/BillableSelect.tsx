/*
 * Lets somebody pick Yes or No in a bottom sheet and reports the pick when the sheet is dismissed,
 * not when a row is pressed. Rows only change local state. The back arrow dismisses the sheet
 * through its ref, so it ends in the same onDismiss as the sheet's other ways out.
 */
import { useRef, useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, ListItem, ListSelector, NavigationButton, type OverlayHandle } from "~/lumbrel/src";

const choices = [
  { id: "1", text: "Yes", value: true },
  { id: "0", text: "No", value: false },
];
type Choice = (typeof choices)[number];

const renderChoice = ({ text }: Choice, isSelected: boolean) => (
  <ListItem.Small zero title={text} isSelected={isSelected} />
);

type BillableSelectProps = {
  /** As it stands. */
  isBillableProp?: boolean | null;
  /** Is given another choice once the sheet has gone, in whichever way. */
  onSelectCallback?(isBillable: boolean): void;
  subtitle?: string;
  title?: string;
};

export function BillableSelect({
  isBillableProp,
  onSelectCallback,
  subtitle = "",
  title = "Billable",
}: BillableSelectProps) {
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();
  // An array, because the list selector takes its selection as one even for a single choice. Null
  // or undefined equals neither value, so nothing is selected at first.
  const [selected, setSelected] = useState(() => choices.filter(({ value }) => value === isBillableProp));
  const handOver = () => {
    const choice = selected[0]?.value;
    // False is a real answer, hence the comparison with undefined instead of a test for truth.
    // Opened with true, picking No reports false and picking Yes reports nothing; opened with
    // null, either is reported.
    if (choice !== undefined && choice !== isBillableProp) onSelectCallback?.(choice);
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} onDismiss={handOver}>
      <SubPageHeader
        ignoreNotchPadding
        title={title}
        subtitle={subtitle}
        LeftComponent={<NavigationButton.BackArrow onPress={() => void sheet.current?.dismiss()} />}
      />
      <SafeAreaView edges={["bottom"]} style={{ height: 200 }}>
        <ListSelector<Choice>
          items={choices}
          multiSelect={false}
          scrollEnabled={false}
          selectedItems={selected}
          onChange={setSelected}
          renderRow={renderChoice}
        />
      </SafeAreaView>
    </BottomSheet>
  );
}
