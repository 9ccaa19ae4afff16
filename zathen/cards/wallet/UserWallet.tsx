/*
 * Lists the cards of one user, with search, paging and a way to create a card for them. The search
 * text is a query variable, so the matching happens on the server; the edges that come back are
 * sorted here and go to the list along with the paging props. The number of cards at hand decides
 * where the create button sits: in the search bar, in the footer or in the empty state. Leaving
 * the tab or the screen scrolls the list back to its top.
 */
import { orderBy } from "es-toolkit";
import { useEffect, useMemo, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CARD_STATUS_TAG_FRAGMENT } from "~/app/core/cards";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { CardType } from "~/app/core/schemaEnums";
import { useScreenIsFocused } from "~/app/core/screenHooks";
import type { UserWalletQuery } from "~/generated/api";
import {
  CommonButton,
  InfiniteFlatList,
  ItemSeparator,
  SearchBar,
  SentenceButton,
  useTheme,
  ZeroState,
} from "~/lumbrel/src";
import type { ListHandle } from "~/platform/list/List";
import { createCard } from "../form/openCardForm";
import { CARD_CELL_FRAGMENT, CardCell } from "./CardCell";
import { UserPhysicalCardCell } from "./UserPhysicalCardCell";

export const USER_WALLET_QUERY = gql<"UserWalletQuery">`
  query UserWalletQuery($userId: ID!, $first: Int = 20, $cursor: String, $searchText: String) {
    user: node(id: $userId) {
      id
      ... on User {
        ...PersonFragment
        allCards(first: $first, after: $cursor, search: $searchText) {
          edges {
            node {
              id
              type
              ...CardCellFragment
              ...CardStatusTagFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
  ${CARD_CELL_FRAGMENT}
  ${CARD_STATUS_TAG_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

type User = Extract<UserWalletQuery["user"], { __typename: "User" }>;
type Card = NonNullable<NonNullable<User["allCards"]>["edges"][number]["node"]>;

const openCard = (cardId: string) => openScreen("cardDetailsScreen", { cardId });

/**
 * Kept outside the component so that the list gets the same function at each render.
 */
const renderCard = ({ item: card }: { item: Card }) =>
  card.type === CardType.PHYSICAL ? (
    <UserPhysicalCardCell card={card} onPress={openCard} />
  ) : (
    <CardCell card={card} onPress={openCard} />
  );

/** Longer lists can be searched. */
const fewCards = 3;

type UserWalletProps = {
  userId: string;
  /** Whether the tab that holds the wallet is shown. */
  isOpen: boolean;
};

/** All cards that a colleague has, the physical ones first. */
export function UserWallet({ userId, isOpen }: UserWalletProps) {
  const { colors } = useTheme();
  const [searchText, setSearchText] = useState("");
  const result = useRecord(USER_WALLET_QUERY, "User", {
    variables: { userId, searchText },
  });
  const { record: user, instead } = result;
  const { edges, pageInfo } = user?.allCards ?? {};
  const cards = useMemo(() => {
    const found = (edges ?? []).map(({ node }) => node).filter(isDefined);
    // False sorts before true, so the first key puts physical cards in front and the second puts
    // nameless cards behind named ones. A physical "Zoo", a virtual "apple" and a virtual card
    // without a name come out in that order. Lowercasing keeps "Banana" from landing before
    // "apple".
    return orderBy(
      found,
      [({ type }) => type !== CardType.PHYSICAL, ({ name }) => !name, ({ name }) => name?.toLowerCase() ?? ""],
      ["asc", "asc", "asc"],
    );
  }, [edges]);
  // The path is made of the query's alias and field, so renaming either there means changing it
  // here.
  const paging = usePagedList("user.allCards", pageInfo, result);

  const list = useRef<ListHandle>(null);
  const isSeen = useScreenIsFocused() && isOpen;
  useEffect(() => {
    // Scrolls on the way out and not on the way in, so the jump isn't seen when the wallet is
    // opened again.
    if (!isSeen) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isSeen]);

  const addCard = () => createCard({ originalCardHolder: user });
  // Four cards bring the search bar, three don't. The second condition keeps the bar, and the text
  // typed in it, while a search narrows the list to three or fewer.
  const isLong = cards.length > fewCards || searchText !== "";
  // Starts as what useRecord offers in place of a record. Once there is a user, an empty list
  // means either a search without a match or a wallet without cards, and the latter gets a create
  // button.
  let nothing = instead;
  if (user && searchText) nothing = <ZeroState.Search />;
  else if (user) {
    nothing = (
      <View style={styles.nothing}>
        <ZeroState.VirtualCards />
        <CommonButton.ActionEmphasis onPress={addCard}>Create new card</CommonButton.ActionEmphasis>
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      {isLong && (
        <SearchBar
          searchText={searchText}
          onChangeSearchText={setSearchText}
          RightComponentSearchBar={<CommonButton.Action onPress={addCard}>+ Card</CommonButton.Action>}
          testID="wallet"
        />
      )}
      <InfiniteFlatList<Card>
        {...paging}
        ref={list}
        data={cards}
        renderItem={renderCard}
        ItemSeparatorComponent={null}
        contentContainerStyle={styles.cards}
        ListEmptyComponent={nothing}
        ListFooterComponent={
          cards.length > 0 ? (
            <View style={[styles.pocket, { backgroundColor: colors.background }]}>
              <ItemSeparator />
              {!isLong && <SentenceButton.Action onPress={addCard}>+ Add another card</SentenceButton.Action>}
            </View>
          ) : null
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cards: { flexGrow: 1, paddingTop: 24 },
  nothing: { alignItems: "center", gap: 16 },
  pocket: { minHeight: 24 }, // the last card's lower edge lies in it
});
