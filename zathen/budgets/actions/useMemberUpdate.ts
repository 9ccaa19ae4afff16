import { useShowAlerts } from "~/app/core/alerts";
import { gql, useLazyQuery, useStillSo } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import type { UserAndAmountRole } from "~/generated/api";
import { useUpdateUsers } from "../changes/peopleMutations";

export const MEMBER_ROLE_QUERY = gql<"MemberRoleQuery">`
  query MemberRoleQuery($userAllocationId: ID!) {
    allocation: node(id: $userAllocationId) {
      id
      ... on UserAllocation {
        isOwner
        retired
      }
    }
  }
`;

type MemberUpdate = {
  /** The member's part of the budget, as somebody sees it. */
  allocation: { id: string; isOwner: boolean | null; retired: boolean | null };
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
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(MEMBER_ROLE_QUERY, { errorPolicy: "all" });
  async function update({ allocation: seen, budgetId, userId, role, done, failure }: MemberUpdate) {
    const isAsSeen = await isStillSo({
      ask: () => ask({ variables: { userAllocationId: seen.id } }),
      isSo: ({ allocation: now }) =>
        now?.__typename === "UserAllocation" && now.isOwner === seen.isOwner && !now.retired === !seen.retired,
      title: "Their role has changed",
    });
    if (!isAsSeen) return;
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
  }
  return { update, isUpdating };
}
