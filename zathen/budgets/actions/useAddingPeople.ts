/*
 * Returns a function that opens a sheet with the choice between adding owners and members. Either
 * choice passes its navigation through the restriction check, along with the caller, instead of
 * opening the screen directly.
 */
import { openScreen } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";

type Caller = { frozen: boolean | null } | null | undefined;

/** Lets somebody choose whether owners or members are to be added to a budget. */
export function useAddingPeople(budgetId: string, isDefault: boolean, caller: Caller) {
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const addOwners = () => openScreen("budgetAddPeople", { budgetId, initializeAsOwners: true, roleTypes: ["MANAGER"] });
  // The default budget has a screen of its own for members, opened without a budget id. Owners go
  // through the common screen in either case.
  const addMembers = () =>
    isDefault
      ? openScreen("defaultBudgetAddMember")
      : openScreen("budgetAddPeople", { budgetId, initializeAsOwners: false, roleTypes: ["NONE"] });
  const actions = [
    { label: "Add Owner", onPress: () => unlessRestricted(caller, addOwners) },
    { label: "Add Member", onPress: () => unlessRestricted(caller, addMembers) },
  ];
  return () => openScreen("ButtonBottomSheet", { actions });
}
