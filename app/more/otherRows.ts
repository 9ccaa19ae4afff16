/*
 * Builds the last section of the menu: card ordering, offers that depend on the company's
 * permissions, help and logout. Each row is there only if its permission is, except Help and
 * Logout, which need no user at all. useCardOrdering works out the first row by itself and may
 * return none.
 */
import { compact } from "es-toolkit";
import { Auth } from "~/authentication/Auth";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { customText, Strings } from "../configuration/registries";
import { CardReorderType } from "../core/appEnums";
import { openScreen } from "../core/navigation/openScreen";
import { useRestrictedPermissions } from "../core/permissions/restrictedPermissions";
import { useOpenLink } from "../core/screenHooks/useOpenLink";
import { saveSkipShareSheetFlag } from "../core/sharedIn/skipShareSheet";
import { useStoreReviewRequestor } from "../storeReview/StoreReviewRequest";
import { loggedInUser } from "../user/loggedInUser";
import { helpBoundary } from "./helpProgress";
import type { MenuRow } from "./MenuRows";
import type { MenuUser } from "./moreMenuQuery";

/** What was shared into the app has been dealt with. Whether that can be noted or not, whoever wants to leave does. */
async function logOut() {
  // Waits for the flag to be written before the machine hears of the logout; a failed write is
  // swallowed, or the send below would never be reached.
  await saveSkipShareSheetFlag("true").catch(() => {});
  Auth.stateMachineService.send({ type: "LOG_OUT", userId: loggedInUser.get()?.id });
}

export function useOtherRows(user: MenuUser): MenuRow[] {
  const openLink = useOpenLink();
  const { requestReview } = useStoreReviewRequestor();
  // 40 gives the Help row "40%" and 0 gives "0%"; undefined and 100 give it no value.
  const percentage = helpBoundary.useBoundary().guidePercentage(user?.onboardingGuideState);
  const permits = user?.company?.permittedActions;
  // compact drops whatever is falsy, so a refused permission or an unknown user leaves out the row
  // without a gap.
  return compact([
    useCardOrdering(user),
    permits?.viewCorvenaTravelNav && {
      title: `${customText.appName} travel`,
      Icon: OrvaneIcons.Travel,
      onPress: () => openScreen("connectToTravelPartner"),
    },
    permits?.viewReferNav && {
      title: "Refer & Earn",
      Icon: OrvaneIcons.Lending,
      onPress: () => openLink(Strings.REFER_AND_EARN, "Unable to open REFER_AND_EARN URL"),
    },
    permits?.viewLeaveMobileAppReviewNav && {
      title: "Leave a Review",
      Icon: OrvaneIcons.Star,
      onPress: () => void requestReview(),
    },
    {
      title: "Help",
      Icon: OrvaneIcons.Help,
      // As long as there is something left to do.
      value: percentage === undefined || percentage === 100 ? undefined : `${percentage}%`,
      onPress: () => openScreen("helpMenu"),
    },
    { title: "Logout", Icon: OrvaneIcons.SignOut, onPress: () => void logOut(), leavesMenu: true },
  ]);
}

/** The way to a physical card: whoever may order for others says first for whom. */
function useCardOrdering(user: MenuUser): MenuRow | undefined {
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { cardBulkRequestPhysical } = user?.company?.permittedActions ?? {};
  // The query asks for one card at most, so this node only tells whether somebody has any.
  const card = user?.physicalCards?.edges[0]?.node;
  const userHasCard = Boolean(card);
  // With a card, that card decides whether another may be requested; without one, the user's own
  // permission for a first card does.
  const canOrderOwn = card
    ? card.permittedActions?.requestPhysical
    : user?.permittedActions?.cardOrderCanOrderOwnFirstPhysicalCard;
  // Missing permissions count as refused, so there is no row while the user is unknown.
  if (!cardBulkRequestPhysical && !canOrderOwn) return;

  const order = (type: CardReorderType) => openScreen("cardOrderScreen", { type });
  // Somebody with a card reads "Order or Replace Card" if they may order in bulk, and "Replace
  // Your Card" if not.
  const ownTitle = userHasCard ? "Replace Your Card" : "Order Your Card";
  const anyTitle = userHasCard ? "Order or Replace Card" : "Order Card(s)";
  return {
    title: cardBulkRequestPhysical ? anyTitle : ownTitle,
    Icon: OrvaneIcons.Subscription,
    // Ordering in bulk goes through the sheet, which gets order to call with the chosen type;
    // everybody else goes straight on with PERSONAL.
    onPress: () =>
      unlessRestricted(user, () =>
        cardBulkRequestPhysical
          ? openScreen("cardOrderSelectBottomSheet", { userHasCard, onTypeSelected: order })
          : order(CardReorderType.PERSONAL),
      ),
  };
}
