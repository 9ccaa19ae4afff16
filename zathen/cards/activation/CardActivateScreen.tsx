/*
 * Activates a physical card by its last four digits. The given card leads to its owner and their
 * physical cards, the typed digits are compared with the card in use, and then they go to the
 * mutation with the owner's id. Success is reported to the caller and closes the screen. After a
 * failure it stays open and keeps the digits, so they can be corrected.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { TrackCardEvents } from "~/app/core/analytics";
import { FormScreen } from "~/app/core/components";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ActivationStatus } from "~/app/core/schemaEnums";
import { useShippingMethods } from "~/app/core/shipping";
import { CharInput, FooterButton, FooterButtonType, NavigationButton, SentenceButton, StyledText } from "~/lumbrel/src";

export const ACTIVATE_CARD_QUERY = gql<"ActivateCardQuery">`
  query ActivateCardQuery($id: ID!) {
    node(id: $id) {
      id
      ... on Card {
        user {
          id
          physicalCards: allCards(first: 10, types: [PHYSICAL]) {
            edges {
              node {
                id
                activationStatus
                lastFour
              }
            }
          }
        }
      }
    }
  }
`;

/**
 * Apollo merges the returned status into the cached card with the same id, so a screen that reads
 * this card from the cache shows it as activated.
 */
export const ACTIVATE_CARD_MUTATION = gql<"ActivateCardMutation">`
  mutation ActivateCardMutation($input: ActivateCardByUserIdInput!) {
    activateCardByUserId(input: $input) {
      card {
        id
        activationStatus
        lastFour
      }
    }
  }
`;

type CardActivateScreenProps = {
  /** Any card of whoever activates one: their digits tell which. */
  cardId: string;
  /**
   * Gets the id of the card that was activated, which may be another than cardId.
   */
  onSuccess?(activatedId: string): void;
};

/**
 * Sets both the length of the input and the number of characters from which the button is enabled.
 */
const digits = 4;

/** Lets somebody use the card that has come by mail, once they have typed what is printed on it. */
export function CardActivateScreen({ cardId, onSuccess }: CardActivateScreenProps) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { isVisa } = useShippingMethods();
  const { record: card, instead } = useRecord(ACTIVATE_CARD_QUERY, "Card", { variables: { id: cardId } });
  const [activate, { loading }] = useMutation(ACTIVATE_CARD_MUTATION);
  const [lastFour, setLastFour] = useState("");

  const owner = card?.user;
  // Undefined if no card is active yet; then there is no note about a card being replaced, and no
  // digits are turned down before they are sent.
  const inUse = owner?.physicalCards?.edges.find(
    ({ node }) => node?.activationStatus === ActivationStatus.ACTIVATED,
  )?.node;

  function submit() {
    // If the active card ends in 1234, typing 1234 stops here without a request.
    if (lastFour === inUse?.lastFour) {
      showToast({ text: "This card is already active. Please try another card.", type: ToastType.ERROR });
      return;
    }
    // Counted only after the check above, so retyping the active card's digits isn't recorded as a
    // started activation.
    TrackCardEvents.ActivateStarted();
    // The fallback for the id satisfies the types only: the form with its button isn't rendered
    // without an owner.
    activate(
      { userId: owner?.id ?? "", lastFour },
      {
        onSuccess(result) {
          const activated = result.data?.activateCardByUserId?.card;
          // A request can succeed and still bring no card. That is taken as wrong digits, and
          // neither the caller nor the analytics hear of a success.
          if (!activated) {
            showCriticalAlert({
              title: "Error activating card",
              message: "Looks like the last 4 digits were incorrect. Please try again.",
            });
            return;
          }
          // The caller learns the id before goBack closes this screen.
          onSuccess?.(activated.id);
          TrackCardEvents.ActivateCompleted();
          showToast({ text: "Card activated successfully." });
          // Neither call to customer support is awaited, so the screen closes without waiting for
          // them.
          void CustomerSupport.logEvent("Activated physical card");
          void CustomerSupport.updateUser({ meta: { card_activation_status: ActivationStatus.ACTIVATED } });
          goBack();
        },
        onFailure({ said }) {
          TrackCardEvents.ActivateFailed();
          // The message that came with the failure is preferred; the text about the network is for
          // failures without one.
          showCriticalAlert({
            title: "Error activating card",
            message: said ?? "We experienced a network error. Please try again later.",
          });
        },
      },
    );
  }

  const header = <SubPageHeader title="Activate card" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />;
  // Covers loading, a failed query and a card without a user. The header stays, so the screen can
  // be left in each case.
  if (!owner) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  return (
    <FormScreen
      header={header}
      footer={
        <>
          <SentenceButton.Action onPress={() => openScreen("cardBackExampleDialog", { isVisa })}>
            Where can I find this?
          </SentenceButton.Action>
          <FooterButton
            label="Activate"
            type={FooterButtonType.ACTION}
            disabled={loading || lastFour.length < digits}
            onPress={submit}
          />
        </>
      }
    >
      <View style={styles.content}>
        <StyledText.BodyMedium>Enter the last 4 digits on the back of your physical card.</StyledText.BodyMedium>
        {inUse && (
          <StyledText.CaptionLarge>
            Note: activating a new physical card will deactivate your existing physical card ending in {inUse.lastFour}.
          </StyledText.CaptionLarge>
        )}
        <CharInput length={digits} chars={lastFour} onChangedChars={setLastFour} />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 24 } });
