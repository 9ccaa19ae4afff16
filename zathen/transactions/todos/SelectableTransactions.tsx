/*
 * Lays out a header, a list of purchases by section and the caller's sheet, and switches the
 * header between browsing and selecting. The selection belongs to the caller: this screen reads it
 * and changes it through select and setMultiSelect. The button on the right follows from whether
 * selecting is on and how many of the loaded rows are selected.
 */
import { type ComponentProps, type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { MultiSelectState } from "~/app/core/screenHooks";
import {
  DayList,
  StatusTagSource,
  TransactionCellFragmentToModel,
  type useTransactionSelection,
} from "~/app/core/transactions";
import { NavigationButton, ZeroState } from "~/lumbrel/src";
import { openDetails } from "../openDetails";

type SelectableTransactionsProps = {
  title: string;
  subtitle?: string;
  list: ComponentProps<typeof DayList>["transactionsListData"] & { loading: boolean; hasMore: boolean };
  state: Pick<MultiSelectState, "setMultiSelect">;
  selection: ReturnType<typeof useTransactionSelection>;
  /** A finger that stays on a row selects it. */
  canHold?: boolean;
  /** Nothing can be selected for the moment. */
  isBusy?: boolean;
  /** The sheet with what can be done to all that is selected. */
  children: ReactNode;
};

/** A screen of purchases that are dealt with one by one, or several at once. */
export function SelectableTransactions({ list, state, selection, isBusy, ...props }: SelectableTransactionsProps) {
  const { goBack } = useCoreNavigation();
  const { isOn, selected, select } = selection;
  // Holds only the rows loaded so far, so "all" means these and not everything on the server.
  const listed = useMemo(() => list.sections.flatMap(({ data }) => data), [list.sections]);

  // Only the numbers are compared. When another page arrives, 25 of 25 becomes 25 of 50, and the
  // button changes back to selecting all. An empty list never counts as all selected.
  const hasAll = isOn && listed.length > 0 && selected.length === listed.length;
  let action: ReactNode;
  // A single purchase isn't worth a selection, so the button needs at least two rows.
  if (!isOn && listed.length > 1) {
    action = (
      <NavigationButton.Custom
        label="Select"
        disabled={isBusy || list.loading}
        onPress={() => state.setMultiSelect(true)}
      />
    );
  } else if (hasAll) {
    // Empties the selection but stays in selection mode; Cancel on the left is what ends it.
    action = <NavigationButton.Unselect onPress={() => select([])} />;
  } else if (isOn) {
    // The selection holds models, so the listed fragments are converted first.
    action = <NavigationButton.SelectAll onPress={() => select(listed.map(TransactionCellFragmentToModel))} />;
  }
  // The list gets the selection only while the screen isn't busy and holding is allowed. If
  // canHold isn't given, that takes more than one row; an explicit value overrides this.
  return (
    <View style={styles.fill}>
      <SubPageHeader
        LeftComponent={
          isOn ? (
            <NavigationButton.Cancel onPress={() => state.setMultiSelect(false)} />
          ) : (
            <NavigationButton.BackArrow onPress={goBack} />
          )
        }
        title={props.title}
        subtitle={hasAll && list.hasMore ? "Scroll down to select more" : props.subtitle}
        RightComponent={action}
      />
      <StatusTagSource>
        <DayList
          transactionsListData={list}
          selection={isBusy || !(props.canHold ?? listed.length > 1) ? undefined : selection}
          navToTransactionDetails={openDetails}
          contentContainerStyle={{ paddingBottom: selection.coveredHeight }}
          ListEmptyComponent={ZeroState.Alerts}
        />
      </StatusTagSource>
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
