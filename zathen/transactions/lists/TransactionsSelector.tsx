/*
 * Shows a page with a header above the list of a person's purchases, for whoever needs one of them
 * picked. It keeps no state: the caller's props go straight on to the list, and the header leaves
 * by going back.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { TransactionListVariant } from "~/app/core/appEnums";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useTheme } from "~/lumbrel/src";
import { YourTransactions } from "./TransactionLists";

type TransactionsSelectorProps = Pick<
  ComponentProps<typeof YourTransactions>,
  "filterChips" | "filters" | "goBackOnSelect" | "hideSearch" | "onSingleSelectCallback" | "selectedItem" | "variant"
>;

/** Lets somebody choose one of their own purchases. */
export function TransactionsSelector(list: TransactionsSelectorProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // The order of the list's props matters: ShareSheet stands only until the caller's own variant
  // replaces it, while testID comes after the spread and can't be replaced.
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader title="Select a Transaction" navigationDismiss={goBack} />
      <YourTransactions variant={TransactionListVariant.ShareSheet} {...list} testID="your transactions" />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
