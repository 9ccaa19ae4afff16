/*
 * Turns the state of the budget screen into a title, a subtitle and the buttons beside them.
 * `titlesOf` picks the wording by whether the budget is the default one, which period is shown and
 * whether members are being selected. A description becomes a tappable line that opens the whole
 * text, with a way to edit it for those who may.
 */
import { Pressable, StyleSheet } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton, StyledText, useTheme } from "~/lumbrel/src";
import { getBudgetDateRange, periodDurations } from "../periods/periodNames";
import type { BudgetManagerData } from "./useBudgetManagerData";
import type { MemberSelection } from "./useMemberSelection";

type BudgetManagerHeaderProps = Pick<BudgetManagerData, "budget" | "isDefault"> & {
  /**
   * One entry of the same list that the screen chooses from, so its type follows the query.
   */
  period?: BudgetManagerData["periods"][number];
  selection: MemberSelection;
  backgroundColor: string;
  isModal: boolean;
  /** Left out where there is nothing more to do. */
  onMore?(): void;
};

/** Says whose money is shown and from when, or how many people are selected. */
export function BudgetManagerHeader({ backgroundColor, isModal, onMore, ...shown }: BudgetManagerHeaderProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // While people are selected, "Cancel" takes the left side and "More" disappears, as the actions
  // on the selection have a sheet of their own.
  const { isSelecting, stopSelecting } = shown.selection;
  return (
    <SubPageHeader
      {...titlesOf(shown)}
      textColor={colors.basic}
      style={{ backgroundColor }}
      modal={isModal}
      navigationDismiss={goBack}
      LeftComponent={isSelecting ? <NavigationButton.Cancel onPress={stopSelecting} /> : undefined}
      RightComponent={onMore && !isSelecting && <NavigationButton.More onPress={onMore} />}
    />
  );
}

type Shown = Pick<BudgetManagerHeaderProps, "budget" | "isDefault" | "period" | "selection">;

/** Whoever had one budget alone knows its name, so that the period stands in its place. */
function titlesOf({ budget, isDefault, period, selection: { isSelecting, selected } }: Shown) {
  // Empty until the budget has loaded, so the header is there from the start.
  const name = budget?.name ?? "";
  const count = `${selected.length} Selected`;
  // A default budget without a period has no dates to show, so it is named like any other.
  if (!isDefault || !period) {
    // The count takes the title and the name moves below it, in the place of the purpose: with
    // three people it reads "3 Selected" above the budget's name.
    if (isSelecting) return { title: count, subtitle: name };
    const { description } = budget ?? {};
    return {
      title: name,
      subtitle: description ? <Purpose description={description} onEdit={wayToEditing(budget, period)} /> : undefined,
    };
  }
  if (budget?.type === "ONE_TIME") return { title: "Budget" };
  // The period moves down to the subtitle, so that it stays clear whose amounts are being
  // selected.
  if (isSelecting) return { title: count, subtitle: periodDurations(period) };
  return { title: periodDurations(period), subtitle: getBudgetDateRange(period) };
}

function wayToEditing(budget: Shown["budget"], period: Shown["period"]) {
  // Without the permission there is no callback, and the purpose can still be read.
  if (!budget?.permittedActions?.update) return;
  // What is edited is a period.
  const params = { budgetId: period?.id ?? budget.id, autoFocusBudgetPurpose: true };
  // `budgetId` carries the id of the shown period, and the budget's own id when there is none.
  return () => openScreen("budgetCreateEditFlow", { screen: "budgetEdit", params });
}

/**
 * The line is cut after one row, so a tap opens the full text. `onEdit` goes along as a parameter
 * and may be undefined.
 */
function Purpose({ description, onEdit }: { description: string; onEdit?(): void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      onPress={() => openScreen("budgetPurposeBottomSheet", { description, onEdit })}
      style={styles.purpose}
    >
      <StyledText.BodySmall numberOfLines={1}>
        Purpose:{" "}
        <StyledText.BodySmall color={colors.interactiveForegroundActionNormal}>{description}</StyledText.BodySmall>
      </StyledText.BodySmall>
    </Pressable>
  );
}

/**
 * Keeps a long purpose within the header's width, so that it is shortened instead of running out
 * of it.
 */
const styles = StyleSheet.create({ purpose: { maxWidth: "100%" } });
