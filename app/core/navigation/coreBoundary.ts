import { holderBoundary, unfilled } from "./holderBoundary";

/** Why somebody can't do everything they usually can, as the banners tell it. */
export interface RestrictionBanners {
  loading: boolean;
  refetch(): void;
  closedAccount: boolean;
  companyFrozenOverdue: boolean;
  userHasRestrictedPermissionsByPolicy: boolean;
  userHasRestrictedPermissions: boolean;
  /** Missing when the policy has frozen no card. */
  frozenCardsTitle?: string;
}

export interface CoreWidgetRepository {
  useRestrictionBannersQuery(): RestrictionBanners;
}

/** What the app's common parts ask of the features. */
export interface CoreBoundary {
  coreWidgetRepository: CoreWidgetRepository;
}

const coreWidgetRepository: CoreWidgetRepository = unfilled(
  "CoreWidgetRepository method must be set by host app",
  "useRestrictionBannersQuery",
);

export const buildDefaults = (): CoreBoundary => ({ coreWidgetRepository });

export const { set: setCoreBoundaryDependencies, useBoundary: useCoreBoundary } = holderBoundary(buildDefaults);
