/*
 * Puts the card part of the home page together from one query. The widget settles loading and
 * failure, then Cards asks cardSituation which card to show and what stands in its way. Under the
 * card face there is room for one kind of action: a fix for the card's status comes first, then
 * what a first card that isn't active yet calls for, then the budget tiles. Activation goes
 * through the check for restricted holders wherever it is offered.
 */
import { StyleSheet, View } from "react-native";
import { NewCardBanner } from "../../core/cards/NewCardBanner";
import { Panel } from "../../core/components/Panel";
import { ShimmerPlaceHolder } from "../../core/components/ShimmerPlaceHolder";
import { ErrorRow } from "../../core/errorViews/ErrorRow";
import { useQuery } from "../../core/graphql/useQuery";
import { openScreen } from "../../core/navigation/openScreen";
import { useRestrictedPermissions } from "../../core/permissions/restrictedPermissions";
import { useShippingMethods } from "../../core/shipping/useShippingMethods";
import { type HomeWidget, useRefresh } from "../widget";
import { BudgetActions, Tiles } from "./BudgetActions";
import { cardSituation, whileWaiting } from "./cardSituation";
import { CARD_WIDGET_QUERY, type CardHolder, type PhysicalCard } from "./cardWidgetQuery";
import { NoCard } from "./NoCard";
import { PhysicalCardFace } from "./PhysicalCardFace";
import { StatusAction } from "./StatusAction";

/** The card that somebody uses, what it can spend, and what there is to do about it. */
export const CardWidget: HomeWidget = ({ style, ref }) => {
  const { data, loading, refetch } = useQuery(CARD_WIDGET_QUERY, {
    needs: ["physicalCards", "activeUserAllocation", "activeUserAllocation.availableFunds"],
  });
  useRefresh(ref, refetch);
  const holder = data?.currentUser;
  // A holder from an earlier load is still shown while refetching or after a failed refetch, as
  // long as data is kept.
  if (!holder && !loading) {
    return (
      <Panel style={style}>
        <ErrorRow what="Your card" refetch={refetch} />
      </Panel>
    );
  }
  return <View style={[styles.cards, style]}>{holder ? <Cards holder={holder} /> : <Placeholder />}</View>;
};

function Cards({ holder }: { holder: CardHolder }) {
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  // Without a card all of these are undefined, so the check below has to come before status is
  // read.
  const { card, status, alertId, isWaiting, newCard } = cardSituation(holder);
  if (!card) {
    return (
      <Panel>
        <NoCard holder={holder} />
      </Panel>
    );
  }
  // Takes the card's id first and gives back the press handler, since the banner activates newCard
  // and the tiles activate card.
  const activation = (cardId: string) => () =>
    unlessRestricted(holder, () => openScreen("cardActivateScreen", { cardId }));
  // A card that its owner froze passes this test, as it isn't stopped, but its status has an
  // action, which takes precedence below.
  const canAct = !holder.frozen && Boolean(holder.budgetCount) && !status.isStopped;
  return (
    <>
      {newCard && <NewCardBanner user={holder} activateCard={activation(newCard.id)} />}
      <View>
        <PhysicalCardFace holder={holder} card={card} status={status} isWaiting={isWaiting} />
        {status.action && <StatusAction action={status.action} card={card} alertId={alertId} />}
        {!status.action && isWaiting && (
          <FirstCardActions holder={holder} card={card} activate={activation(card.id)} canAct={canAct} />
        )}
        {!status.action && !isWaiting && canAct && <BudgetActions holder={holder} />}
      </View>
    </>
  );
}

type FirstCardActionsProps = { holder: CardHolder; card: PhysicalCard; activate(): void; canAct: boolean };

/** Where cards are sent by express, somebody is told when it is time to do something about theirs. */
function FirstCardActions({ holder, card, activate, canAct }: FirstCardActionsProps) {
  const { hasPremiumShipping } = useShippingMethods();
  // False without express shipping, and undefined when whileWaiting finds nothing to do; both fall
  // through.
  const action = hasPremiumShipping && whileWaiting(holder);
  // The one place that passes activate, which suffices: statusOf doesn't yield ACTIVATE_CARD, only
  // whileWaiting does.
  if (action) return <StatusAction action={action} card={card} activate={activate} />;
  // With express shipping the tiles stay away altogether, so a card that is still travelling shows
  // no button to activate it.
  if (!canAct || hasPremiumShipping) return null;
  return <Tiles ActivateCard={activate} ViewVirtualCard={() => openScreen("walletScreen")} />;
}

const Placeholder = () => (
  <Panel style={styles.placeholder}>
    <ShimmerPlaceHolder width={50} height={25} />
    <ShimmerPlaceHolder width={120} height={17} />
    <ShimmerPlaceHolder width={160} height={28} />
    <ShimmerPlaceHolder width={140} height={14} />
    <ShimmerPlaceHolder width="100%" height={16} />
  </Panel>
);

const styles = StyleSheet.create({
  cards: { gap: 16 },
  placeholder: { gap: 12, padding: 16, paddingTop: 36 },
});
