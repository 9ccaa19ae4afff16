import { StyleSheet, View } from "react-native";
import type { UserBudgetCellFragment } from "~/generated/api";
import { GroupBudgetIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/GroupBudgetIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { Path, Svg } from "~/platform/svg";
import { gql } from "../graphql/gql";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "./availableAmount";
import { BudgetAvailableAmount } from "./BudgetAvailableAmount";

export const USER_BUDGET_CELL_FRAGMENT = gql<"UserBudgetCellFragment">`
  fragment UserBudgetCellFragment on Budget {
    id
    ...BudgetAvailableAmountFragment
    isDefault
    name
    parentBudgetId
    lineage {
      id
      name
    }
    permittedActions {
      viewAllocations
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

/** The groups around a budget. One alone is told by the section that the budget stands in. */
function lineageText({ lineage }: UserBudgetCellFragment): string {
  const names = (lineage ?? []).map(({ name }) => name ?? "");
  if (names.length < 2) return "";
  return [names[0], ...(names.length > 2 ? ["..."] : []), names.at(-1)].join(">");
}

type UserBudgetCellProps = {
  budget: UserBudgetCellFragment;
  onPress(): void;
  navArrowMode?: NavArrowMode;
  /** Names the groups around the budget, for a list without sections. */
  inlineLineage?: boolean;
};

/** One of somebody's budgets, with what they can spend from it. */
export function UserBudgetCell({ budget, onPress, navArrowMode, inlineLineage = false }: UserBudgetCellProps) {
  const { spacing } = useTheme();
  const lineage = inlineLineage ? lineageText(budget) : "";
  return (
    <ListItemNormal
      testID={`${budget.name ?? ""} your budgets`}
      title={<Title budget={budget} lineage={lineage} isNested={!inlineLineage && !!budget.parentBudgetId} />}
      subtitle={
        <View style={[styles.line, { marginLeft: lineage ? spacing.spacing3x : 0 }]}>
          <BudgetAvailableAmount budget={budget} />
          <RoleOrEnd budget={budget} />
        </View>
      }
      navArrowMode={navArrowMode ?? NavArrowMode.Visible}
      onPress={onPress}
    />
  );
}

function RoleOrEnd({
  budget: { retired, isBudgetGroup, parentBudgetId, permittedActions },
}: Pick<UserBudgetCellProps, "budget">) {
  if (!retired && !permittedActions?.budgetManager) return null;
  return (
    <>
      <StyledText.BodySmall>{"  |  "}</StyledText.BodySmall>
      {retired ? (
        <Tag.Inactive text={isBudgetGroup || parentBudgetId ? "Deleted" : "Retired"} />
      ) : (
        <Tag.Primary text="Owner" />
      )}
    </>
  );
}

type TitleProps = { budget: UserBudgetCellFragment; lineage: string; isNested: boolean };

function Title({ budget: { name, isBudgetGroup, isDefault }, lineage, isNested }: TitleProps) {
  const { colors, spacing } = useTheme();
  const nested = isNested && {
    marginLeft: spacing.spacingHalf,
    ...(!isBudgetGroup && { borderLeftWidth: 1, borderColor: colors.neutralSoft, paddingLeft: spacing.spacing2x }),
  };
  return (
    <View style={nested}>
      {!!lineage && <StyledText.BodySmall numberOfLines={1}>{lineage}</StyledText.BodySmall>}
      <View style={styles.line}>
        {!!lineage && <ArrowReturnRight />}
        {isBudgetGroup && <GroupBudgetIcon size={20} />}
        <StyledText.BodyMediumEmphasis numberOfLines={1} style={styles.name}>
          {name}
        </StyledText.BodyMediumEmphasis>
        {isDefault && !isBudgetGroup && <Tag.Neutral text="Default" />}
      </View>
    </View>
  );
}

/** Leads from the groups to the budget below them. */
const ArrowReturnRight = () => (
  <Svg width={20} height={24} viewBox="0 0 20 24" fill="none" stroke="#C8C6CA" strokeWidth={1.5}>
    <Path d="M4 0V8A6 6 0 0 0 10 14H17M13 10L17 14L13 18" />
  </Svg>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
  name: { flexShrink: 1 },
});
