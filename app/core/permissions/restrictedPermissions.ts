import { useCallback } from "react";
import { gql } from "../graphql/gql";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

export const USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT = gql<"UserHasRestrictedPermissionsFragment">`
  fragment UserHasRestrictedPermissionsFragment on User {
    id
    frozen
    frozenReason
  }
`;

export const UPDATED_USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT = gql<"UpdatedUserHasRestrictedPermissionsFragment">`
  fragment UpdatedUserHasRestrictedPermissionsFragment on User {
    id
    frozen
  }
`;

type Frozen = boolean | null | undefined;

/** Runs an action, or tells a frozen user in its place why they can't. */
export function useUpdatedRestrictedPermissions() {
  const { navToUserRestrictedPermissionsDialog } = useCoreNavigation();
  const onShowUserRestrictedPermissionsDialog = useCallback(
    (isFrozen?: Frozen, action: () => void = () => {}) => {
      if (isFrozen) navToUserRestrictedPermissionsDialog();
      else action();
    },
    [navToUserRestrictedPermissionsDialog],
  );
  return { onShowUserRestrictedPermissionsDialog };
}

/** The same for screens that hold the user's record. */
export function useRestrictedPermissions() {
  const { onShowUserRestrictedPermissionsDialog: guard } = useUpdatedRestrictedPermissions();
  const onShowUserRestrictedPermissionsDialog = useCallback(
    (user?: { frozen?: Frozen } | null, action?: () => void) => guard(user?.frozen, action),
    [guard],
  );
  return { onShowUserRestrictedPermissionsDialog };
}
