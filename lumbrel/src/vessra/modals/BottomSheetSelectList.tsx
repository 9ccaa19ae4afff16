/*
 * Shows rows in a bottom sheet and reports the pressed one to the caller. A press dismisses the
 * sheet through its ref, waits for that promise and then calls onChange, while the leave button in
 * the header dismisses without an answer. The selection is not kept here: the check mark follows
 * selectedItem, so the caller must store what onChange hands over.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { Button } from "../buttons/Button";
import { NavigationButton } from "../buttons/NavigationButton";
import { SubPageHeader } from "../headers/SubPageHeader";
import { Divider } from "../misc/Divider";
import { CheckMarkIcon } from "../resources/icons/CheckMarkIcon";
import { Text } from "../text/Text";
import { BottomSheet } from "./BottomSheet";
import type { OverlayHandle, RouteOverlayProps } from "./useRouteOverlay";

export interface SelectListRow {
  key: string;
  label: string;
  caption?: string;
}

/**
 * Generic so that onChange returns the caller's own row type, with any fields it has beyond key,
 * label and caption.
 */
type Props<Row extends SelectListRow> = Pick<RouteOverlayProps, "navigationDismiss"> & {
  title?: string;
  subTitle?: string;
  rows: readonly Row[];
  /** The key of the chosen row is enough. */
  selectedItem: Pick<SelectListRow, "key"> & Partial<SelectListRow>;
  /** The sheet belongs to a form, to which "Back" leads. */
  isStep?: boolean;
  onChange(row: Row): void;
};

/** A sheet that offers one choice out of several. The answer is given when the sheet is gone. */
export function BottomSheetSelectList<Row extends SelectListRow>(props: Props<Row>) {
  const { navigationDismiss, title, subTitle, rows, selectedItem, isStep, onChange } = props;
  const sheet = useRef<OverlayHandle>(null);
  // Set by the first press and never cleared, so further presses while the sheet closes are
  // ignored and one mounted list answers at most once. A ref changes at once, whereas state would
  // let a second press through before the next render.
  const isChosen = useRef(false);

  // Both buttons do the same here; isStep only picks which of them is drawn.
  const LeaveButton = isStep ? NavigationButton.Back : NavigationButton.Cancel;

  // Pressing the row that is already selected also closes the sheet and calls onChange.
  async function choose(row: Row) {
    if (isChosen.current) return;
    isChosen.current = true;
    await sheet.current?.dismiss();
    onChange(row);
  }

  return (
    <BottomSheet ref={sheet} navigationDismiss={navigationDismiss}>
      <SafeAreaView edges={["bottom"]} style={styles.content}>
        <SubPageHeader
          title={title}
          ignoreNotchPadding
          LeftComponent={<LeaveButton onPress={() => void sheet.current?.dismiss()} />}
        />
        <View style={styles.subTitle}>
          <Text.FieldValueSub>{subTitle}</Text.FieldValueSub>
        </View>
        <ScrollView>
          {rows.map((row) => {
            // Compared by key alone, so an outdated label in selectedItem does not matter. If no
            // row has the key, none is marked.
            const isSelected = row.key === selectedItem.key;
            const Label = isSelected ? Text.FieldValueMain : Text.FieldValueStandard;
            return (
              <View key={row.key}>
                <Button
                  aria-pressed={isSelected}
                  dataSet={{ ddActionName: "choice" }} // its label may be a person, a company or an account
                  onPress={() => void choose(row)}
                  style={styles.row}
                >
                  <View style={styles.label}>
                    <Label>{row.label}</Label>
                    {!!row.caption && <Text.Caption>{row.caption}</Text.Caption>}
                  </View>
                  {isSelected && <CheckMarkIcon />}
                </Button>
                <Divider />
              </View>
            );
          })}
        </ScrollView>
      </SafeAreaView>
    </BottomSheet>
  );
}

/**
 * A row is at least 56 high: with 16 of padding above and below, 24 are left for the label before
 * the row grows. The content may shrink, so that a long list scrolls within the sheet's height
 * limit.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  subTitle: { marginHorizontal: 24, paddingVertical: 13 },
  row: { flexDirection: "row", minHeight: 56, paddingHorizontal: 24, paddingVertical: 16 },
  label: { flex: 1 },
});
