/*
 * Lists the people who share a card's own budget, page by page. The record gives the first page
 * along with its page info, and `usePagedList` turns both into the props with which the list
 * fetches more. Until the card is there, the empty list shows what the query offers instead.
 */
import { StyleSheet, View } from "react-native";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";
import type { UserAvatarFragment } from "~/generated/api";
import { Avatar, InfiniteFlatList, ListItem } from "~/lumbrel/src";

/**
 * `$first` has a default and `$cursor` may be absent, so the first page needs only the card's id.
 */
export const ADDITIONAL_CARD_USER_QUERY = gql<"AdditionalCardUserQuery">`
  query AdditionalCardUserQuery($cardId: ID!, $cursor: String, $first: Int = 25) {
    card: node(id: $cardId) {
      id
      ... on Card {
        budget {
          id
          users(first: $first, after: $cursor) {
            edges {
              node {
                id
                ...UserAvatarFragment
              }
            }
            pageInfo {
              ...PageInfoFragment
            }
          }
        }
      }
    }
  }
  ${USER_AVATAR_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/**
 * Stands outside the component so that the list gets the same function at each render.
 */
const renderPerson = ({ item: person }: { item: UserAvatarFragment }) => (
  <ListItem.Normal avatar={<Avatar.UserAvatar user={person} />} title={person.displayName} zero />
);

/** Everybody who can pay with a card that has a budget of its own. */
export function AdditionalCardUsersSheet({ cardId }: { cardId: string }) {
  const { goBack } = useCoreNavigation();
  const result = useRecord(ADDITIONAL_CARD_USER_QUERY, "Card", { variables: { cardId } });
  const { record: card, instead } = result;
  const { edges, pageInfo } = card?.budget?.users ?? {};
  // The path must follow the query's own nesting, including the alias `card`; it names the
  // connection that grows with each page.
  const paging = usePagedList("card.budget.users", pageInfo, result);
  // Flattens an empty array in place of a null node, which drops it: `[a, null, b]` becomes `[a,
  // b]`.
  const people = (edges ?? []).flatMap(({ node }) => node ?? []);
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Additional user" modal navigationDismiss={goBack} />
      <InfiniteFlatList<UserAvatarFragment>
        {...paging}
        data={people}
        renderItem={renderPerson}
        ListEmptyComponent={card ? null : instead}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
