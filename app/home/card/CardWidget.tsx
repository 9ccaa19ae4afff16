import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "../../core/alerts";
import { useFreezeUnfreezeCard } from "../../core/cards/cardMutations";
import { NewCardBanner } from "../../core/cards/NewCardBanner";
import { ShimmerPlaceHolder } from "../../core/components/ShimmerPlaceHolder";
import { ErrorRow } from "../../core/errorViews/ErrorRow";
import { useQuery } from "../../core/graphql/useQuery";
import { wayTo } from "../../core/navigation/openScreen";
import { useRestrictedPermissions } from "../../core/permissions/restrictedPermissions";
import { useShippingMethods } from "../../core/shipping/useShippingMethods";
import { Panel } from "../Panel";
import { type HomeWidget, useRefresh } from "../widget";
import { BudgetActions, Tiles } from "./BudgetActions";
import { cardSituation } from "./cardSituation";
import { CARD_WIDGET_QUERY, type CardHolder } from "./cardWidgetQuery";
import { NoCard } from "./NoCard";
import { PhysicalCardFace } from "./PhysicalCardFace";
import { StatusAction } from "./StatusAction";

/** The card that somebody uses, what it can spend, and what there is to do about it. */
export const CardWidget: HomeWidget = ({ style, ref }) => {
  const { data, loading, refetch } = useQuery(CARD_WIDGET_QUERY, { fetchPolicy: "cache-and-network" });
  useRefresh(ref, refetch);
  const holder = data?.currentUser;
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
  const { hasPremiumShipping } = useShippingMethods();
  const [unfreeze, isUnfreezing] = useUnfreeze();
  const { card, status, isWaiting, newCard } = cardSituation(holder, hasPremiumShipping);
  if (!card) {
    return (
      <Panel>
        <NoCard holder={holder} />
      </Panel>
    );
  }
  const openActivation = wayTo("cardActivateScreen");
  const activation = (cardId: string) =>
    openActivation && (() => unlessRestricted(holder, () => openActivation({ cardId })));
  const hasBudgetActions = !holder.frozen && Boolean(holder.budgetCount) && !status.isStopped;
  return (
    <>
      {newCard && <NewCardBanner user={holder} activateCard={activation(newCard.id)} />}
      <View>
        <PhysicalCardFace holder={holder} card={card} status={status} isWaiting={isWaiting} />
        {status.action ? (
          <StatusAction
            action={status.action}
            activate={activation(card.id)}
            unfreeze={() => unfreeze(card.id)}
            disabled={isUnfreezing}
          />
        ) : (
          hasBudgetActions &&
          (isWaiting ? (
            // Where cards come by express, the button above says when it is time.
            !hasPremiumShipping && <Tiles ActivateCard={activation(card.id)} ViewVirtualCard={wayTo("walletScreen")} />
          ) : (
            <BudgetActions holder={holder} />
          ))
        )}
      </View>
    </>
  );
}

function useUnfreeze(): [unfreeze: (cardId: string) => void, isUnfreezing: boolean] {
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [isUnfreezing, setIsUnfreezing] = useState(false);
  const unfreeze = (cardId: string) => {
    setIsUnfreezing(true);
    freezeUnfreeze(
      { cardId, shouldFreeze: false },
      {
        onSuccess() {
          setIsUnfreezing(false);
          showToast({ text: "Card unfrozen. You can spend with it!" });
        },
        onFailure() {
          setIsUnfreezing(false);
          showCriticalAlert({
            title: "Error unfreezing card",
            message: "Could not unfreeze card at this time. Please try again later.",
          });
        },
      },
    );
  };
  return [unfreeze, isUnfreezing];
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
