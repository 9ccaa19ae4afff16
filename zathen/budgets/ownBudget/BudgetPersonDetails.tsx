/*
 * Shows one person's or vendor card's part of a budget, with a chart to move between periods and
 * the details of the chosen one below it. The details hook supplies the allocation and its sibling
 * parts, and the part chosen in the chart decides the title's period, the colours, the buttons and
 * what the lists ask for. A vendor card gets tabs with its activity, while a person gets one
 * scrolling page of cards. On a low screen the chart moves into that page. If there is no
 * allocation, the hook's replacement is shown under the header.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { StyledText, useTheme } from "~/lumbrel/src";
import { useBudgetsBoundary } from "../boundary";
import { BudgetHeaderChart, type BudgetHeaderChartHandle } from "../periods/BudgetHeaderChart";
import { belowChart } from "../periods/belowChart";
import { chartedAllocation } from "../periods/chartedPeriods";
import { FundsButton } from "../periods/fundsButtons";
import { periodTitle } from "../periods/periodNames";
import { usePeriodBackgroundColor } from "../periods/usePeriodBackgroundColor";
import { BudgetPolicy } from "../policy/BudgetPolicy";
import { TransactionStatusList } from "../transactions/TransactionStatusList";
import { PersonMenu } from "./PersonMenu";
import { AvatarSubHeader, BudgetMemberVendorCards, BudgetOwnersCard, MemberDetailsCard } from "./PersonSections";
import { type ShownAllocation, useBudgetPersonDetails } from "./personDetails";
import { wayToEditFunds } from "./wayToEditFunds";

type BudgetPersonDetailsProps = {
  allocationId?: string;
  /** Taken for the reader's own part of it, where no allocation is given. */
  budgetId?: string;
  /** The vendor card whose allocation it is. */
  cardId?: string;
};

/** On a phone that is less high, in points, the chart would leave too little room if it stayed in place. */
const roomForChart = 640;

/** What somebody, or a vendor card, has of a budget, period by period. */
export function BudgetPersonDetails({ allocationId, budgetId, cardId }: BudgetPersonDetailsProps) {
  const details = useBudgetPersonDetails(allocationId, budgetId, cardId);
  const { allocation, instead, isGone, isRetired, periods, hasReimbursements } = details;
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  // In an effect because an alert can't be raised while rendering. It runs again only when one of
  // the two dependencies changes.
  useEffect(() => {
    if (isGone) showCriticalAlert({ title: "Error", message: "This budget is no longer available." });
  }, [isGone, showCriticalAlert]);

  // Undefined until the chart reports a choice, so the screen opens on the allocation it was asked
  // for.
  const [chosenId, choosePart] = useState<string>();
  // A chosen part that is no longer among the periods falls back to the allocation's own. If that
  // isn't there either, no part is found, and the chart, the menu and the lists stay away.
  const part = periods.find(({ id }) => id === chosenId) ?? periods.find(({ id }) => id === allocation?.id);
  const period = part?.budgetPeriod;
  // Retirement ends all periods for this screen, even one that is still running by its state.
  const isOver = isRetired || period?.activationState === "budget_activation_past";
  const backgroundColor = usePeriodBackgroundColor(isOver);
  const chart = useRef<BudgetHeaderChartHandle>(null);

  const { budget } = allocation ?? {};
  const canManage = budget?.permittedActions?.updateAllocations;
  // The title for the company's default budget, which is shown in place of its name. Other budgets
  // go by their own name.
  const onlyBudget = canManage ? "Budget" : "Your funds";
  // Asking for funds is for somebody's own part in a running period, and not for those who could
  // change the amount themselves.
  const canRequest =
    details.isOwn && !canManage && !isRetired && period?.activationState === "budget_activation_current";
  // Both a handler and a sign: where it is falsy, the request button may take the place of the
  // edit button. The menu gets the same handler.
  const onEditFunds = allocation && part && wayToEditFunds(allocation, part, !!cardId);
  // A phone 568 points high lets the chart scroll away, one of 844 keeps it in place. A vendor
  // card keeps it in place at any height, because its tabs have no slot for the chart.
  const scrollsAway = useWindowDimensions().height < roomForChart && !cardId;
  // Built once and placed in one of two spots below, above the lists or inside the scrolling page,
  // so the ref belongs to a single chart. Both buttons are disabled for a part that shares the
  // budget's funds, as it has no amount of its own to edit.
  const head = allocation && part && (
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
          onEditFunds ? (
            <FundsButton.Edit disabled={!!part.shareBudgetFunds} onPress={onEditFunds} />
          ) : (
            canRequest && (
              <FundsButton.Request
                budgetId={budget?.id ?? ""}
                user={details.currentUser}
                disabled={!!part.shareBudgetFunds}
              />
            )
          )
        }
      />
    </View>
  );
  // Dragging over the lists collapses a chart that stays in place, to give them room. One that
  // scrolls away needs no such help. The holder's part is passed on only if the company has
  // reimbursements and the reader can't read the card.
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title={budget && budget.id === details.defaultBudgetId ? onlyBudget : (budget?.name ?? "")}
        subtitle={period ? periodTitle(period) : undefined}
        textColor={colors.basic}
        style={{ backgroundColor }}
        navigationDismiss={goBack}
        RightComponent={allocation && part && <PersonMenu {...{ ...details, allocation, part, cardId, onEditFunds }} />}
      />
      {!allocation && instead}
      {allocation && part && (
        <View style={belowChart.page}>
          {!scrollsAway && head}
          <View style={belowChart.list} onTouchMove={scrollsAway ? undefined : () => chart.current?.collapse()}>
            {cardId ? (
              <CardTabs
                cardId={cardId}
                period={period}
                holderPartId={hasReimbursements && !details.canReadCard ? part.id : undefined}
              />
            ) : (
              <OwnFunds allocation={allocation} periodId={period?.id} hasReimbursements={hasReimbursements}>
                {scrollsAway && head}
              </OwnFunds>
            )}
          </View>
        </View>
      )}
    </View>
  );
}

type OwnFundsProps = {
  allocation: ShownAllocation;
  periodId?: string;
  hasReimbursements: boolean;
  /** Stands above all else and scrolls with it. */
  children: ReactNode;
};

/** What there is to know for who spends from the budget. */
function OwnFunds({ allocation, periodId, hasReimbursements, children }: OwnFundsProps) {
  const { colors } = useTheme();
  const { ReimbursementsStatusList } = useBudgetsBoundary();
  const { id: budgetId = "", description } = allocation.budget ?? {};
  return (
    <ScrollView style={{ backgroundColor: colors.alternateBackground }}>
      {children}
      <BudgetMemberVendorCards budgetId={budgetId}>
        {description && (
          <MemberDetailsCard title="Budget purpose">
            <StyledText.BodyMedium style={styles.text}>{description}</StyledText.BodyMedium>
          </MemberDetailsCard>
        )}
        <MemberDetailsCard>
          <BudgetPolicy budgetId={budgetId} />
        </MemberDetailsCard>
        {periodId && (
          <MemberDetailsCard>
            <TransactionStatusList budgetPeriodId={periodId} forIndividualUser />
          </MemberDetailsCard>
        )}
        {periodId && hasReimbursements && (
          <MemberDetailsCard>
            <ReimbursementsStatusList budgetPeriodId={periodId} forIndividualUser />
          </MemberDetailsCard>
        )}
        <BudgetOwnersCard allocation={allocation} />
      </BudgetMemberVendorCards>
    </ScrollView>
  );
}

/**
 * Just the fields the card's activity needs. Null and undefined are both allowed, so the period
 * can be passed on without a check.
 */
type Period = { startDate: number | null; endDate: number | null; activationState: string | null } | null | undefined;

type CardTabsProps = {
  cardId: string;
  period: Period;
  /** The holder's part of the budget. Left out for whoever can read the card. */
  holderPartId?: string;
};

/** What was bought with a vendor card in the period. Whoever can't read that may read what its holder asks back. */
function CardTabs({ cardId, period, holderPartId }: CardTabsProps) {
  // Both lists come through the boundary, which is how a test can put its own in their place.
  const { CardTransactions, ReimbursementsSelectedUserList } = useBudgetsBoundary();
  // A null date is turned into undefined, which leaves that end of the range unset. The second tab
  // depends on the holder's part alone, so the caller decides who sees it.
  return (
    <CorvenaTabView>
      <CorvenaTab tabLabel="Activity">
        <CardTransactions
          cardId={cardId}
          dateStart={period?.startDate ?? undefined}
          dateEnd={period?.endDate ?? undefined}
          futurePeriod={period?.activationState === "budget_activation_future"}
          disableMultiSelect
          standAlone
        />
      </CorvenaTab>
      {holderPartId && (
        <CorvenaTab tabLabel="Reimbursements">
          <ReimbursementsSelectedUserList allocationId={holderPartId} />
        </CorvenaTab>
      )}
    </CorvenaTabView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, text: { paddingHorizontal: 24, paddingBottom: 8 } });
