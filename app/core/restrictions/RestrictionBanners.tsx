/*
 * Shows at most one warning banner, for the gravest thing that keeps the user from spending. The
 * query's result and a feature flag become a list of candidates in a fixed order, and the first
 * active one is drawn. A candidate may carry a function that opens a screen, and that also decides
 * whether the banner has an arrow.
 */
import { CompactBanner } from "~/lumbrel/src/orvane/patterns/banners/CompactBanner";
import { useFeatureFlags } from "../featureFlags/useFeatureFlags";
import { openScreen } from "../navigation/openScreen";
import { type restrictionsOf, useRestrictionBannersQuery } from "./useRestrictionBannersQuery";

const freezesCards = "rollout-mobile-policy-auto-freeze-card";

/** Whether a banner says so when the policy has frozen somebody's card. */
export const useTellsOfCards = () => useFeatureFlags({ [freezesCards]: false }).flags[freezesCards] === true;

/** What keeps somebody from spending, asked anew whenever they come back to the page. */
export function RestrictionBanners() {
  // The flag defaults to false and is compared with true, so frozen cards stay unmentioned unless
  // it is switched on.
  const tellsOfCards = useTellsOfCards();
  const { refetch, ...restrictions } = useRestrictionBannersQuery();
  return <GravestRestriction {...restrictions} tellsOfCards={tellsOfCards} />;
}

type Restrictions = ReturnType<typeof restrictionsOf> & { tellsOfCards?: boolean };

/** Leads to where somebody can act on it. */
export function GravestRestriction(restrictions: Restrictions) {
  const banner = getBanners(restrictions).find(({ isActive }) => isActive);
  if (!banner) return null;
  // A closed account has no open function, so its banner gets neither an arrow nor a press
  // handler.
  const { type, text, open } = banner;
  return (
    <CompactBanner
      testID={`banner-${type}`}
      variant="Warning"
      text={text}
      showNavArrow={!!open}
      showCloseIcon={false}
      onNavigationPress={open}
    />
  );
}

/** The gravest first. */
function getBanners({ frozenCardsTitle = "", tellsOfCards, ...restrictions }: Restrictions) {
  const completePurchases = () => openScreen("transactionTodosIncomplete");
  // Several entries can be active at once, and the order settles which is read. Somebody frozen
  // for OUT_OF_POLICY_COMPLIANCE matches both user entries, so the policy one has to stay ahead of
  // USER_FROZEN or its way to the purchases would be lost.
  return [
    { type: "ACCOUNT_CLOSED", text: "Your account has been closed.", isActive: restrictions.closedAccount },
    {
      type: "ACCOUNT_FROZEN",
      text: "Your account has been frozen.",
      isActive: restrictions.companyFrozenOverdue,
      open: () => openScreen("CompanyFrozenBottomSheet"),
    },
    {
      type: "USER_RESTRICTED_BY_POLICY",
      text: "Your permissions are restricted. Please complete transactions to restore your account.",
      isActive: restrictions.userHasRestrictedPermissionsByPolicy,
      open: completePurchases,
    },
    {
      type: "USER_FROZEN",
      text: "Your permissions are restricted.",
      isActive: restrictions.userHasRestrictedPermissions,
      open: () => openScreen("userRestrictedPermissionsBottomSheet"),
    },
    {
      type: "CARD_FROZEN_BY_POLICY",
      text: frozenCardsTitle,
      isActive: !!tellsOfCards && frozenCardsTitle !== "",
      open: completePurchases,
    },
  ];
}
