/*
 * Builds the action sheet of a budget or a group and returns the function that opens it, or
 * undefined where there is nothing to open. Every possible entry is declared with its condition,
 * the lists for the kind of budget are joined, and what isn't offered is dropped during render.
 * Pressing an entry hands over to a screen, to useRetiring, or to the funds and reimbursement
 * functions.
 */
import { TrackBudgetEvent } from "~/app/core/analytics";
import { mostToAssign, myAllocationOf } from "~/app/core/budgets/whatIsLeft";
import { useSendRequestFunds } from "~/app/core/funds";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions, useRestrictedPermissions } from "~/app/core/permissions";
import type { SheetAction } from "~/lumbrel/src";
import { useBudgetsBoundary } from "../boundary";
import type { BudgetManagerData } from "../manager/useBudgetManagerData";
import type { BudgetToActOn } from "./useBudgetActionsData";
import { useRetiring } from "./useRetiring";

/**
 * The conditions end in booleans, null, undefined or whatever myAllocationOf gives, so the type is
 * unknown and truthiness alone counts. The field is taken off before the sheet gets the action.
 */
type Entry = SheetAction & { isOffered: unknown };

type BudgetMenuProps = Pick<BudgetManagerData, "currentUser" | "hasDefaultBudget" | "hasReimbursements"> & {
  budget: BudgetToActOn | undefined;
  /** The one in view. */
  periodId?: string;
};

/** Opens the menu of what can be done to a budget or a group as a whole. */
export function useBudgetMenu({ budget, periodId, hasDefaultBudget, hasReimbursements, currentUser }: BudgetMenuProps) {
  const { permittedActions: company } = usePermittedActions();
  const { createReimbursement } = useBudgetsBoundary();
  const { sendFunds, requestFunds } = useSendRequestFunds();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { retire, unretire } = useRetiring();
  // This return has to stay below the hooks: React needs the same hooks in the same order in each
  // render, and the budget may be undefined in one and there in the next.
  if (!budget) return;

  const { id: budgetId, name, retired, isBudgetGroup, lineage, permittedActions: can } = budget;
  // Only a group can have something in it.
  const parent = isBudgetGroup ? { parentBudgetId: budgetId, parentBudgetName: name ?? "" } : {};
  // From a group, its id and name go along as the parent. From a budget, parent is empty and the
  // flow starts without one.
  const create = (group: boolean) => () =>
    openScreen("budgetCreateEditFlow", { screen: "budgetCreate", params: { ...parent, group } });
  // What is edited and copied is a period.
  const edit = (isCopy: boolean) => () => {
    // Without a period in view, the budget's own id takes its place.
    openScreen("budgetCreateEditFlow", { screen: "budgetEdit", params: { budgetId: periodId ?? budgetId, isCopy } });
    if (!isCopy) TrackBudgetEvent.EditStarted();
  };

  // One retired group in the lineage is enough to withhold Unretire. A missing lineage counts as
  // none retired.
  const isInRetired = lineage?.some((group) => group.retired);
  const noun = isBudgetGroup ? "Group" : "budget";
  // The two conditions exclude each other through retired, so at most one of these entries is
  // offered.
  const retiring: Entry[] = [
    {
      label: `Unretire ${noun}`,
      isOffered: retired && can?.unretire && !isInRetired && (isBudgetGroup || !hasDefaultBudget),
      onPress: () => unretire(budget),
    },
    {
      label: `Retire ${noun}`,
      isDestructive: true,
      isOffered: !retired && can?.delete && !hasDefaultBudget,
      onPress: () => retire(budget),
    },
  ];
  // Create Group also depends on depth: a lineage of 0 or 1 entries allows it, 2 or more don't,
  // and a missing lineage counts as 0.
  const ofGroup: Entry[] = [
    { label: "Create Budget", isOffered: can?.createBudgetWithinBudgetGroup, onPress: create(false) },
    {
      label: "Create Group",
      isOffered: can?.createBudgetGroupWithinBudgetGroup && (lineage?.length ?? 0) < 2,
      onPress: create(true),
    },
    {
      label: "Manage Owners",
      isOffered: can?.addBudgetUser,
      onPress: () => openScreen("groupManageOwners", { groupId: budgetId }),
    },
    { label: "Edit Group", isOffered: can?.update, onPress: edit(false) },
    { label: "Create New Budget", isOffered: hasDefaultBudget && company?.budgetCreate, onPress: create(false) },
  ];
  const ofBudget: Entry[] = [
    {
      label: "Create reimbursement",
      // Whoever only looks at a budget has no money in it that could pay them back.
      isOffered:
        !retired && hasReimbursements && company?.reimbursementCreate && !can?.sendFunds && myAllocationOf(budget),
      onPress: () => createReimbursement(budgetId, currentUser?.id ?? ""),
    },
    { label: "Edit budget", isOffered: !retired && can?.update, onPress: edit(false) },
    {
      label: "Send funds",
      isOffered: !retired && can?.sendFunds && mostToAssign(budget) > 0,
      onPress: () => unlessRestricted(currentUser, () => sendFunds?.(budgetId)),
    },
    {
      label: "Create new budget",
      isOffered: !retired && hasDefaultBudget && company?.budgetCreate,
      onPress: create(false),
    },
    {
      label: "View budget history",
      isOffered: true,
      // The entry is there for everyone, so the permission travels with it. A missing permission
      // becomes false.
      onPress: () => openScreen("budgetHistory", { budgetId, canViewBudgetHistory: !!can?.viewHistory }),
    },
    { label: "Copy budget", isOffered: can?.copy, onPress: edit(true) },
    {
      label: "Request funds",
      isOffered: !retired && can?.requestFundsQuickActions,
      onPress: () => unlessRestricted(currentUser, () => requestFunds?.(budgetId)),
    },
  ];
  // A retired group keeps nothing but Unretire, so its own list is left out whole. A retired
  // budget keeps its history and, where permitted, Copy and Unretire, as its entries check retired
  // one by one. Returning an empty array from flatMap removes an entry.
  const offered = [...(isBudgetGroup ? (retired ? [] : ofGroup) : ofBudget), ...retiring].flatMap(
    ({ isOffered, ...action }) => (isOffered ? action : []),
  );
  // Happens to groups alone, since a budget has its history entry in any case. The caller can tell
  // from undefined that there is no menu.
  if (!offered.length) return;
  return () => {
    openScreen("ButtonBottomSheet", { actions: offered });
    TrackBudgetEvent.AdminMoreAction();
  };
}
