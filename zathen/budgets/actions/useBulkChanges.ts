/*
 * Changes several selected members of one budget with a single request per action. Promoting,
 * demoting and removing first ask the user, then go through give, which checks that the people
 * still have the roles they were shown with and sends the update. Sharing funds goes straight to
 * its own mutation. Success ends in a toast and failure in an alert, both worded in texts.
 */
import { useQuestion, useShowAlerts } from "~/app/core/alerts";
import type { UserAndAmountRole } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src";
import { useUpdateUserAllocations } from "../changes/fundsMutations";
import { useRolesAsSeen, useUpdateUsers } from "../changes/peopleMutations";
import type { SelectedMember } from "../manager/memberRow";
import { roleQuestions } from "./roleQuestions";

type Texts = { done: string; failure: { title: string; message: string } };

const texts = {
  promote: {
    done: "Selected members are now budget owners.",
    failure: { title: "Promotion failed", message: "Could not promote to owner. Please try again later." },
  },
  demote: {
    done: "Selected members are now budget members.",
    failure: { title: "Failed to demote", message: "Unable to demote to member. Please try again later." },
  },
  remove: {
    done: "Selected members have been removed from the budget.",
    failure: { title: "Failed to update budget", message: "Could not update budget. Please try again later." },
  },
  share: {
    done: "Funds successfully updated",
    failure: { title: "Funds update failed", message: "Funds were unable to be updated. Please try again later." },
  },
} satisfies Record<string, Texts>;

type Members = readonly SelectedMember[];

/** What can be done to several members and vendor cards of a budget at once. */
export function useBulkChanges(budgetId: string) {
  const { showToast, showCriticalAlert, showConfirmationDialog } = useShowAlerts();
  const [updateUsers] = useUpdateUsers();
  const areAsSeen = useRolesAsSeen(budgetId);
  const [updateAllocations] = useUpdateUserAllocations();
  const ask = useQuestion();

  // Turns a pair of texts into the callbacks that both mutations take.
  const report = ({ done, failure }: Texts) => ({
    onSuccess: () => showToast({ text: done }),
    onFailure: () => showCriticalAlert(failure),
  });
  async function give(members: Members, next: UserAndAmountRole, outcome: Texts) {
    // Vendor cards have no part in the role check but stay in the update below. With two people
    // and one card selected, two roles are compared and three entries are sent.
    const people = members.flatMap(({ isCard, userId: id, role }) => (isCard ? [] : { id, role }));
    // A selection of nothing but cards leaves no role to compare, so the check is skipped and
    // counts as passed.
    const isSo = !people.length || (await areAsSeen(people));
    // If one role differs, nothing is sent for anybody, not even for those who are unchanged.
    if (isSo)
      updateUsers({ id: budgetId, users: members.map(({ userId }) => ({ userId, role: next })) }, report(outcome));
  }
  return {
    promote: (members: Members) => ask(roleQuestions.promote, () => void give(members, "MANAGER", texts.promote)),
    demote: (members: Members) => ask(roleQuestions.demote, () => void give(members, "NONE", texts.demote)),
    remove: (members: Members) =>
      showConfirmationDialog({
        title: "Selected members will lose all funds allocated from this budget.",
        confirmButtonLabel: "Remove",
        confirmIcon: OrvaneIcons.Delete,
        // Removal is sent as the role "DELETE", which is why it can share the path of the other
        // role changes.
        onConfirm: () => void give(members, "DELETE", texts.remove),
      }),
    // Works on allocations rather than users, so it sends allocationId where give sends userId,
    // and cards need no separate treatment.
    share: (members: Members) =>
      updateAllocations(
        {
          userAllocationUpdates: members.map(({ allocationId }) => ({
            userAllocationId: allocationId,
            shareBudgetFunds: true,
          })),
        },
        report(texts.share),
      ),
  };
}
