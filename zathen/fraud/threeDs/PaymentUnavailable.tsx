/*
 * Fills the place of a payment with an apology, the advice to try again from the alerts list, and
 * a link to customer support. The caller chooses just the noun in the first sentence.
 * `useThreeDsPayment` takes the element as its excuse and hands it to the lookups of the alert and
 * the card.
 */
import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { Text, useTheme, ZeroState } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

/** In place of a payment that can't be shown: there is none, or it is somebody else's. */
export function PaymentUnavailable({ what }: { what: "the payment information" | "this transaction" }) {
  const { colors } = useTheme();
  // Just the colour depends on the chat. Without it the link has no colour of its own, but it
  // stays underlined and a press still calls `contactSupport`.
  const color = CustomerSupport.supportChatEnabled ? colors.action : undefined;
  return (
    <ZeroState.Custom
      image={<Picture name="zero_error" />}
      title="Oops, something went wrong"
      subText={
        <View style={styles.text}>
          <Text.BrandParagraph style={styles.centred}>
            {`We were unable to retrieve ${what} at this time. Please go back to the alerts list and try again.`}
          </Text.BrandParagraph>
          <Text.BrandParagraph style={styles.centred}>
            {"If it continues to happen, "}
            <Text.BrandParagraph
              color={color}
              style={styles.link}
              onPress={() => void CustomerSupport.contactSupport()}
            >
              reach out to us
            </Text.BrandParagraph>
            .
          </Text.BrandParagraph>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  text: { gap: 16, paddingHorizontal: 24 },
  centred: { textAlign: "center" },
  link: { textDecorationLine: "underline" },
});
