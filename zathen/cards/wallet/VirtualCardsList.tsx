/*
 * Shows the signed-in user's virtual cards as a stack with a search bar above it. Typing changes
 * the query's variable; the loaded edges pass through useVisibleCards before they reach the stack,
 * and usePagedList supplies the paging props. A tap opens the card, a long press opens the sheet
 * of actions. The cell for a new card closes the stack when the user may create one and isn't
 * searching.
 */
import { useCallback, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { useScrollToTopScrollView } from "~/app/core/screenHooks";
import type { CardCellFragment } from "~/generated/api";
import { SearchBar, ZeroState } from "~/lumbrel/src";
import { useCoveredHeight } from "~/lumbrel/src/interaction/useKeyboard";
import { PageFailed } from "~/lumbrel/src/lists/PagedList";
import { CardStack } from "~/platform/list/CardStack";
import { createCard } from "../form/openCardForm";
import { useVisibleCards } from "../useVisibleCards";
import { AddVirtualCardCell, addCellHeight } from "./AddVirtualCardCell";
import { cardStep } from "./BlankCardCell";
import { CARD_CELL_FRAGMENT, CardCell } from "./CardCell";

export const VIRTUAL_CARDS_LIST_QUERY = gql<"VirtualCardsListQuery">`
  query VirtualCardsListQuery($first: Int = 30, $cursor: String, $searchText: String) {
    currentUser {
      id
      permittedActions {
        createVendorCard
        cardCreate
      }
      virtualCards: allCards(first: $first, after: $cursor, materialTypes: [VIRTUAL], search: $searchText) {
        edges {
          node {
            id
            ...CardCellFragment
          }
        }
        pageInfo {
          ...PageInfoFragment
        }
      }
    }
  }
  ${CARD_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

const openActions = (cardId: string) => openScreen("virtualCardButtonBottomSheet", { cardId });
const backToWallet = () => openScreen("walletScreen");

/** Somebody's virtual cards, stacked as in a wallet, and the way to a new one. */
export function VirtualCardsList() {
  const [searchText, setSearchText] = useState("");
  const { data, instead, ...result } = useQuery(VIRTUAL_CARDS_LIST_QUERY, { variables: { searchText } });
  const { permittedActions, virtualCards } = data?.currentUser ?? {};
  const paging = usePagedList("currentUser.virtualCards", virtualCards?.pageInfo, result);
  const cards = useVisibleCards(virtualCards?.edges);

  /** Out of the whole wallet a card opens among the others. */
  const openCard = (cardId: string) => {
    // Counted among the loaded edges and not among the visible cards, so a card that
    // useVisibleCards leaves out still takes up a position.
    const index = virtualCards?.edges.findIndex(({ node }) => node?.id === cardId) ?? 0;
    // While searching, a card opens alone, since its position among the matches isn't its position
    // in the whole wallet.
    if (searchText) openScreen("cardDetailsScreen", { cardId, onChangeCardHolder: backToWallet });
    else openScreen("multiCardDetailsScreen", { cardId, index, onChangeCardHolder: backToWallet });
  };
  // The empty dependency list gives renderCard one lasting identity, so it has to reach openCard
  // through this ref. Calling openCard directly would keep the closure of the first render, with
  // the edges and the search text of that time.
  const latestOpenCard = useRef(openCard);
  latestOpenCard.current = openCard;
  const renderCard = useCallback(
    (card: CardCellFragment) => (
      <CardCell card={card} onPress={(cardId) => latestOpenCard.current(cardId)} onLongPress={openActions} />
    ),
    [],
  );

  const canCreateCard = permittedActions?.createVendorCard || permittedActions?.cardCreate;
  const hasAddCell = canCreateCard && !searchText;
  const stack = useScrollToTopScrollView();

  // The key remounts the stack when the search text changes, so other results don't inherit the
  // former scroll position.
  let content = (
    <CardStack
      {...paging}
      key={searchText}
      ref={stack}
      testID="list"
      data={cards}
      renderCard={renderCard}
      step={cardStep}
      lastCard={hasAddCell ? <AddVirtualCardCell onPress={() => createCard()} /> : undefined}
      lastHeight={hasAddCell ? addCellHeight : cardStep}
      PageFailedComponent={PageFailed}
    />
  );
  if (!virtualCards) content = instead;
  else if (searchText && cards.length === 0) content = <ZeroState.Search />;
  // The hook is called inside the JSX, which holds as long as no return is put above it.
  return (
    <View style={[styles.fill, { marginBottom: useCoveredHeight() }]}>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="virtual cards" />
      {content}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
