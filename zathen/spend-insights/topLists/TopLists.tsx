/*
 * Keeps the carousel of top lists: the built-in ones that the permits allow, then those added for
 * fields, and last a card that adds another. The added cards and the id of the shown one live in
 * this component's state, so they last as long as it stays mounted. Pressing a row or the last
 * card opens an overlay, which gets what it needs as props.
 */
import { useCallback, useMemo, useState } from "react";
import { StyleSheet } from "react-native";
import { Panel } from "~/app/core/components";
import { openScreen } from "~/app/core/navigation";
import { CommonButton, useThemeImages } from "~/lumbrel/src";
import { Carousel } from "~/platform/Carousel";
import type { SpendInsightsTimePeriod } from "../periods";
import type { AskedReport } from "../report/SpendReport";
import {
  ADD_CATEGORY_ID,
  builtInCards,
  type CarouselCard,
  type CarouselCardRow,
  cardOfField,
  cardPlace,
} from "./cards";
import { SpendInsightsCarouselCard } from "./SpendInsightsCarouselCard";

type TopListsProps = {
  asked: AskedReport;
  selectedTimePeriod: SpendInsightsTimePeriod;
  permits: Parameters<typeof builtInCards>[0];
};

const addCategory = { id: ADD_CATEGORY_ID } as const;

/** On what the most was spent, card by card. Somebody can add one for each of the company's own fields. */
export function TopLists({ asked, selectedTimePeriod, permits }: TopListsProps) {
  const [added, setAdded] = useState<readonly CarouselCard[]>([]);
  const cards = useMemo(() => [...builtInCards(permits), ...added], [permits, added]);
  // There is always a first card, since the one for merchants depends on no permit.
  const [shownId, setShownId] = useState(cards[0]!.id);

  const add = (field: { id: string; name: string | null }) => {
    // Builds on the latest state, so this works even when called from a sheet that was opened
    // several renders ago.
    setAdded((known) => [...known, cardOfField(field)]);
    setShownId(field.id);
  };
  const remove = (id: string) => {
    // The place is looked up in the list as it was before the removal. From [MERCHANT, a, b],
    // removing a shows b, and removing b, which has none after it, shows a. A neighbour always
    // exists, because the merchants card can't be deleted.
    const place = cards.findIndex((card) => card.id === id);
    setAdded((known) => known.filter((card) => card.id !== id));
    setShownId((cards[place + 1] ?? cards[place - 1])!.id);
  };
  const open = (card: CarouselCard, row: CarouselCardRow) =>
    openScreen("SpendInsightsCarouselCardBottomSheet", {
      card,
      row,
      asked,
      selectedTimePeriod,
      cardsToDisplay: cards.filter((other) => other !== card),
    });
  // The functions used inside are made anew on each render, so the dependencies are the values
  // they read: open needs all three, and remove needs cards. Leaving one out would let a row open
  // with old dates or an old set of lists.
  const renderCard = useCallback(
    (card: CarouselCard | typeof addCategory) =>
      card.id === ADD_CATEGORY_ID || !("title" in card) ? (
        <AddCategory onPress={() => openScreen("SpendInsightsTagTypesBottomSheet", { cards, onCardAdd: add })} />
      ) : (
        <SpendInsightsCarouselCard card={card} asked={asked} onCardDelete={remove} onRowPress={open} />
      ),
    [asked, selectedTimePeriod, cards],
  );
  return <Carousel data={[...cards, addCategory]} shownId={shownId} onShow={setShownId} renderItem={renderCard} />;
}

function AddCategory({ onPress }: { onPress(): void }) {
  const { spendInsights } = useThemeImages();
  return (
    <Panel style={styles.card}>
      <CommonButton.ActionEmphasis accessibilityLabel="Add category" onPress={onPress}>
        + Add
      </CommonButton.ActionEmphasis>
      {spendInsights?.addCategory}
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { ...cardPlace, alignItems: "center", justifyContent: "center" },
});
