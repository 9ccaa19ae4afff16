import { wayTo } from "~/app/core/navigation";

type Params = object;

/** Lets somebody make a virtual card, and shows it to them. */
export const createCard = (params?: Params) =>
  wayTo("cardCreateFlow")?.({
    screen: "cardCreateScreen",
    params: { ...params, onCardCreated: ({ id }: { id: string }) => wayTo("cardDetailsScreen")?.({ cardId: id }) },
  });
