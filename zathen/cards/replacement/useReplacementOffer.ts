import { CardReorderType } from "~/app/core/appEnums";
import { REPLACED_CARD_FRAGMENT, useCardReplacement } from "~/app/core/cards";
import { gql, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { SheetAction } from "~/lumbrel/src/vessra/modals/ActionList";

export const REPLACE_CARD_QUERY = gql<"ReplaceCardQuery">`
  query ReplaceCardQuery($cardId: ID!) {
    currentUser {
      id
    }
    card: node(id: $cardId) {
      id
      ... on Card {
        lastFour
        frozenReason
        type
      }
      ...ReplacedCardFragment
    }
  }
  ${REPLACED_CARD_FRAGMENT}
`;

const onItsWay = {
  title: "Your new card is ordered",
  text: "We have canceled your card. There is no need to order another one: activate the new one as soon as you have it.",
};

type Options = {
  /** The purchase that somebody has reported, if the card was stopped for its sake. */
  transactionId?: string;
  /** What the buttons say. */
  labels: { send: string; changeAddress: string; copy: string };
  close(): Promise<unknown>;
  /** Runs once that is done. Without it, a new card is ordered to another address. */
  changeAddress?(): void;
  /** A virtual card that isn't replaced is deleted. */
  deletesUnwanted?: boolean;
};

/** What the sheet and the dialog have in common that offer another card in place of one lost to fraud. */
export function useReplacementOffer(cardId: string, options: Options) {
  const { transactionId, labels, close, deletesUnwanted } = options;
  const { record: card, instead, data } = useRecord(REPLACE_CARD_QUERY, "Card", { variables: { cardId } });
  const replacement = useCardReplacement(card, { close, transactionId });
  const { isPhysical, hasNext, replace, discard, address } = replacement;

  async function changeAddress() {
    await close();
    if (options.changeAddress) return options.changeAddress();
    const isOwn = card?.user?.id === data?.currentUser?.id;
    const recipient = isOwn ? {} : { type: CardReorderType.MANAGER, preselectedPersonId: card?.user?.id };
    openScreen("cardOrderScreen", { isFraud: true, ...recipient });
  }
  async function dismiss() {
    await close();
    if (deletesUnwanted || hasNext) discard();
  }
  const actions: (SheetAction | undefined)[] = [
    replace && { label: isPhysical ? labels.send : labels.copy, onPress: replace },
    isPhysical && !hasNext
      ? { label: labels.changeAddress, isNeutral: true, onPress: () => void changeAddress() }
      : { label: "Dismiss", isNeutral: true, onPress: () => void dismiss() },
  ];
  return {
    ...replacement,
    /** What there is to say where nothing is offered. */
    news: hasNext ? onItsWay : undefined,
    card,
    /** As in "We have canceled your ...". */
    virtualCard: card?.name ? `${card.name} virtual card` : "virtual card",
    lastFour: card?.lastFour ?? "",
    budgetName: card?.userAllocation?.budget?.name,
    /** Where a new card is sent, as it stands on the letter. */
    addressText: [
      address?.street1,
      address?.street2,
      address && `${address.city ?? ""}, ${address.state ?? ""} ${address.zipCode ?? ""}`,
    ]
      .filter(Boolean)
      .join("\n"),
    actions: actions.filter((action) => !!action),
    /** As long as the card isn't known. */
    instead: card ? undefined : instead,
  };
}
