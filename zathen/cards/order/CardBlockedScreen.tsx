/*
 * Shows the declined purchases behind a blocked card, or behind the warning that a block is near,
 * and offers to lift the block. A single query brings the card, its holder and the declines, which
 * are reached through the holder's company and narrowed to this card. The isAlmostBlocked flag
 * sets the title, the colors, the number of declines asked for and whether the buttons can appear.
 * Once unblocking succeeds, the screen goes back.
 */
import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { FormScreen } from "~/app/core/components";
import { timeText } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { CardBlockedButtonsFragment, DeclinedTransactionCellFragment } from "~/generated/api";
import {
  CommonButton,
  FormattedCurrency,
  ItemSeparator,
  ListItem,
  LoadingIndicator,
  Text,
  useTheme,
  ValueAlignment,
} from "~/lumbrel/src";
import { useUnblock } from "../useUnblock";

/**
 * Carries what the buttons need: the id to unblock, the blocked state that decides whether they
 * show, and the name and last digits for the fraud message.
 */
const CARD_BLOCKED_BUTTONS_FRAGMENT = gql<"CardBlockedButtonsFragment">`
  fragment CardBlockedButtonsFragment on Card {
    id
    blocked
    lastFour
    user {
      id
      displayName
    }
  }
`;

const DECLINED_TRANSACTION_CELL_FRAGMENT = gql<"DeclinedTransactionCellFragment">`
  fragment DeclinedTransactionCellFragment on Transaction {
    id
    amount
    cleanedMerchantName
    merchantName
    occurredAt
  }
`;

/**
 * Transactions hang on the company, not on the card, so cardId is used twice: to find the card and
 * to filter the company's transactions. Without that filter, declines of other cards would be
 * listed here.
 */
export const CARD_BLOCKED_SCREEN_QUERY = gql<"CardBlockedScreenQuery">`
  query CardBlockedScreenQuery($cardId: ID!, $first: Int, $dateEnd: UnixTime) {
    card: node(id: $cardId) {
      id
      ... on Card {
        ...CardBlockedButtonsFragment
        user {
          id
          company {
            id
            transactions(cardId: [$cardId], dateEnd: $dateEnd, first: $first, types: [DECLINE]) {
              edges {
                node {
                  id
                  ...DeclinedTransactionCellFragment
                }
              }
            }
          }
        }
      }
    }
  }
  ${CARD_BLOCKED_BUTTONS_FRAGMENT}
  ${DECLINED_TRANSACTION_CELL_FRAGMENT}
`;

/** So many declined purchases in a row block a card. */
const declinesToBlock = 4;

type CardBlockedScreenProps = {
  cardId: string;
  /** When somebody was told, in seconds. */
  insertedAt?: number;
  /** One more decline, and it is blocked. */
  isAlmostBlocked: boolean;
};

/** Which declined purchases have blocked a physical card, or soon will, and the way out. */
export function CardBlockedScreen({ cardId, insertedAt, isAlmostBlocked }: CardBlockedScreenProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // A warning asks for 4 - 1 = 3 declines, a block for all 4. The end date keeps out purchases
  // declined after the notice, so an old notice still shows the ones it was about; without a date,
  // or with 0, no end is set.
  const { record: card, instead } = useRecord(CARD_BLOCKED_SCREEN_QUERY, "Card", {
    variables: {
      cardId,
      first: isAlmostBlocked ? declinesToBlock - 1 : declinesToBlock,
      dateEnd: insertedAt || undefined,
    },
  });
  // Any missing link on the way, such as a card without a user, gives an empty list, as does a
  // card that hasn't loaded.
  const declines = card?.user?.company?.transactions?.edges.flatMap(({ node }) => node ?? []) ?? [];
  // The notice depends on the props alone and shows before the card is there. The buttons also
  // need the loaded card to be blocked still, so an old notice about a card that has since been
  // unblocked offers nothing to press.
  return (
    <FormScreen
      header={
        <SubPageHeader title={isAlmostBlocked ? "Risk of blocked card" : "Blocked card"} navigationDismiss={goBack} />
      }
    >
      <View style={[styles.notice, { backgroundColor: isAlmostBlocked ? colors.warning : colors.danger }]}>
        <Text.BodySmall color={isAlmostBlocked ? colors.textBlack : colors.textWhite}>
          {`To prevent fraud, your physical card ${isAlmostBlocked ? "will be" : "was"} blocked after ${declinesToBlock} consecutive declines.`}
        </Text.BodySmall>
      </View>
      {!card && instead}
      {declines.map((transaction) => (
        <View key={transaction.id}>
          <ItemSeparator />
          <DeclinedTransactionCell transaction={transaction} />
        </View>
      ))}
      {card?.blocked && !isAlmostBlocked && <CardBlockedButtons card={card} onUnblocked={goBack} />}
    </FormScreen>
  );
}

/**
 * An empty cleaned name falls back to the raw merchant name just as a missing one does, and a
 * missing amount is shown as 0.
 */
function DeclinedTransactionCell({ transaction }: { transaction: DeclinedTransactionCellFragment }) {
  const { colors, fonts } = useTheme();
  const { cleanedMerchantName, merchantName, occurredAt, amount } = transaction;
  return (
    <ListItem.Normal
      title={cleanedMerchantName || merchantName}
      subtitle={timeText(occurredAt, "M/D/YYYY")}
      enforceSingleLineTitle
      value={<FormattedCurrency value={amount ?? 0} style={[fonts.amountSummary, { color: colors.danger }]} />}
      valueAlignment={ValueAlignment.Top}
    />
  );
}

type ButtonsProps = { card: CardBlockedButtonsFragment; onUnblocked(): void };

function CardBlockedButtons({ card, onUnblocked }: ButtonsProps) {
  const { unblock, isUnblocking } = useUnblock(card.id, onUnblocked);
  // Takes the place of both buttons, so that unblocking can't be started a second time while it
  // runs.
  if (isUnblocking) return <LoadingIndicator size="small" />;
  // Missing details become "--", so the message keeps its lines for whoever reads it.
  const reportFraud = () =>
    void CustomerSupport.contactSupport(
      `My card has been compromised 🚓\nName: ${card.user?.displayName ?? "--"}\nLast 4 of card: ${card.lastFour ?? "--"}\n`,
    );
  return (
    <View style={styles.buttons}>
      <CommonButton.ActionEmphasis onPress={unblock}>Unblock card</CommonButton.ActionEmphasis>
      {CustomerSupport.supportChatEnabled && (
        <CommonButton.Action onPress={reportFraud}>Report fraud</CommonButton.Action>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { margin: 16, padding: 12, borderRadius: 4 },
  buttons: { alignItems: "center", gap: 16, paddingTop: 32 },
});
