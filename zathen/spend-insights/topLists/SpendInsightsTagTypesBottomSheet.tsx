/*
 * Lists the company's fields by name and hands the chosen one to onCardAdd, then closes. Two
 * queries run side by side: one follows the search and fills the list page by page, the other
 * ignores it and only decides whether a search bar is worth showing. Fields that already have a
 * card, or any field once the page is full, are shown but can't be chosen.
 */
import { useRef, useState } from "react";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { TagTypeKind } from "~/app/core/schemaEnums";
import {
  BottomSheet,
  InfiniteFlatList,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  SearchBar,
  ZeroState,
} from "~/lumbrel/src";
import { type CarouselCard, maximumOfCards } from "./cards";

export const SPEND_INSIGHTS_TAG_TYPES_QUERY = gql<"SpendInsightsTagTypesQuery">`
  query SpendInsightsTagTypesQuery($cursor: String, $first: Int = 25, $searchText: String) {
    currentUser {
      id
      company {
        id
        tagTypes(after: $cursor, first: $first, deleted: false, search: $searchText, sortColumn: NAME, sortOrder: ASC) {
          edges {
            node {
              id
              name
              kind
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

/** With so many there is something to search in. */
const manyFields = 10;

type Field = { id: string; name: string | null };
type SheetProps = {
  /** The page's, without the one that adds others. */
  cards: readonly CarouselCard[];
  onCardAdd(field: Field): void;
};

/** Offers a top list of what was chosen for one of the company's own fields. */
export function SpendInsightsTagTypesBottomSheet({ cards, onCardAdd }: SheetProps) {
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  // Kept apart from the search on purpose: if the searched result decided, a search with few hits
  // would take away the very bar it was typed into.
  const all = useQuery(SPEND_INSIGHTS_TAG_TYPES_QUERY, { variables: { searchText: "" } });
  const { data, instead, ...result } = useQuery(SPEND_INSIGHTS_TAG_TYPES_QUERY, {
    variables: { searchText },
  });
  // Undefined until there is data, in which case the hook's substitute is drawn. A search without
  // hits gives an empty list instead, and with it the empty state.
  const { edges, pageInfo } = data?.currentUser?.company?.tagTypes ?? {};
  const list = usePagedList("currentUser.company.tagTypes", pageInfo, result);
  // Counts fields of every kind on the first page, also those left out of the list below. Ten
  // fields of which three can be compared still bring the bar.
  const isSearchable = (all.data?.currentUser?.company?.tagTypes?.edges.length ?? 0) >= manyFields;
  // Only what is chosen from a list can be compared.
  const fields = edges?.flatMap(({ node }) => (node?.kind === TagTypeKind.CUSTOM_SELECTOR ? node : []));

  const close = () => sheet.current?.dismiss();
  // The card that adds others takes one of the places but isn't in cards. With 7 cards, 7 + 1
  // reaches the maximum of 8 and nothing more can be added; with 6 there is room for one.
  const isFull = cards.length + 1 >= maximumOfCards;
  const renderField = ({ item }: { item: Field }) => {
    // A card made from a field carries the field's id, so equal ids mean it was added before.
    // Disabling it keeps card ids unique, which finding, showing and removing cards rely on.
    const isSelected = cards.some(({ id }) => id === item.id);
    const add = () => {
      onCardAdd(item);
      void close();
    };
    return (
      <ListItem.Small zero title={item.name} isSelected={isSelected} disabled={isSelected || isFull} onPress={add} />
    );
  };
  return (
    <BottomSheet ref={sheet} height={isSearchable ? 480 : 300} edges={["bottom"]} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Category"
        LeftComponent={<NavigationButton.Cancel onPress={() => void close()} />}
      />
      {isSearchable && (
        <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="spend insights tags search" />
      )}
      {fields ? (
        <InfiniteFlatList
          {...list}
          data={fields}
          renderItem={renderField}
          ListEmptyComponent={ZeroState.Search}
          testID="spend insights categories list"
        />
      ) : (
        instead
      )}
    </BottomSheet>
  );
}
