/*
 * Tells somebody what a dispute involves before the first question. Which points appear depends on
 * whether it is fraud and on what `cardRights` allows for the card, so the text matches what the
 * later pages offer. Start leads on through `onNext`, while the link in a fraud dispute leaves
 * this flow for the list of discrepancies.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { DisputeData } from "~/app/core/transactions";
import { FooterButton, FooterButtonType, StyledText, useTheme, useThemeImages } from "~/lumbrel/src";
import { cardRights } from "../cardRights";

/**
 * The text takes the remaining width of the row, so long lines wrap beside the dot instead of
 * under it.
 */
const Bullet = ({ children }: { children: ReactNode }) => (
  <View style={styles.bullet}>
    <StyledText.BodyMedium>•</StyledText.BodyMedium>
    <StyledText.BodyMedium style={styles.text}>{children}</StyledText.BodyMedium>
  </View>
);

/**
 * The form passes its loading state as `disabled`, so Start can't be pressed while questions are
 * being loaded.
 */
type IntroPageProps = { disputeData: DisputeData; isFraud: boolean; disabled: boolean; onNext(): void };

/** What a dispute takes, before it begins. */
export function IntroPage({ disputeData, isFraud, disabled, onNext }: IntroPageProps) {
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  const image = useThemeImages().fraud?.disputeFlow.intro;
  // These rights matter here for fraud alone. `canCancel` announces the cancellation,
  // `keepsPaying` warns that the card goes on working, and `canReplace` promises the page for a
  // new card, which the form adds under the same condition.
  const { isPhysical, canCancel, canReplace, keepsPaying } = cardRights(disputeData);
  const lastFour = disputeData.transaction.card?.lastFour ?? "";
  // Ends the fraud flow before the list opens, so the list doesn't come to lie on top of a form
  // that was given up.
  function startDiscrepancy() {
    closeFlow();
    openScreen("discrepancyList", { disputeData });
  }
  // A discrepancy dispute shows just the two points on documentation and information under "What
  // to expect", as the points about the card are tied to `isFraud`. For a virtual card ending in
  // 1234 that can be cancelled, a fraud dispute begins with "We’ll cancel the virtual card ending
  // in 1234".
  return (
    <FormScreen
      footer={<FooterButton type={FooterButtonType.ACTION} label="Start" disabled={disabled} onPress={onNext} />}
    >
      <View style={styles.content}>
        <View style={styles.image}>{image}</View>
        <StyledText.TitleMediumEmphasis accessibilityRole="header" {...{ "aria-level": 2 }}>
          {`Let’s get started with your ${isFraud ? "fraud" : "discrepancy"} dispute`}
        </StyledText.TitleMediumEmphasis>
        <StyledText.LabelSmall>What to expect:</StyledText.LabelSmall>
        {isFraud && canCancel && (
          <Bullet>
            We’ll
            <StyledText.BodyMediumEmphasis>
              {` cancel the ${isPhysical ? "physical" : "virtual"} card ending in\n${lastFour}`}
            </StyledText.BodyMediumEmphasis>
            {" to stop further fraudulent charges."}
          </Bullet>
        )}
        {isFraud && keepsPaying && <Bullet>{stillPays(lastFour)}</Bullet>}
        <Bullet>You'll need to provide all documentation from the merchant.</Bullet>
        <Bullet>We'll ask you for detailed information about this transaction.</Bullet>
        {isFraud && canReplace && <Bullet>We'll help you replace the compromised virtual or physical card.</Bullet>}

        <StyledText.LabelSmall>Helpful tips:</StyledText.LabelSmall>
        <Bullet>
          {isFraud
            ? "The more information you can provide, the better."
            : "Disputes like this are typically resolved much faster when working directly with the merchant."}
        </Bullet>
        <Bullet>Detailed disputes are usually faster to investigate and have more positive outcomes.</Bullet>
        {isFraud && (
          <Bullet>
            If you recognize the merchant, it may not be a fraudulent transaction.
            <StyledText.BodyMedium accessibilityRole="link" color={colors.action} onPress={startDiscrepancy}>
              {" File a discrepancy dispute instead."}
            </StyledText.BodyMedium>
          </Bullet>
        )}
      </View>
    </FormScreen>
  );
}

/** For whoever may dispute a purchase, but not cancel its card. */
export const stillPays = (lastFour: string) =>
  `The card ending in ${lastFour} still pays until its holder or an administrator cancels it.`;

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  image: { alignItems: "center" },
  bullet: { flexDirection: "row", gap: 8 },
  text: { flex: 1 },
});
