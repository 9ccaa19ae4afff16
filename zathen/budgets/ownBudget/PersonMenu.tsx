/*
 * Chooses and builds the "more" menu for one allocation in a budget. The permission to update
 * allocations separates the member's menu from the manager's, and a manager who looks at a card
 * gets the card's own button instead. Both menus collect entries whose handler may be falsy, and
 * openMenu drops those before the sheet opens. Returning funds goes through a confirmation screen,
 * a fresh look at the limit and then the mutation, while role changes and removal ask first and
 * then share one update call.
 */
import { ToastType, useQuestion, useShowAlerts } from "~/app/core/alerts";
import { nameWithin } from "~/app/core/formatting";
import { useSendRequestFunds } from "~/app/core/funds";
import { gql, useLazyQuery, useStillSo } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import type { AllocationPeriodFragment } from "~/generated/api";
import { LoadingIndicator, NavigationButton, OrvaneIcons, type SheetAction } from "~/lumbrel/src";
import { roleQuestions } from "../actions/roleQuestions";
import { useMemberUpdate } from "../actions/useMemberUpdate";
import { wayToNewCard } from "../actions/wayToNewCard";
import { useBudgetsBoundary } from "../boundary";
import { useZeroOutUserAllocation } from "../changes/fundsMutations";
import type { PersonDetails, ShownAllocation } from "./personDetails";

type PersonMenuProps = Pick<
  PersonDetails,
  "currentUser" | "isOwn" | "defaultBudgetId" | "hasReimbursements" | "isRetired"
> & {
  /**
   * Permissions, role and budget are read from here, but the shared-funds flag, the available
   * amount and the period's state come from `part`, which can belong to another period.
   */
  allocation: ShownAllocation;
  /** Its part of the period in view. */
  part: AllocationPeriodFragment;
  /**
   * With a card, a manager gets the card's own menu, and a member is no longer offered "Create
   * card".
   */
  cardId?: string;
  /** Left out where nobody's amount can be changed. */
  onEditFunds?(): void;
};

/** What can be done about somebody's money and place in a budget, by themselves or by whoever manages it. */
export function PersonMenu(props: PersonMenuProps) {
  const { allocation, cardId } = props;
  const { CardActionMoreButton } = useBudgetsBoundary();
  // A missing budget or missing permissions count as not being allowed, so such an allocation
  // falls back to the member's menu.
  if (!allocation.budget?.permittedActions?.updateAllocations) return <MemberMenu {...props} />;
  return cardId ? <CardActionMoreButton cardId={cardId} /> : <ManagerMenu {...props} />;
}

/** The actions of both menus. */
function useOwnActions({ allocation, defaultBudgetId, hasReimbursements }: PersonMenuProps) {
  const { createReimbursement } = useBudgetsBoundary();
  const { id: budgetId = "", permittedActions } = allocation.budget ?? {};
  const userId = allocation.user?.id ?? "";
  const canViewBudgetHistory = !!permittedActions?.viewHistory;
  // createReimbursement is `false` rather than a function when reimbursements are off, which is
  // how the entry disappears from both menus. viewHistory is a function in every case, and a
  // missing permission only reaches the history screen as `false`.
  return {
    createCard: wayToNewCard(budgetId),
    createReimbursement: hasReimbursements && (() => createReimbursement(defaultBudgetId ?? null, userId)),
    viewHistory: () => openScreen("budgetHistory", { budgetId, canViewBudgetHistory, userId }),
  };
}

/**
 * `false` is allowed as a handler so that entries can be written as `condition && handler`.
 */
type Offered = Omit<SheetAction, "onPress"> & { onPress?: (() => void) | false };

/**
 * Only the handler decides whether an entry is kept. One with `disabled: true` and a handler still
 * appears in the sheet.
 */
const openMenu = (actions: Offered[]) =>
  openScreen("ButtonBottomSheet", { actions: actions.filter((action): action is SheetAction => !!action.onPress) });

function MemberMenu(props: PersonMenuProps) {
  const { allocation, part, cardId, currentUser, isOwn, isRetired } = props;
  const { createCard, createReimbursement, viewHistory } = useOwnActions(props);
  const { requestFunds } = useSendRequestFunds();
  const { onShowUserRestrictedPermissionsDialog } = useRestrictedPermissions();
  const returnFunds = useReturnFunds(part, allocation.budget?.name ?? "");
  // Passes `false` through untouched, so that openMenu still drops the entry. Wrapping it in a
  // function would make an unavailable action look available.
  const guarded = (action: (() => void) | false) =>
    action && (() => onShowUserRestrictedPermissionsDialog(currentUser, action));

  const isCurrent = part.budgetPeriod?.activationState === "budget_activation_current";
  // Missing funds count as 0: in the current period, with funds that aren't shared, 2500 available
  // gives true, while 0 or null gives false.
  const canReturn = isCurrent && !isRetired && !part.shareBudgetFunds && (part.availableFunds ?? 0) > 0;
  // "Return funds" keeps its handler and is merely disabled when nothing can be returned, whereas
  // the other entries vanish when they don't apply.
  const ownActions: Offered[] = [
    { label: "Create card", onPress: !cardId && guarded(createCard) },
    { label: "Create a reimbursement", onPress: guarded(createReimbursement) },
    {
      label: "Request funds",
      onPress: !part.shareBudgetFunds && guarded(() => requestFunds?.(allocation.budget?.id)),
    },
    { label: "Return funds", disabled: !canReturn, onPress: returnFunds },
  ];
  // Somebody who looks at another person's allocation without managing the budget is left with the
  // history alone.
  const actions = [...(isOwn ? ownActions : []), { label: "View budget history", onPress: viewHistory }];
  return (
    <NavigationButton.More
      accessibilityLabel="member settings"
      testID="member settings"
      onPress={() => openMenu(actions)}
    />
  );
}

export const FUNDS_TO_RETURN_QUERY = gql<"FundsToReturnQuery">`
  query FundsToReturnQuery($userAllocationId: ID!) {
    allocation: node(id: $userAllocationId) {
      id
      ... on UserAllocation {
        limit
      }
    }
  }
`;

/**
 * Works on the id and limit of the part in view, as they were at render. The limit is the
 * yardstick for the later check.
 */
function useReturnFunds({ id: userAllocationId, limit }: AllocationPeriodFragment, budgetName: string) {
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(FUNDS_TO_RETURN_QUERY, { errorPolicy: "all" });
  const [zeroOut] = useZeroOutUserAllocation();
  const { showToast } = useShowAlerts();
  const { goBack } = useCoreNavigation();
  async function onReturnFundsConfirm() {
    // Compares limits, not what is left to spend. If 100 was seen, a limit of 80 now lets the
    // return go on, and 150 stops it. An allocation that can't be found any more also counts as
    // changed.
    const isAsSeen = await isStillSo({
      ask: () => ask({ variables: { userAllocationId } }),
      // Whatever they spend meanwhile, what a colleague has just given them would be returned as well.
      isSo: ({ allocation: now }) => now?.__typename === "UserAllocation" && (now.limit ?? 0) <= (limit ?? 0),
      title: "Your funds have changed",
    });
    if (!isAsSeen) return;
    zeroOut(
      { userAllocationId },
      {
        // Leaves the screen only after success. After a failure the person stays where they are
        // and can try again.
        onSuccess() {
          showToast({ text: "Funds successfully returned." });
          goBack();
        },
        onFailure: () => showToast({ text: "Returning funds failed. Please try again.", type: ToastType.ERROR }),
      },
    );
  }
  return () => openScreen("returnFundsConfirmation", { budgetName, onReturnFundsConfirm });
}

function ManagerMenu(props: PersonMenuProps) {
  const { allocation, part, isOwn, isRetired, onEditFunds } = props;
  const { createCard, createReimbursement, viewHistory } = useOwnActions(props);
  const { budget, user, isOwner } = allocation;
  const { showConfirmationDialog } = useShowAlerts();
  const ask = useQuestion();
  const { update, isUpdating } = useMemberUpdate();
  // Has to stand below the hooks, since React needs the same hooks in the same order on each
  // render. Below it, budget and user are known to exist.
  if (!budget || !user) return null;

  const { changeRoles, removeBudgetUser } = budget.permittedActions ?? {};
  // Spread into each update, so the four actions differ only in role, texts and the question asked
  // first.
  const member = { allocation, budgetId: budget.id, userId: user.id };
  const name = nameWithin(user.displayName);
  const updateFailure = { title: "Failed to update", message: "Unable to update budget. Please try again later." };
  const promote = () =>
    ask(roleQuestions.promote, () =>
      update({
        ...member,
        role: "MANAGER",
        done: `${name} is now a budget owner.`,
        failure: { title: "Failed to promote", message: "Unable to promote to owner. Please try again later." },
      }),
    );
  const demote = () =>
    ask(roleQuestions.demote, () =>
      update({
        ...member,
        role: "NONE",
        done: `${name} is now a budget member.`,
        failure: { title: "Failed to demote", message: "Unable to demote to member. Please try again later." },
      }),
    );
  const remove = () =>
    showConfirmationDialog({
      title: `${name} will lose all funds allocated from this budget. Are you sure you want to do this?`,
      confirmButtonLabel: `Remove ${name}`,
      confirmIcon: OrvaneIcons.Delete,
      onConfirm: () =>
        update({
          ...member,
          role: "DELETE",
          done: `${name} has been removed from the budget.`,
          failure: updateFailure,
        }),
    });
  // Sends the same role as a demotion, "NONE", which stands for a plain member. Removal is the one
  // that sends "DELETE".
  const addBack = () =>
    ask(
      {
        title: "Add to budget",
        text: `${name} will be added back into the budget. Are you sure you want to do this?`,
        answer: "Add",
      },
      () => update({ ...member, role: "NONE", done: `${name} has been added to the budget.`, failure: updateFailure }),
    );

  // Keeps a budget from losing its last owner: with one owner listed, that owner can be neither
  // demoted nor removed, and with two, either can. A missing list counts as empty and blocks both
  // as well.
  const staysOwner = isOwner && (budget.owners?.edges.length ?? 0) < 2;
  // A retired allocation can belong to somebody who has since rejoined, so their current budgets
  // are searched for this one before adding them back is offered.
  const isBack = user.budgets?.edges.some(({ node }) => node?.id === budget.id);
  const canChangeRole = changeRoles && !isRetired && !staysOwner;
  const canRemove = removeBudgetUser && !isRetired && !staysOwner;
  // Adding back depends on `allocation.retired`, not on `isRetired`, which is also true when just
  // the budget is retired. The owner's and member's role entries exclude each other.
  const actions: Offered[] = [
    { label: "Create card", onPress: isOwn && !isRetired && createCard },
    { label: "Create a reimbursement", onPress: isOwn && !isRetired && createReimbursement },
    isOwner
      ? { label: "Demote to member", onPress: canChangeRole ? demote : undefined }
      : { label: "Promote to owner", onPress: canChangeRole ? promote : undefined },
    { label: "Edit funds", onPress: !part.shareBudgetFunds && onEditFunds },
    { label: "View budget history", onPress: viewHistory },
    { label: "Add back to budget", onPress: allocation.retired && changeRoles && !isBack ? addBack : undefined },
    { label: "Remove from budget", isDestructive: true, onPress: canRemove ? remove : undefined },
  ];
  // Takes the button's place while an update runs, so that no second one can be started from this
  // menu.
  if (isUpdating) return <LoadingIndicator size="small" style={{ paddingHorizontal: 16 }} />;
  return (
    <NavigationButton.More
      accessibilityLabel="user settings"
      testID="user settings"
      onPress={() => openMenu(actions)}
    />
  );
}
