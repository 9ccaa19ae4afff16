import { useShowAlerts } from "~/app/core/alerts";
import { useFreezeUnfreezeCard, useRequestPhysicalCard } from "~/app/core/cards";
import type { RequestError } from "~/app/core/graphql";
import type { PhysicalCardParams } from "~/generated/api";
import { useCardFailure } from "../useCardFailure";
import { useFreezeCardsForUsers, useRequestPhysicalCardForUsers } from "./cardOrderMutations";

type CardOrder = {
  cardParams: PhysicalCardParams;
  /** Who gets a card. Somebody's own order names nobody else. */
  userIds: string[];
  isForOthers: boolean;
  /** The cards that they have are stopped. */
  isLost: boolean;
  /** The one that somebody has who orders for themselves. */
  oldCardId?: string;
  waiveFee: boolean;
};

/** Orders physical cards, and stops those that are lost. */
export function useOrderCards(onOrdered: () => void) {
  const { showCriticalAlert } = useShowAlerts();
  const tellFailure = useCardFailure();
  const [orderOne] = useRequestPhysicalCard();
  const [orderSeveral] = useRequestPhysicalCardForUsers();
  const [freezeOne] = useFreezeUnfreezeCard();
  const [freezeSeveral] = useFreezeCardsForUsers();

  const freezing = {
    onSuccess() {},
    onFailure: () =>
      showCriticalAlert({
        title: "Error freezing card",
        message: "Could not freeze card at this time. Please try again later.",
      }),
  };
  const callbacks = {
    onSuccess: onOrdered,
    onFailure(error: RequestError) {
      const message = "Card(s) could not be ordered at this time. Please try again.";
      tellFailure(error, { title: "There was an error", message });
    },
  };
  return ({ userIds, isForOthers, oldCardId, isLost, ...order }: CardOrder) => {
    if (isForOthers) {
      if (isLost) freezeSeveral({ userIds }, freezing);
      orderSeveral({ ...order, userIds }, callbacks);
    } else {
      if (isLost && oldCardId) freezeOne({ cardId: oldCardId, shouldFreeze: true }, freezing);
      orderOne({ ...order, userId: userIds[0] }, callbacks);
    }
  };
}
