import { CustomerSupport } from "~/app/configuration/registries";
import { Text, useTheme, useThemeImages, ZeroState } from "~/lumbrel/src";

/** It couldn't be loaded, is gone, or isn't for this person to see. */
export function NoTransaction() {
  const { colors } = useTheme();
  const image = useThemeImages().transactions?.transactionDetailsError;
  const isReachable = CustomerSupport.supportChatEnabled;
  return (
    <ZeroState.Custom
      image={image}
      title="Oops, something went wrong"
      subText={
        <>
          <Text.BrandParagraph style={{ textAlign: "center" }}>
            We were unable to retrieve this transaction at this time. Please go back to the transactions list and try
            again.
          </Text.BrandParagraph>
          <Text.BrandParagraph style={{ textAlign: "center" }}>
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
