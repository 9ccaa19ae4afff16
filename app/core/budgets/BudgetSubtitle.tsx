import { StyleSheet, View } from "react-native";
import type { BudgetAvailableAmountFragment } from "~/generated/api";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { NextPart, partsLine } from "~/lumbrel/src/vessra/text/NextPart";
import { BudgetAvailableAmount } from "./BudgetAvailableAmount";
import { RoleTag } from "./RoleTag";

type BudgetSubtitleProps = {
  budget: BudgetAvailableAmountFragment;
  /** What the budget itself has and is, not what somebody has of it. */
  forCompany?: boolean;
  /** Of a budget that the reader's own list still shows. */
  endedAs?: "Deleted" | "Retired";
};

/** What a row says of a budget under its name: what there is to spend, and whose it is or that it has ended. */
export function BudgetSubtitle({ budget, forCompany, endedAs = "Retired" }: BudgetSubtitleProps) {
  const { retired, permittedActions } = budget;
  return (
    <View style={partsLine}>
      <View style={styles.funds}>
        <BudgetAvailableAmount budget={budget} forceShowBudgetFunds={forCompany} />
      </View>
      {(retired || permittedActions?.budgetManager) && (
        <NextPart>{retired ? <Tag.Inactive text={endedAs} /> : <RoleTag isOwner />}</NextPart>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone they take two lines, and the tag stays clear of the arrow. With large letters it goes below.
  funds: { flexGrow: 1, flexShrink: 1, flexBasis: "20ch" as "auto", maxWidth: "max-content" as "auto" },
});
