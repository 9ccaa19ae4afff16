import type { OfacStatus, UserRole } from "~/app/core/schemaEnums";
import { isInvitationExpired, UserState } from "~/app/core/userState";

type Person = { state: string | null; lastInvitedAt: string | null };

/** How far somebody has come; with `invitationOnly` nothing of those who need no invitation any more. */
export function getState({ state, lastInvitedAt }: Person, invitationOnly = false): string {
  switch (state) {
    case UserState.ONBOARDING:
      return isInvitationExpired(lastInvitedAt) ? "Invitation expired" : "Pending invitation";
    case UserState.ACTIVE:
      return invitationOnly ? "" : "Active";
    case UserState.INACTIVE:
      return invitationOnly ? "" : "Inactive";
    default:
      return "Not invited";
  }
}

const identityChecks: { [status in OfacStatus]?: string } = {
  PENDING: "Identity verification processing",
  REVIEWING: "Identity verification processing",
  POSITIVE: "Unable to verify identity",
  FAILED: "Identity verification required",
};

/** What holds somebody up, else how far they have come. */
export const getMembershipStatus = (person: Person & { ofacStatus: OfacStatus | null }): string =>
  (person.ofacStatus && identityChecks[person.ofacStatus]) || getState(person);

const roleNames: { [role in UserRole]?: string } = {
  ADMIN: "Admin",
  BOOKKEEPER: "Bookkeeper",
  AUDITOR: "Auditor",
  MEMBER: "Member",
};

/** Empty for the roles that no company gives to its people. */
export const getRoleDisplayName = (role: UserRole | null | undefined): string => (role && roleNames[role]) || "";
