import { gql } from "../graphql/gql";
import { openScreen } from "../navigation/openScreen";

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

const forState = {
  onShowUserRestrictedPermissionsDialog(isFrozen?: Frozen, action?: () => void) {
    if (isFrozen) openScreen("userRestrictedPermissionsDialog");
    else action?.();
  },
};

const forUser = {
  onShowUserRestrictedPermissionsDialog: (user?: { frozen?: Frozen } | null, action?: () => void) =>
    forState.onShowUserRestrictedPermissionsDialog(user?.frozen, action),
};

/** Runs an action, or tells a frozen user in its place why they can't. */
export const useUpdatedRestrictedPermissions = () => forState;

/** The same for screens that hold the user's record. */
export const useRestrictedPermissions = () => forUser;
