import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery, useRefetchOnReturn } from "~/app/core/graphql";
import { useFeatureFlags, useScrollToTopScrollView } from "~/app/core/hooks";
import { openScreen } from "~/app/core/navigation";
import { isDefined } from "~/app/core/services";
import type { CardCellFragment } from "~/generated/api";
import { LoadingIndicator, SearchBar, ZeroState } from "~/lumbrel/src";
import { useCoveredHeight } from "~/lumbrel/src/interaction/useKeyboard";
import { PageFailed } from "~/lumbrel/src/lists/PagedList";
import { CardStack } from "~/platform/list/CardStack";
import { createCard } from "../form/openCardForm";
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

const showsSingleCardBudgets = "rollout-cards-create-opex-card-mobile";

const openCard = (cardId: string) => openScreen("cardDetailsScreen", { cardId });
const openActions = (cardId: string) => openScreen("virtualCardButtonBottomSheet", { cardId });
const renderCard = (card: CardCellFragment) => <CardCell card={card} onPress={openCard} onLongPress={openActions} />;

/** Somebody's virtual cards, stacked as in a wallet, and the way to a new one. */
export function VirtualCardsList() {
  const [searchText, setSearchText] = useState("");
  const { data, loading, ErrorComponent, ...result } = useQuery(VIRTUAL_CARDS_LIST_QUERY, {
    fetchPolicy: "cache-and-network",
    variables: { searchText },
  });
  const { permittedActions, virtualCards } = data?.currentUser ?? {};
  const paging = usePagedList("currentUser.virtualCards", virtualCards?.pageInfo, result);
  useRefetchOnReturn(result.reload);
  const { flags } = useFeatureFlags({ [showsSingleCardBudgets]: false });
  const showsAll = flags[showsSingleCardBudgets];
  const cards = useMemo(
    () =>
      (virtualCards?.edges ?? [])
        .map(({ node }) => node)
        .filter(isDefined)
        .filter(({ userAllocation }) => showsAll || !userAllocation?.isSingleCardBudget),
    [virtualCards, showsAll],
  );

  const canCreateCard = permittedActions?.createVendorCard || permittedActions?.cardCreate;
  const hasAddCell = canCreateCard && !searchText;
  const stack = useScrollToTopScrollView();

  let content = (
    <CardStack
      {...paging}
      key={searchText}
      ref={stack}
      testID="list"
      data={cards}
      renderCard={renderCard}
      step={cardStep}
      lastCard={hasAddCell ? <AddVirtualCardCell onPress={createCard} /> : undefined}
      lastHeight={hasAddCell ? addCellHeight : cardStep}
      PageFailedComponent={PageFailed}
    />
  );
  if (!virtualCards) content = ErrorComponent ? <ErrorComponent /> : <LoadingIndicator size="large" />;
  else if (searchText && cards.length === 0 && !loading) content = <ZeroState.Search />;
  return (
    <View style={[styles.fill, { marginBottom: useCoveredHeight() }]}>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="virtual cards" />
      {content}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
