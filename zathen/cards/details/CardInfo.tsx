/*
 * Puts together what stands between a card's face and its purchases: payment details, the rows of
 * a budget made for this card alone, the wallet tag and the heading of the list. It stands in the
 * list's header, both on the screen of one card and below the swiped cards. `memo` spares it a new
 * render while the card object and the user's id stay the same.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { gql } from "~/app/core/graphql";
import { ActivationStatus, CardType, DigitalWalletTokenState, TokenRequestorName } from "~/app/core/schemaEnums";
import type { CardInfoFragment } from "~/generated/api";
import { JaggedSeparator, StyledText } from "~/lumbrel/src";
import { platformVariant } from "~/platform/device";
import { SingleCardBudgetRows } from "../spendTarget/SingleCardBudgetRows";
import { SingleVendorBalanceChart } from "../spendTarget/SingleVendorBalanceChart";
import { useSingleCardBudget } from "../spendTarget/useSingleCardBudget";
import { AddedToWalletTag } from "./AddedToWalletTag";
import { PAYMENT_DETAILS_FRAGMENT, PaymentDetails } from "./PaymentDetails";

export const CARD_INFO_FRAGMENT = gql<"CardInfoFragment">`
  fragment CardInfoFragment on Card {
    id
    type
    activationStatus
    digitalWalletTokens {
      token
      tokenRequestorName
      state
    }
    user {
      id
      displayName
    }
    userAllocation {
      id
      isSingleCardBudget
    }
    ...PaymentDetailsFragment
  }
  ${PAYMENT_DETAILS_FRAGMENT}
`;

type CardInfoProps = { card: CardInfoFragment; currentUserId: string };

const { ACTIVE, REQUESTED } = DigitalWalletTokenState;

/** Whether the card pays from an iPhone, or soon will. */
const isInWallet = ({ digitalWalletTokens }: CardInfoFragment) =>
  platformVariant() === "ios" &&
  !!digitalWalletTokens?.some(
    ({ tokenRequestorName, state }) =>
      tokenRequestorName === TokenRequestorName.APPLE_PAY && (state === ACTIVE || state === REQUESTED),
  );

/** What one needs to pay with a card, above its purchases. */
export const CardInfo = memo(function CardInfo({ card, currentUserId }: CardInfoProps) {
  const own = useSingleCardBudget(card);
  // Only a physical card has to be activated first. A card whose type is null counts as usable
  // here, but `CardInfoFetcher` then keeps its number covered.
  const isUsable = card.activationStatus === ActivationStatus.ACTIVATED || card.type !== CardType.PHYSICAL;
  // The `key` on `PaymentDetails` gives every card fresh state. Without it, a number revealed on
  // one card would leave the next one revealed too, as `CardInfoFetcher` reads its starting value
  // only once.
  return (
    <View>
      {isUsable && (
        <>
          {own && <SingleVendorBalanceChart budget={own.budget} />}
          <PaymentDetails key={card.id} card={card} currentUserId={currentUserId} />
          {own && <SingleCardBudgetRows cardId={card.id} budget={own.budget} holderName={own.holder?.displayName} />}
        </>
      )}
      {isInWallet(card) && <AddedToWalletTag />}
      <JaggedSeparator />
      <StyledText.TitleSmallEmphasis accessibilityRole="header" {...{ "aria-level": 2 }} style={styles.heading}>
        Transactions
      </StyledText.TitleSmallEmphasis>
    </View>
  );
});

const styles = StyleSheet.create({ heading: { textAlign: "center", paddingVertical: 16 } });
