/*
 * Shows the first few budgets of the signed-in user as a panel of the home screen. One query
 * brings both the count for the heading and the rows, and the home screen can have it repeated
 * through the widget's `ref`. The outer component chooses between placeholder, error and content;
 * the inner one gets a member that is surely there and deals with missing fields alone.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import type { BudgetWidgetsQuery } from "~/generated/api";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { USER_BUDGET_CELL_FRAGMENT, UserBudgetCell } from "../core/budgets/UserBudgetCell";
import { useBudgetOpener } from "../core/budgets/useBudgetOpener";
import { Panel } from "../core/components/Panel";
import { ErrorRow } from "../core/errorViews/ErrorRow";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { openScreen } from "../core/navigation/openScreen";
import { AdminsLink } from "./AdminsLink";
import { PanelPlaceholder } from "./PanelPlaceholder";
import { type HomeWidget, useRefresh } from "./widget";

/**
 * At most five rows are fetched, while the heading shows `budgetCount`: with a count of 8 it reads
 * "Budgets assigned (8)" above no more than five rows, and "View all" leads to the rest. The
 * fragment's own text has to be appended, since the query just names it.
 */
const BUDGET_WIDGETS_QUERY = gql<"BudgetWidgetsQuery">`
  query BudgetWidgetsQuery {
    currentUser {
      id
      budgetCount
      budgets(first: 5, includeGroups: false, includeIndirectlyOwned: false) {
        edges {
          node {
            id
            ...UserBudgetCellFragment
          }
        }
      }
    }
  }
  ${USER_BUDGET_CELL_FRAGMENT}
`;

type Member = NonNullable<BudgetWidgetsQuery["currentUser"]>;

/** The budgets that somebody is in, with what they can spend from each. */
export const BudgetsWidget: HomeWidget = ({ style, ref }) => {
  const { data, loading, refetch } = useQuery(BUDGET_WIDGETS_QUERY, { needs: ["budgetCount", "currentUser.budgets"] });
  useRefresh(ref, refetch);
  const member = data?.currentUser;
  // The placeholder is for a load with nothing to show yet. While known budgets are loaded again
  // they stay on the page, and with neither data nor a load under way the error row offers another
  // try.
  if (!member && loading) return <PanelPlaceholder title="Budgets assigned" style={style} />;
  return (
    <Panel style={style}>
      {member ? <Budgets member={member} /> : <ErrorRow what="Your budgets" refetch={refetch} />}
    </Panel>
  );
};

/**
 * A count of null is treated like 0: the heading says 0, "View all" is left out and the empty
 * state appears. The rows depend on `budgets` instead, and a null node among them is skipped.
 */
function Budgets({ member: { budgetCount, budgets } }: { member: Member }) {
  const { colors } = useTheme();
  const openBudget = useBudgetOpener();
  // The count is made a boolean before `&&`, because a bare 0 would be rendered as a text outside
  // a text component, which React Native doesn't allow.
  return (
    <>
      <View style={styles.header}>
        <StyledText.BodyMediumEmphasis accessibilityRole="header">
          Budgets assigned ({budgetCount ?? 0})
        </StyledText.BodyMediumEmphasis>
        {!!budgetCount && (
          <StyledText.BodyMedium color={colors.action} onPress={() => openScreen("budgets")}>
            View all
          </StyledText.BodyMedium>
        )}
      </View>
      {!budgetCount && <NoBudgets />}
      {budgets?.edges.map(
        ({ node }, index) =>
          node && (
            <Fragment key={node.id}>
              {index > 0 && <Divider />}
              <UserBudgetCell
                budget={node}
                onPress={openBudget(node)}
                navArrowMode={NavArrowMode.Invisible}
                inlineLineage
              />
            </Fragment>
          ),
      )}
    </>
  );
}

/**
 * The theme hook is called in the middle of the markup, but without any condition, so the order of
 * hooks stays the same at every render.
 */
const NoBudgets = () => (
  <View style={styles.none}>
    <ZeroState.Custom
      image={useTheme().images.zeroState.noBudgets}
      title="Get added to a budget"
      subText={
        <StyledText.BodyMedium style={styles.text}>
          Once your company <AdminsLink /> assigns you to a budget, you can start spending and getting reimbursed.
        </StyledText.BodyMedium>
      }
    />
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: 16,
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 24,
    paddingVertical: 16,
  },
  none: { paddingBottom: 24 },
  text: { textAlign: "center", paddingHorizontal: 16 },
});
