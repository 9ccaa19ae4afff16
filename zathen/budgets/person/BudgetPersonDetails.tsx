/*
 * Shows one allocation of a budget, a person's or a vendor card's, with a header, a chart to page
 * through its periods and the matching sections below. useBudgetPersonDetails supplies the
 * allocation and its periods; the period chosen in the chart is the only state held here. That
 * choice drives the title, the background, the actions and which transactions are listed.
 * Permissions and whether the period is over then decide between editing funds, requesting them or
 * neither.
 */
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { SubPageHeader } from "~/app/core/components";
import { useRefetchOnReturn } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { AllocationPeriodFragment } from "~/generated/api";
import { LoadingIndicator, StyledText, useTheme } from "~/lumbrel/src";
import { useBudgetsBoundary } from "../boundary";
import type { SelectedMember } from "../manager/memberRow";
import { BudgetHeaderChart, type BudgetHeaderChartHandle } from "../periods/BudgetHeaderChart";
import { chartedAllocation } from "../periods/chartedPeriods";
import { FundsButton } from "../periods/fundsButtons";
import { periodTitle } from "../periods/periodNames";
import { usePeriodBackgroundColor } from "../periods/usePeriodBackgroundColor";
import { BudgetPolicy } from "../policy/BudgetPolicy";
import { TransactionStatusList } from "../transactions/TransactionStatusList";
import { PersonMenu } from "./PersonMenu";
import { AvatarSubHeader, BudgetMemberVendorCards, BudgetOwnersCard, MemberDetailsCard } from "./PersonSections";
import { type ShownAllocation, useBudgetPersonDetails } from "./personDetails";

type BudgetPersonDetailsProps = {
  allocationId?: string;
  /** Taken for the reader's own part of it, where no allocation is given. */
  budgetId?: string;
  /** The vendor card whose allocation it is. */
  cardId?: string;
};

/** What somebody, or a vendor card, has of a budget, period by period. */
export function BudgetPersonDetails({ allocationId, budgetId, cardId }: BudgetPersonDetailsProps) {
  const details = useBudgetPersonDetails(allocationId, budgetId);
  const { allocation, isGone, isRetired, periods, loading, ErrorComponent, hasReimbursements } = details;
  useRefetchOnReturn(details.reload);
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  // In an effect, so that the alert follows a change of isGone and not each render.
  useEffect(() => {
    if (isGone) showCriticalAlert({ title: "Error", message: "This budget is no longer available." });
  }, [isGone, showCriticalAlert]);

  // An allocation's id, not a budget period's, since chartedAllocation uses that for its pages.
  const [chosenId, choosePart] = useState<string>();
  // Until a page is chosen, or if the chosen one is no longer in the list, the loaded allocation's
  // own period is shown. If that isn't in the list either, part is undefined, and the menu, chart
  // and sections stay away.
  const part = periods.find(({ id }) => id === chosenId) ?? periods.find(({ id }) => id === allocation?.id);
  const period = part?.budgetPeriod;
  // Retirement counts for every period here, whatever its activation state.
  const isOver = isRetired || period?.activationState === "budget_activation_past";
  const backgroundColor = usePeriodBackgroundColor(isOver);
  // Lets a touch that moves over the sections collapse the chart, without holding the chart's open
  // state here.
  const chart = useRef<BudgetHeaderChartHandle>(null);

  const { budget } = allocation ?? {};
  // Undefined until the allocation has loaded, which counts as not allowed.
  const canManage = budget?.permittedActions?.updateAllocations;
  // Used in place of the budget's name when there is a default budget.
  const onlyBudget = canManage ? "Budget" : "Your funds";
  // A card goes to the bulk assignment screen as the only selected row, a person to the screen for
  // one member. Both get part.id, so the edit applies to the period in view and not to the one
  // first loaded.
  const editFunds = () => {
    if (!allocation || !part) return;
    if (cardId)
      openScreen("bulkAssignFunds", { periodId: period?.id ?? "", selected: [selectedCard(allocation, part)] });
    else {
      const userId = allocation.user?.id ?? "";
      openScreen("budgetMemberDetails", { allocationId: part.id, budgetId: budget?.id ?? "", userId });
    }
  };
  // Undefined for whoever may not edit and for a period that is over, so the header's menu and the
  // chart's button lose the action together. Without it, the chart offers a request for funds only
  // to somebody who can't manage the budget, and only in the current period; a period still to
  // come has no button for them.
  const onEditFunds = canManage && !isOver ? editFunds : undefined;
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title={details.defaultBudgetId ? onlyBudget : (budget?.name ?? "")}
        subtitle={period ? periodTitle(period) : undefined}
        textColor={colors.basic}
        style={{ backgroundColor }}
        navigationDismiss={goBack}
        RightComponent={allocation && part && <PersonMenu {...{ ...details, allocation, part, cardId, onEditFunds }} />}
      />
      {!allocation && (loading ? <LoadingIndicator size="large" /> : ErrorComponent && <ErrorComponent />)}
      {allocation && part && (
        <>
          <View style={{ backgroundColor }}>
            {!budget?.limitless && <AvatarSubHeader allocation={allocation} isRetired={isRetired} />}
            <BudgetHeaderChart
              ref={chart}
              periods={periods.map((shown) => chartedAllocation(shown, isRetired))}
              shownId={part.id}
              onShow={choosePart}
              backgroundColor={backgroundColor}
              isRetired={isRetired}
              actions={
                !isOver &&
                (onEditFunds ? (
                  <FundsButton.Edit disabled={!!part.shareBudgetFunds} onPress={onEditFunds} />
                ) : (
                  !canManage &&
                  period?.activationState === "budget_activation_current" && (
                    <FundsButton.Request
                      budgetId={budget?.id ?? ""}
                      user={details.currentUser}
                      disabled={!!part.shareBudgetFunds}
                    />
                  )
                ))
              }
            />
          </View>
          <View style={styles.fill} onTouchMove={() => chart.current?.collapse()}>
            {cardId ? (
              <CardActivity cardId={cardId} period={period} />
            ) : (
              <ScrollView style={{ backgroundColor: colors.alternateBackground }}>
                {budget && <BudgetMemberVendorCards budgetId={budget.id} />}
                {budget?.description && (
                  <MemberDetailsCard title="Budget purpose">
                    <StyledText.BodyMedium style={styles.text}>{budget.description}</StyledText.BodyMedium>
                  </MemberDetailsCard>
                )}
                {budget && (
                  <MemberDetailsCard>
                    <BudgetPolicy budgetId={budget.id} />
                  </MemberDetailsCard>
                )}
                {period && (
                  <MemberDetailsCard>
                    <TransactionStatusList budgetPeriodId={period.id} forIndividualUser />
                  </MemberDetailsCard>
                )}
                {period && hasReimbursements && <Reimbursements budgetPeriodId={period.id} />}
                <BudgetOwnersCard allocation={allocation} />
              </ScrollView>
            )}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Shapes a card's allocation like a row of the member list, as the bulk screen expects. The money
 * available and the sharing come from the period in view, the name, the frozen state and the
 * repeated amount from the loaded allocation. The allocation's id fills userId as well. A
 * recurring amount of 0 counts as none: with 0 recurring and 5000 from the funder, repeated is
 * 5000.
 */
const selectedCard = (
  { card, recurringAmount, funderAmount }: ShownAllocation,
  part: AllocationPeriodFragment,
): SelectedMember => ({
  allocationId: part.id,
  userId: part.id,
  displayName: card?.name ?? "",
  avatarUrl: null,
  isCard: true,
  isOwner: false,
  isSharingFunds: !!part.shareBudgetFunds,
  isFrozen: !!card?.frozen,
  available: part.availableFunds ?? 0,
  repeated: recurringAmount || funderAmount || 0,
});

/**
 * Null and undefined are both allowed, so a part without a budget period can be passed on as it
 * is.
 */
type Period = { startDate: number | null; endDate: number | null; activationState: string | null } | null | undefined;

/** What was bought with a vendor card in the period. */
function CardActivity({ cardId, period }: { cardId: string; period: Period }) {
  // The list comes from the budgets boundary and may not be provided; the card's activity is then
  // empty. Without a period, both dates are undefined and futurePeriod is false.
  const { CardTransactions } = useBudgetsBoundary();
  if (!CardTransactions) return null;
  return (
    <CardTransactions
      cardId={cardId}
      dateStart={period?.startDate ?? undefined}
      dateEnd={period?.endDate ?? undefined}
      futurePeriod={period?.activationState === "budget_activation_future"}
      disableMultiSelect
      standAlone
    />
  );
}

function Reimbursements({ budgetPeriodId }: { budgetPeriodId: string }) {
  const { ReimbursementsStatusList } = useBudgetsBoundary();
  // Returns before the surrounding card is drawn, so that no empty card is left where the list
  // isn't provided.
  if (!ReimbursementsStatusList) return null;
  return (
    <MemberDetailsCard>
      <ReimbursementsStatusList budgetPeriodId={budgetPeriodId} forIndividualUser />
    </MemberDetailsCard>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, text: { paddingHorizontal: 16, paddingBottom: 8 } });
