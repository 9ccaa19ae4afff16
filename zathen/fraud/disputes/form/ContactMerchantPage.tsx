/*
 * Asks whether the merchant has been contacted, and explains on a screen of its own why that comes
 * before a dispute. The question page keeps no state: the answer comes in as hasContacted and each
 * press goes out through onAnswer. The screen files nothing and only leads back or closes the
 * flow.
 */
import { Image, StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { useCoreNavigation } from "~/app/core/navigation";
import type { DisputeType } from "~/app/core/schemaEnums";
import type { DisputeData } from "~/app/core/transactions";
import { FooterButton, FooterButtonType, NavigationButton, StyledText, useThemeImages } from "~/lumbrel/src";
import { ChoiceList } from "./ChoiceList";
import { DisputeSubPageHeader } from "./DisputeSubPageHeader";
import { FormPage } from "./FormPage";

/**
 * hasContacted has three states. Undefined means not answered yet and disables the button, while
 * false is a full answer, so a plain truth test would block whoever says "No".
 */
type ContactMerchantPageProps = { hasContacted?: boolean; onAnswer(hasContacted: boolean): void; onNext(): void };

/**
 * Turns the boolean into "Yes" or "No" and back. ChoiceList compares texts, so the words in
 * `choices`, `chosen` and onChoose have to stay the same.
 */
export const ContactMerchantPage = ({ hasContacted, onAnswer, onNext }: ContactMerchantPageProps) => (
  <FormPage
    title="Have you contacted the merchant about this transaction?"
    disabled={hasContacted === undefined}
    onNext={onNext}
  >
    <ChoiceList
      choices={["Yes", "No"]}
      chosen={hasContacted === undefined ? undefined : hasContacted ? "Yes" : "No"}
      onChoose={(choice) => onAnswer(choice === "Yes")}
    />
  </FormPage>
);

/**
 * Each text is also the key of its paragraph, so no two may be equal.
 */
const reasons = [
  "In accordance with the card network guidelines it is required that you make an effort to contact the merchant to help resolve this issue before disputing a charge.",
  "Contacting the merchant can also result in a better outcome for both parties. A dispute may take 90 plus days to investigate and resolve, while resolving with the merchant is typically a much faster course of action.",
  "If you contact the merchant and no reasonable attempt to resolve the issue occurs we encourage you to come back to this form so we can further assist you.",
];

type DisputeContactMerchantScreenProps = { disputeData: DisputeData; disputeType: DisputeType };

/** Sends whoever hasn't asked the merchant yet there first. */
export function DisputeContactMerchantScreen(props: DisputeContactMerchantScreenProps) {
  // goBack returns to the question, where the answer can still be changed to "Yes".
  const { goBack, closeFlow } = useCoreNavigation();
  const image = useThemeImages().fraud?.disputeContactMerchant;
  return (
    <FormScreen
      header={<DisputeSubPageHeader {...props} LeftComponent={<NavigationButton.Back onPress={goBack} />} />}
      footer={<FooterButton type={FooterButtonType.ACTION} label="Close" onPress={closeFlow} />}
    >
      <View style={styles.content}>
        {image && <Image source={image} resizeMode="contain" style={styles.image} />}
        <StyledText.TitleMediumEmphasis accessibilityRole="header" {...{ "aria-level": 2 }}>
          You'll need to contact the merchant before filing a dispute
        </StyledText.TitleMediumEmphasis>
        {reasons.map((reason) => (
          <StyledText.BodyMedium key={reason}>{reason}</StyledText.BodyMedium>
        ))}
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 24 },
  image: { width: 200, height: 200, alignSelf: "center" },
});
