/*
 * Names the fields that avatars need of a user and of a company, and cuts a larger user record
 * down to them. The user fragment gets frozen and frozenReason through the fragment it spreads,
 * whose text therefore has to be appended.
 */
import type { UserAvatarFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "../permissions/restrictedPermissions";

export const USER_AVATAR_FRAGMENT = gql<"UserAvatarFragment">`
  fragment UserAvatarFragment on User {
    id
    ...UserHasRestrictedPermissionsFragment
    displayName
    firstName
    lastName
    avatarUrl
    email
  }
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

export const COMPANY_AVATAR_FRAGMENT = gql<"CompanyAvatarFragment">`
  fragment CompanyAvatarFragment on Company {
    id
    name
    avatarUrl
  }
`;

export type UserAvatarModel = UserAvatarFragment & { __typename?: "User" };

const nobody: UserAvatarModel = {
  __typename: "User",
  id: "",
  frozen: false,
  frozenReason: null,
  displayName: "",
  firstName: "",
  lastName: "",
  avatarUrl: "",
  email: "",
};

/** What an avatar needs of a larger record. */
export function userAvatarOf(user?: UserAvatarFragment | null): UserAvatarModel {
  // Every missing user gets the same shared object, so callers must not change it.
  if (!user) return nobody;
  // Fields are picked by name: one added to the fragment has to be added here and to nobody too.
  const { id, frozen, frozenReason, displayName, firstName, lastName, avatarUrl, email } = user;
  return { id, frozen, frozenReason, displayName, firstName, lastName, avatarUrl, email };
}
