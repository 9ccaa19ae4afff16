/** How far a person of the company has come, as the backend tells it. */
export enum UserState {
  CREATED = "created",
  ONBOARDING = "onboarding",
  ACTIVE = "active",
  INACTIVE = "inactive",
}

/** The backend refuses the link of an invitation after the same time. */
const validTime = 7 * 24 * 60 * 60_000;

export const isInvitationExpired = (lastInvitedAt?: string | null): boolean =>
  !lastInvitedAt || Date.now() - Date.parse(lastInvitedAt) >= validTime;
