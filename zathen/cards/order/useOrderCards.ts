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

/** The order, which mostly gets through all the same, would else seem to be all that there was. */
const freezeInDoubt = {
  doubt: {
    title: "Is the lost card frozen?",
    message:
      "The connection was lost before our servers answered. Look at the card, and freeze it if it isn't frozen yet.",
  },
};

/** No page below the order shows other people's cards. */
const orderInDoubt = {
  doubt: {
    title: "Did that work?",
    message:
      "The connection was lost before our servers answered. Before you order again, look under People: a card that was ordered is in its holder's wallet.",
  },
};

/** Orders physical cards, and stops those that are lost. */
export function useOrderCards(onOrdered: () => void) {
  const { showCriticalAlert } = useShowAlerts();
  const tellFailure = useCardFailure();
  const [orderOne] = useRequestPhysicalCard();
  const [orderSeveral] = useRequestPhysicalCardForUsers(orderInDoubt);
  const [freezeOne] = useFreezeUnfreezeCard(freezeInDoubt);
  const [freezeSeveral] = useFreezeCardsForUsers(freezeInDoubt);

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
