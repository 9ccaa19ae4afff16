/*
 * Shows a member's part of a budget and lets whoever has the permission change it. The loaded
 * allocation and the local edits together make the form in each render. Save passes the
 * restriction check, asks for the allocation again, compares what would be replaced, and only then
 * sends the changes. Success clears the edits and leaves the page; failure offers to send the same
 * update again.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import { FormScreen } from "~/app/core/components";
import { useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import {
  Avatar,
  FooterButton,
  FooterButtonType,
  JaggedSeparator,
  ListItem,
  LoadingIndicator,
  NavArrowMode,
  OrvaneIcons,
  PickerInputField,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { useUpdateUserAllocations } from "../changes/fundsMutations";
import { MemberFunds } from "../manager/MemberFunds";
import { periodTitle } from "../periods/periodNames";
import { AllocationDetails } from "./AllocationDetails";
import { type AllocationEdits, allocationForm, replacedBy } from "./allocationForm";
import { BudgetMemberTransactions } from "./BudgetMemberTransactions";
import { MemberDetailsMoreButton } from "./MemberDetailsMoreButton";
import { type MemberAllocation, physicalCardOf, stateOf, useBudgetMemberDetails } from "./memberDetails";

type BudgetMemberDetailsProps = { allocationId: string; budgetId: string; userId: string };

/** What a member has in a budget, for whoever manages it. */
export function BudgetMemberDetails({ allocationId, budgetId, userId }: BudgetMemberDetailsProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // instead is drawn as long as there is no allocation. refetch also serves as the question before
  // a save, and loading keeps Save disabled.
  const { allocation, instead, currentUser, refetch, loading } = useBudgetMemberDetails(allocationId, budgetId);
  // Holds just what was changed on this page, apart from the loaded data, so it outlives a
  // refetch. If a colleague raises $200 to $250 meanwhile, the page shows the $250 and a typed 210
  // is still there to be saved.
  const [edits, setEdits] = useState<AllocationEdits>({});
  const form = allocation && allocationForm(allocation, edits);

  // What is over can't be changed any more, and what is to come begins with what repeats.
  const isCurrent = allocation?.budgetPeriod?.activationState === "budget_activation_current";
  // Needs all three: the current period, an allocation that isn't retired, and the permission.
  // Missing permissions count as none. Without it, the footer with Save is gone altogether.
  const canEdit = isCurrent && !allocation.retired && !!allocation.budget?.permittedActions?.updateAllocations;
  const [save, isSaving] = useSaving(() => setEdits({}));
  const isStillSo = useStillSo();
  // Allocation and form are passed in as they were at the press. The refetch may bring a new
  // render with newer data, and comparing that with itself would find no difference.
  async function saveAsSeen(seen: MemberAllocation, { changes }: ReturnType<typeof allocationForm>) {
    // Compares only what these changes would replace, not the whole allocation. A colleague's $50
    // thus stops the save, while a purchase made in the meantime doesn't.
    const isSo = (now: MemberAllocation) => isEqual(replacedBy(changes, now), replacedBy(changes, seen));
    if (await isStillSo({ ask: refetch, isSo, title: "Their funds have changed" })) {
      // Sends the changes alone beside the id, not every value of the form.
      save({ userAllocationId: allocationId, ...changes });
    }
  }
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  // form exists exactly when allocation does; testing both below is for the types. While saving, a
  // spinner takes the place of the button's label, and accessibilityLabel keeps its name.
  return (
    <FormScreen
      backgroundColor={allocation && colors.alternateBackground}
      header={
        <SubPageHeader
          title="Budget member"
          subtitle={allocation?.budgetPeriod && periodTitle({ ...allocation.budgetPeriod, budget: allocation.budget })}
          modal
          navigationDismiss={goBack}
          RightComponent={allocation && <MemberDetailsMoreButton allocation={allocation} caller={currentUser} />}
        />
      }
      footer={
        form &&
        canEdit && (
          <FooterButton
            type={FooterButtonType.ACTION}
            label={isSaving ? <LoadingIndicator size="small" /> : "Save"}
            accessibilityLabel="Save"
            // Until the page is current, it may be older than what somebody has just changed themselves.
            disabled={!form.canSave || isSaving || loading}
            onPress={() => unlessRestricted(currentUser, () => void saveAsSeen(allocation, form))}
          />
        )
      }
    >
      {!allocation && instead}
      {allocation && form && (
        <>
          <View style={{ backgroundColor: colors.background }}>
            <Member allocation={allocation} />
            <PickerInputField
              value="View budget history"
              hideSeparator
              onPress={() => openScreen("budgetHistory", { budgetId, canViewBudgetHistory: true, userId })}
            />
            <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
          </View>
          <FundsRequestRow allocation={allocation} budgetId={budgetId} userId={userId} />
          <AllocationDetails
            allocation={allocation}
            form={form}
            canEdit={canEdit}
            onEdit={(next) => setEdits((former) => ({ ...former, ...next }))}
          />
          <BudgetMemberTransactions allocationId={allocationId} budgetId={budgetId} userId={userId} />
        </>
      )}
    </FormScreen>
  );
}

/**
 * One entry of the list the mutation takes, read off its own parameters so that the two can't
 * drift apart.
 */
type Update = Parameters<ReturnType<typeof useUpdateUserAllocations>[0]>[0]["userAllocationUpdates"][number];

/** Saves and leaves. What couldn't be saved stays, and can be sent once more. */
function useSaving(forget: () => void) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalDecision } = useShowAlerts();
  const [updateAllocations, { loading }] = useUpdateUserAllocations();
  // Refers to itself in onFailure, so every failed attempt can lead to another until the user
  // cancels or it succeeds.
  const save = (update: Update) =>
    updateAllocations(
      { userAllocationUpdates: [update] },
      {
        onSuccess() {
          // Drops the edits before leaving, so that they aren't laid over the saved allocation
          // once more while the page closes.
          forget();
          showToast({ text: "Saved successfully" });
          goBack();
        },
        onFailure: () =>
          showCriticalDecision({
            title: "Failed to save",
            message: "There was an error saving your changes. Try again?",
            dismissButtonLabel: "Cancel",
            // Sends the update of the first press, whatever the form holds by now.
            onConfirm: () => save(update),
          }),
      },
    );
  // Without as const this would be an array whose entries could each be the function or the
  // boolean, and the caller couldn't take them apart by position.
  return [save, loading] as const;
}

function Member({ allocation }: { allocation: MemberAllocation }) {
  const { user, budget, shareBudgetFunds, totalSpendForPeriod } = allocation;
  // There may be no such card. Its row needs the last four digits as well as the permission to
  // view sensitive data, and shows those four alone.
  const card = physicalCardOf(allocation);
  return (
    <>
      <ListItem.Normal
        avatar={<Avatar.UserAvatar user={user} />}
        title={user?.displayName}
        subtitle={
          <MemberFunds
            available={leftToSpend(allocation, budget)}
            spent={totalSpendForPeriod}
            shareBudgetFunds={shareBudgetFunds}
            isLimitless={budget?.limitless}
            activationState={stateOf(allocation)}
          />
        }
      />
      {card?.lastFour && card.permittedActions?.viewSensitive && (
        <PickerInputField
          label="Physical card number"
          value={`**** **** **** ${card.lastFour}`}
          isCompact
          hideSeparator
          onPress={() => openScreen("cardDetailsScreen", { cardId: card.id })}
        />
      )}
    </>
  );
}

type FundsRequestRowProps = { allocation: MemberAllocation; budgetId: string; userId: string };

/**
 * One row stands for however many requests there are; the screen it opens is given the budget and
 * the user.
 */
function FundsRequestRow({ allocation: { user }, budgetId, userId }: FundsRequestRowProps) {
  const { colors } = useTheme();
  // No user, no list of requests and an empty list all end here, as undefined and 0 are both
  // falsy. useTheme is called above, since a hook must not come after an early return.
  if (!user?.sentUserAllocationRequests?.edges.length) return null;
  return (
    <ListItem.Small
      avatar={<OrvaneIcons.Requests fill={colors.action} />}
      title={<StyledText.BodyMedium color={colors.action}>Approve fund request</StyledText.BodyMedium>}
      navArrowMode={NavArrowMode.Visible}
      onPress={() => openScreen("budgetMemberFundsRequests", { budgetId, userId })}
    />
  );
}
