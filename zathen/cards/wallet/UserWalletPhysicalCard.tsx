/*
 * Picks one physical card of a user and renders its payment details, or an empty state when the
 * user has none. The viewer's own id comes with the same query; it chooses the wording of the
 * empty state and goes along to the payment details. The page returns to its top once it is out of
 * sight.
 */
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { isDefined } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { ActivationStatus } from "~/app/core/schemaEnums";
import { useScreenIsFocused } from "~/app/core/screenHooks";
import { useThemeImages, ZeroState } from "~/lumbrel/src";
import { PAYMENT_DETAILS_FRAGMENT, PaymentDetails } from "../details/PaymentDetails";

export const USER_WALLET_PHYSICAL_CARD_QUERY = gql<"UserWalletPhysicalCardQuery">`
  query UserWalletPhysicalCardQuery($userId: ID!) {
    currentUser {
      id
    }
    user: node(id: $userId) {
      id
      ... on User {
        allCards(first: 10, types: [PHYSICAL]) {
          edges {
            node {
              id
              activationStatus
              ...PaymentDetailsFragment
            }
          }
        }
      }
    }
  }
  ${PAYMENT_DETAILS_FRAGMENT}
`;

type UserWalletPhysicalCardProps = {
  userId: string;
  /** Whether the tab that holds it is shown. */
  isOpen: boolean;
};

/** What somebody's physical card is paid with: the one in use, else one that is still to be activated. */
export function UserWalletPhysicalCard({ userId, isOpen }: UserWalletPhysicalCardProps) {
  const { record: user, data, instead } = useRecord(USER_WALLET_PHYSICAL_CARD_QUERY, "User", { variables: { userId } });
  const page = useRef<ScrollView>(null);
  const isSeen = useScreenIsFocused() && isOpen;
  useEffect(() => {
    // The ref is empty while no card is rendered, hence the optional call.
    if (!isSeen) page.current?.scrollTo({ y: 0, animated: false });
  }, [isSeen]);

  // The hooks stand above this early return, since React needs them called in the same order at
  // each render.
  if (!user) return instead;
  const currentUserId = data?.currentUser?.id ?? "";
  const cards = (user.allCards?.edges ?? []).map(({ node }) => node).filter(isDefined);
  // An activated card wins over an earlier one that isn't: of a new, an activated and another
  // activated card, the second is chosen. With none activated the first in the server's order is
  // taken, and an empty list gives undefined.
  const card = cards.find(({ activationStatus }) => activationStatus === ActivationStatus.ACTIVATED) ?? cards[0];
  if (!card) return <UserWalletNoPhysicalCardEmptyState isCurrentUser={userId === currentUserId} />;
  // The key gives another card a fresh PaymentDetails, so no state held for the former card
  // carries over to it.
  return (
    <ScrollView ref={page} style={styles.fill}>
      <PaymentDetails key={card.id} card={card} currentUserId={currentUserId} />
    </ScrollView>
  );
}

/** For whoever was given none, or looks at such a colleague. */
export function UserWalletNoPhysicalCardEmptyState({ isCurrentUser }: { isCurrentUser: boolean }) {
  const image = useThemeImages().wallet?.userWalletNoPhysicalCard;
  const site = customText.alternativeCompanyWebsite;
  const place = site && ` in ${site}`;
  return (
    <View style={styles.nothing}>
      <ZeroState.Custom
        image={image}
        title="No Card Found"
        subText={
          isCurrentUser
            ? `It looks like you weren't issued a card${place}. Don't worry, you will still be able to submit reimbursements.`
            : `It looks like this user wasn't issued a card${place}. Don't worry, they'll still be able to submit reimbursements.`
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, nothing: { paddingTop: 90 } });
