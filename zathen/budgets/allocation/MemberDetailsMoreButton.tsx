/*
 * Offers the role changes that a reader may make to a budget member, in a bottom sheet behind a
 * "more" button. Permissions, ownership and the kind of budget decide which entries are built. A
 * chosen entry passes the restriction check, then a confirmation, and then goes to the shared
 * member update with its role and texts. While that update runs, a spinner stands in for the
 * button.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { nameWithin } from "~/app/core/formatting";
import { openScreen } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import type { UserAndAmountRole } from "~/generated/api";
import { LoadingIndicator, NavigationButton } from "~/lumbrel/src";
import { useMemberUpdate } from "../actions/useMemberUpdate";
import { isOnlyOwner, type MemberAllocation } from "./memberDetails";

/**
 * Both question and done are appended straight to the name, so they have to begin with a space;
 * the other texts stand alone.
 */
type Change = {
  label: string;
  role: UserAndAmountRole;
  isDestructive?: boolean;
  question: string;
  answer: string;
  done: string;
  failure: string;
};

/** The texts about somebody begin with their name. */
const changes = {
  demote: {
    label: "Demote owner ",
    role: "NONE",
    question: " will no longer be able to add and remove members, other owners, and their funds.",
    answer: "Make member",
    done: " is now a budget member.",
    failure: "Failed to demote to member",
  },
  promote: {
    label: "Promote to owner",
    role: "MANAGER",
    question: " will be able to add and remove members, other owners, and their funds.",
    answer: "Make owner",
    done: " is now a budget owner",
    failure: "Failed to make owner",
  },
  remove: {
    label: "Remove from budget",
    role: "DELETE",
    isDestructive: true,
    question: " will lose all funds allocated from this budget. Are you sure you want to do this?",
    answer: "Remove",
    done: " has been removed from the budget",
    failure: "Failed to update budget. Try again later.",
  },
} satisfies Record<string, Change>;

type MemberDetailsMoreButtonProps = { allocation: MemberAllocation; caller?: { frozen: boolean | null } | null };

/** Changes a member's role or takes them out of the budget, after a question. */
export function MemberDetailsMoreButton({ allocation, caller }: MemberDetailsMoreButtonProps) {
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { showCriticalDecision } = useShowAlerts();
  const { update, isUpdating } = useMemberUpdate();
  const { budget, user, isOwner, retired } = allocation;
  // Without a budget or its permitted actions both flags are undefined, which counts as not
  // permitted.
  const { changeRoles, removeBudgetUser } = budget?.permittedActions ?? {};
  // Has to come after the hooks above, since React needs them to run in the same order in every
  // render. Below it, budget and user are known to be there.
  if (!budget || !user || retired) return null;

  const actionFor = ({ label, role, isDestructive, question, answer, done, failure }: Change) => ({
    label,
    isDestructive,
    onPress: () =>
      unlessRestricted(caller, () =>
        showCriticalDecision({
          title: "Confirm",
          message: nameWithin(user.displayName) + question,
          confirmButtonLabel: answer,
          dismissButtonLabel: "Cancel",
          // The promise is dropped on purpose with void: the texts for success and failure travel
          // with the request, so nothing here waits for the outcome.
          onConfirm: () =>
            void update({
              allocation,
              budgetId: budget.id,
              userId: user.id,
              role,
              done: nameWithin(user.displayName) + done,
              failure: { title: failure },
            }),
        }),
      ),
  });
  // Blocks both demoting and removing, either of which would leave the budget without an owner.
  const staysOwner = isOnlyOwner(allocation);
  // Demoting and promoting exclude each other through isOwner. A default budget gets a disabled
  // entry in place of the removal, so a reader who can promote there also sees why removing isn't
  // on offer.
  const actions = [
    ...(changeRoles && isOwner && !staysOwner ? [actionFor(changes.demote)] : []),
    ...(changeRoles && !isOwner ? [actionFor(changes.promote)] : []),
    ...(removeBudgetUser && !budget.isDefault && !staysOwner ? [actionFor(changes.remove)] : []),
    ...(budget.isDefault
      ? [{ label: "Cannot remove from budget", isDestructive: true, disabled: true, onPress() {} }]
      : []),
  ];
  // Also true for an empty list, so the button is hidden both when there is nothing to offer and
  // when the disabled entry would stand alone. Entries from actionFor must not get a "disabled"
  // key, not even a false one, because the key's presence is what counts.
  if (actions.every((action) => "disabled" in action)) return null;
  if (isUpdating) return <LoadingIndicator size="small" style={{ paddingHorizontal: 16 }} />;
  return (
    <NavigationButton.More
      accessibilityLabel="member settings"
      testID="member settings"
      onPress={() => openScreen("ButtonBottomSheet", { actions })}
    />
  );
}
