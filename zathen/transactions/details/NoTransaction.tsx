/*
 * Fills the screen with an apology, advice to try again and a link to support. Callers can name
 * something other than a transaction and bring their own picture; otherwise the picture is the
 * theme's.
 */
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { Text, useTheme, useThemeImages, ZeroState } from "~/lumbrel/src";

type NoTransactionProps = {
  /**
   * Lands in the middle of a sentence, so it needs its own article or pronoun and a small first
   * letter.
   */
  what?: string;
  image?: ComponentProps<typeof ZeroState.Custom>["image"];
};

/** It couldn't be loaded, is gone, or isn't for this person to see. */
export function NoTransaction({ what = "this transaction", image }: NoTransactionProps) {
  const { colors } = useTheme();
  // A theme may come without pictures for transactions, and then the image is undefined unless the
  // caller passed one.
  const { transactionDetailsError } = useThemeImages().transactions ?? {};
  // Decides the colour only: the words stay underlined and call contactSupport in both cases.
  const isReachable = CustomerSupport.supportChatEnabled;
  return (
    <ZeroState.Custom
      image={image ?? transactionDetailsError}
      title="Oops, something went wrong"
      subText={
        <>
          <Text.BrandParagraph style={styles.text}>
            We were unable to retrieve {what} at this time. Please go back to the transactions list and try again.
          </Text.BrandParagraph>
          <Text.BrandParagraph style={styles.text}>
            {"If it continues to happen, "}
            <Text.BrandParagraph
              color={isReachable ? colors.action : undefined}
              onPress={() => void CustomerSupport.contactSupport()}
              style={{ textDecorationLine: "underline" }}
            >
              reach out to us
            </Text.BrandParagraph>
            .
          </Text.BrandParagraph>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center", paddingHorizontal: 24 } });
