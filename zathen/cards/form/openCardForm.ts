import { openScreen } from "~/app/core/navigation";
import type { CardFormProps } from "./CardForm";

/** Lets somebody make a virtual card, and shows it to them. */
export const createCard = (params?: CardFormProps) =>
  openScreen("cardCreateFlow", {
    screen: "cardCreateScreen",
    params: {
      ...params,
      onCardCreated: ({ id: cardId }) => openScreen("cardDetailsScreen", { cardId }),
    },
  });
