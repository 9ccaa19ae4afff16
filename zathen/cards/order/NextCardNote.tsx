/*
 * Draws a banner when the person a card is being ordered for has another one coming. It loads that
 * person by id and leaves the decision to hasNextCard.
 */
import { StyleSheet, View } from "react-native";
import { hasNextCard, NEXT_CARD_FRAGMENT } from "~/app/core/cards";
import { nameWithin } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { ContextualBanner } from "~/lumbrel/src";

export const NEXT_CARD_QUERY = gql<"NextCardQuery">`
  query NextCardQuery($userId: ID!) {
    user: node(id: $userId) {
      id
      ...NextCardFragment
    }
  }
  ${NEXT_CARD_FRAGMENT}
`;

/**
 * isReader says that the person is the one reading, which turns the name in the title into "you".
 */
type NextCardNoteProps = { person: { id: string; displayName: string | null }; isReader: boolean };

/** Tells whoever orders a card that its holder gets one anyway. Letters get lost: it keeps nobody from ordering. */
export function NextCardNote({ person, isReader }: NextCardNoteProps) {
  const { record } = useRecord(NEXT_CARD_QUERY, "User", { variables: { userId: person.id } });
  // The note is extra information, so there is no loading or error state: without a card on its
  // way, nothing is drawn.
  if (!hasNextCard(record, "")) return null;
  return (
    <View style={styles.note}>
      <ContextualBanner
        title={`A new card was already ordered for ${isReader ? "you" : nameWithin(person.displayName)}`}
        text="It isn't activated yet. Order another one only if it got lost."
      />
    </View>
  );
}

const styles = StyleSheet.create({ note: { marginTop: 16, marginHorizontal: 16 } });
