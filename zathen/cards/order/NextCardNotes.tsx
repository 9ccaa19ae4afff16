/*
 * Draws one banner for each chosen person who has another card coming. A single query asks about
 * everybody at once, hasNextCard picks the holders, and the list of people passed in decides which
 * banners appear and in what order.
 */
import { StyleSheet, View } from "react-native";
import { hasNextCard, NEXT_CARD_FRAGMENT } from "~/app/core/cards";
import { nameWithin } from "~/app/core/formatting";
import { gql, useQuery } from "~/app/core/graphql";
import { ContextualBanner } from "~/lumbrel/src";

export const NEXT_CARDS_QUERY = gql<"NextCardsQuery">`
  query NextCardsQuery($userIds: [ID], $count: Int) {
    currentUser {
      id
      company {
        id
        users(userIds: $userIds, first: $count) {
          edges {
            node {
              id
              ...NextCardFragment
            }
          }
        }
      }
    }
  }
  ${NEXT_CARD_FRAGMENT}
`;

/**
 * isReader holds for the whole list: every title then says "you", so it suits a list with the
 * reader alone.
 */
type NextCardNotesProps = { people: readonly { id: string; displayName: string | null }[]; isReader: boolean };

/** Tells whoever orders cards which holders get one anyway. Letters get lost: it keeps nobody from ordering. */
export function NextCardNotes({ people, isReader }: NextCardNotesProps) {
  // The count equals the number of ids, so three people ask for a page of three and nobody is cut
  // off. With nobody chosen, no request is made.
  const { data, previousData } = useQuery(NEXT_CARDS_QUERY, {
    variables: { userIds: people.map(({ id }) => id), count: people.length },
    skip: !people.length,
  });
  // While a changed selection loads, the previous answer stands in, so that banners don't vanish
  // and come back.
  const { edges = [] } = (data ?? previousData)?.currentUser?.company?.users ?? {};
  // An empty array adds nothing in flatMap, so of three users with one card coming a single id is
  // left.
  const holders = edges.flatMap(({ node }) => (hasNextCard(node, "") ? node?.id : []));
  // Starts from the current people, so somebody just removed loses their banner even if the older
  // answer still names them.
  return people
    .filter(({ id }) => holders.includes(id))
    .map(({ id, displayName }) => (
      <View key={id} style={styles.note}>
        <ContextualBanner
          title={`A new card was already ordered for ${isReader ? "you" : nameWithin(displayName)}`}
          text="It isn't activated yet. Order another one only if it got lost."
        />
      </View>
    ));
}

const styles = StyleSheet.create({ note: { marginTop: 16, marginHorizontal: 16 } });
