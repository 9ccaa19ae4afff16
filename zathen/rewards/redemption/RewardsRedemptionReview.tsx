/*
 * Lays out a Redemption on a full screen for a last check, then calls the caller's onConfirm and
 * closes the flow. Travel works its amounts back from the points in parts, through centsOf, and
 * adds the two up for the total; the other rewards show redemption.amount as it came. The rows
 * only read the redemption and never change it.
 */
import { sumBy } from "es-toolkit";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  CurrencyInputField,
  FooterButton,
  FooterButtonType,
  formatUsCurrency,
  NavigationButton,
  OrvaneIcons,
  PickerInputField,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { getDollarAmountFromMultiplier } from "../points/conversions";
import { Illustration } from "../points/Illustration";
import type { RewardTypeEntry } from "../points/rewardTypes";
import { methodNames } from "./fulfillment";
import { RewardsAvailableAmountBreakdown } from "./RewardsRedeemTypeHeader";
import type { Redemption } from "./useRedeem";

type ReviewProps = {
  redeemRewardTypes: RewardTypeEntry;
  redemption: Redemption;
  /**
   * Taken from the third parameter of the conversion function, so that this prop follows if that
   * signature changes.
   */
  redemptionMultipliers: Parameters<typeof getDollarAmountFromMultiplier>[2];
  /** Where the money goes. */
  fulfillmentTypeSub?: string;
  onConfirm(): void;
};

/**
 * The value may be a node as well as a string, which lets the gift card row pass a text element of
 * its own for the address. The subvalue gets two lines, since a mailing address may stand there.
 */
const Row = ({ label, value, subValue }: { label: string; value?: ReactNode; subValue?: string }) => (
  <PickerInputField
    isCompact
    hideNavArrow
    hideSeparator
    label={<StyledText.BodySmallEmphasis>{label}</StyledText.BodySmallEmphasis>}
    value={value}
    subValue={subValue}
    subValueNumberOfLines={2}
  />
);

/** The last look before points are gone. */
export function RewardsRedemptionReview(props: ReviewProps) {
  const { redeemRewardTypes: reward, redemption, redemptionMultipliers, onConfirm } = props;
  const { colors } = useTheme();
  const { goBack, closeFlow } = useCoreNavigation();
  // The reward entry has a single travel type, whereas the parts of its redemption carry
  // PARTNER_TRAVEL or NON_PARTNER_TRAVEL. Looking for CORVENA_TRAVEL among the parts would not
  // find those.
  const isTravel = reward.type === "CORVENA_TRAVEL";
  const points = `${sumBy(redemption.parts, (part) => part.points).toLocaleString("en")} points`;
  // A redemption need not hold both kinds. The one that is missing counts as 0 points, so its row
  // still has a value and the total remains a number. Since the total adds up these same two
  // results, it cannot differ from the rows above it.
  const centsOf = (type: "PARTNER_TRAVEL" | "NON_PARTNER_TRAVEL") =>
    getDollarAmountFromMultiplier(
      type,
      redemption.parts.find(({ redemptionType }) => redemptionType === type)?.points ?? 0,
      redemptionMultipliers,
    );

  // A statement credit skips the fulfillment row, because methodsFor gives it just the one method
  // of the same name. The gift card row depends on giftCardEmail alone, not on the reward's type.
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={reward.title}
          subtitle="Review redemption"
          LeftComponent={<NavigationButton.Back onPress={goBack} />}
        />
      }
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label="Redeem"
          onPress={() => {
            // The caller's handler runs while the flow is still open. Nothing is awaited, so the
            // flow closes without knowing how the redemption ends, and the outcome has to be told
            // on another screen.
            onConfirm();
            closeFlow(); // in the same press, so that a second one finds nothing
          }}
        />
      }
    >
      <View style={styles.notice}>
        <View style={styles.fill}>
          <View style={styles.title}>
            <OrvaneIcons.FeedbackWarning fill={colors.warning} />
            <StyledText.BodyMediumEmphasis>Please review</StyledText.BodyMediumEmphasis>
          </View>
          <StyledText.BodySmall>
            Please review the details carefully. Once your redemption is made, it cannot be canceled.
          </StyledText.BodySmall>
        </View>
        <Illustration name="document_02" side={96} />
      </View>
      <Row label="You are redeeming for:" value={reward.title} />
      {isTravel ? (
        <>
          <RewardsAvailableAmountBreakdown
            title="For the amount of:"
            partnerSpendInCents={centsOf("PARTNER_TRAVEL")}
            nonPartnerSpendInCents={centsOf("NON_PARTNER_TRAVEL")}
          />
          <CurrencyInputField.Detailed
            locked
            title="Total"
            value={centsOf("PARTNER_TRAVEL") + centsOf("NON_PARTNER_TRAVEL")}
            subtitle={points}
            rightSubTitle
          />
        </>
      ) : (
        <Row label="For the amount of:" value={formatUsCurrency(redemption.amount)} subValue={points} />
      )}
      {reward.type !== "STATEMENT_CREDIT" && (
        <Row
          label="The fulfillment method is:"
          value={methodNames[redemption.fulfillmentType]}
          subValue={props.fulfillmentTypeSub}
        />
      )}
      {redemption.giftCardEmail && (
        <Row
          label="Send gift card to:"
          value={<Text.FieldValueStandard>{redemption.giftCardEmail}</Text.FieldValueStandard>} // the whole address
        />
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: 24, paddingVertical: 16 },
  fill: { flex: 1, gap: 8 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
});
