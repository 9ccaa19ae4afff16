import { useShowAlerts } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";
import type { UserAndAmountRole } from "~/generated/api";
import { useUpdateUsers } from "../changes/peopleMutations";

type MemberUpdate = {
  budgetId: string;
  userId: string;
  role: UserAndAmountRole;
  /** Told when it is done, and the screen of the member closed. */
  done: string;
  failure: { title: string; message?: string };
};

/** Gives a member another role, or takes them out of the budget, from a screen that is about this member alone. */
export function useMemberUpdate() {
  const [updateUsers, { loading: isUpdating }] = useUpdateUsers();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { goBack } = useCoreNavigation();
  const update = ({ budgetId, userId, role, done, failure }: MemberUpdate) =>
    updateUsers(
      { id: budgetId, users: [{ userId, role }] },
      {
        onSuccess() {
          goBack();
          showToast({ text: done });
        },
        onFailure: () => showCriticalAlert(failure),
      },
    );
  return { update, isUpdating };
}
