import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { AddressField } from "~/app/core/addresses";
import { gql } from "~/app/core/graphql";
import { usePermittedActions } from "~/app/core/permissions";
import { ActivationStatus, CardType, DigitalWalletTokenState, TokenRequestorName } from "~/app/core/schemaEnums";
import { useCopy } from "~/app/core/screenHooks";
import type { CardInfoFragment } from "~/generated/api";
import { JaggedSeparator, ListItemBlock, StyledText } from "~/lumbrel/src";
import { platformVariant } from "~/platform/device";
import { SingleCardBudgetRows } from "../spendTarget/SingleCardBudgetRows";
import { SingleVendorBalanceChart } from "../spendTarget/SingleVendorBalanceChart";
import { useSingleCardBudget } from "../spendTarget/useSingleCardBudget";
import { AddedToWalletTag } from "./AddedToWalletTag";
import { CARD_INFO_FETCHER_FRAGMENT, CardInfoFetcher } from "./CardInfoFetcher";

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
      address {
        id
        city
        state
        street1
        street2
        zipCode
      }
    }
    userAllocation {
      id
      isSingleCardBudget
    }
    ...CardInfoFetcherFragment
  }
  ${CARD_INFO_FETCHER_FRAGMENT}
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
  const copy = useCopy();
  const { permittedActions } = usePermittedActions();
  const own = useSingleCardBudget(card);
  const { user } = card;
  const isUsable = card.activationStatus === ActivationStatus.ACTIVATED || card.type !== CardType.PHYSICAL;
  return (
    <View>
      {isUsable && (
        <>
          {own && <SingleVendorBalanceChart budget={own.budget} />}
          <CardInfoFetcher key={card.id} card={card} currentUserId={currentUserId} />
          <ListItemBlock.Card
            label="Card holder"
            value={user?.displayName ?? ""}
            hideNavArrow
            hideSeparator
            onPress={() => copy("Card holder", user?.displayName)}
          />
          {permittedActions?.cardManageVirtual && user?.address && (
            <AddressField label="Billing address" {...user.address} zipCodeOnSeperateLine hideSeparator />
          )}
          {own && <SingleCardBudgetRows cardId={card.id} budget={own.budget} holderName={own.holder?.displayName} />}
        </>
      )}
      {isInWallet(card) && <AddedToWalletTag />}
      <JaggedSeparator />
      <StyledText.TitleSmallEmphasis accessibilityRole="header" style={styles.heading}>
        Transactions
      </StyledText.TitleSmallEmphasis>
    </View>
  );
});

const styles = StyleSheet.create({ heading: { textAlign: "center", paddingVertical: 16 } });
