/*
 * Shows on the home page the credit of one program or of all combined, with tabs to switch if
 * there are several. The choice lives in the shared observable shownLine, not in the component,
 * and each render derives from it the tab, the programs to sum and the figures for the chart. The
 * payment cycle follows only for those who may see it.
 */
import { StyleSheet, View } from "react-native";
import { TabBar } from "~/app/core/components";
import type { CreditLineFragment } from "~/generated/api";
import { formatUsCurrency, Text, useTheme } from "~/lumbrel/src";
import { useObservable } from "~/platform/observable";
import { useWindowSize } from "~/platform/windowSize";
import { CreditLineChart } from "../account/CreditLineChart";
import { creditLineOf, formatPendingDepositCurrency } from "../account/creditLine";
import { CreditLineCycleDetails } from "./CreditLineCycleDetails";
import { combined, shownLine } from "./shownLine";

type CreditLineBalanceProps = {
  programs: readonly CreditLineFragment[];
  deposits: Parameters<typeof creditLineOf>[1];
  nextPaymentDate: string | null;
  /** Somebody may see when the company pays. */
  hasCycle: boolean;
};

/** What one of the company's lines lends and is owed, or all of them together. */
export function CreditLineBalance({ programs, deposits, nextPaymentDate, hasCycle }: CreditLineBalanceProps) {
  const { colors } = useTheme();
  const { width } = useWindowSize();
  const chosen = useObservable(shownLine);
  // Gives -1 both for the combined choice and for a uuid that isn't in the list.
  const place = programs.findIndex(({ uuid }) => uuid === chosen);
  // The combined tab comes after the programs, so its index equals their number. A chosen uuid
  // that is no longer among them falls back to the first tab.
  const tab = chosen === combined ? programs.length : Math.max(0, place);
  // Undefined on the combined tab: with two programs that is index 2, one past the end, and the
  // sum then takes them all. An empty list ends there too and gives amounts of 0.
  const program = programs[tab];
  const line = creditLineOf(program ? [program] : programs, deposits); // the last tab is for all of them
  const { creditLimit, pendingDeposits } = line;
  // A press does the reverse of the lookup above: an index without a program stores the combined
  // choice, any other the program's uuid. The tab labels must therefore keep the order of the
  // programs, with the combined one last.
  return (
    <>
      {programs.length > 1 && (
        <TabBar
          tabs={[...programs.map(({ readableNetworkName }) => readableNetworkName ?? ""), "Combined"].map((name) => ({
            tabLabel: name,
          }))}
          alternateBackgroundColor={colors.surfaceContentPaper}
          selectedIndex={tab}
          onPress={(index) => shownLine.set(programs[index]?.uuid ?? combined)}
        />
      )}
      <View style={styles.limit}>
        <Text.Caption>{`Credit limit: ${formatUsCurrency(creditLimit)}`}</Text.Caption>
        {pendingDeposits > 0 && (
          <Text.Caption>{` + ${formatPendingDepositCurrency(pendingDeposits, creditLimit)} pending`}</Text.Caption>
        )}
      </View>
      <CreditLineChart line={line} width={width - 80} isCompact />
      {hasCycle && <CreditLineCycleDetails line={line} nextPaymentDate={nextPaymentDate} />}
    </>
  );
}

const styles = StyleSheet.create({
  limit: { flexDirection: "row", justifyContent: "flex-end", paddingHorizontal: 24, paddingTop: 8 },
});
