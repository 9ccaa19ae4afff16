/*
 * Draws the summary of what can be redeemed, and the split of travel spend. The header builds its
 * amount line once and places it either alone, while the keyboard view is shown, or in a panel
 * with the points and the reward's picture; the travel notice can follow that panel only.
 * RewardsAvailableAmountBreakdown stands apart from the header, and the review screen uses it too,
 * under a title of its own.
 */
import { Image, StyleSheet, View } from "react-native";
import { CustomerSupport, customText, Strings } from "~/app/configuration/registries";
import { HelpLinks } from "~/app/core/appEnums";
import { openScreen } from "~/app/core/navigation";
import { useOpenLink } from "~/app/core/screenHooks";
import { CurrencyInputField, formatUsCurrency, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import type { RewardTypeEntry } from "../points/rewardTypes";

type HeaderProps = {
  redeemRewardTypes: RewardTypeEntry;
  /**
   * A plain count, printed with separators alone, so 12500 reads "12,500"; the money beside it
   * goes through the currency formatter instead.
   */
  redeemablePoints: number;
  /** In cents. */
  redeemableDollars: number;
  /** There is room for one line alone. */
  showKeyboardView: boolean;
  /** Nobody here has redeemed for travel before. */
  isFirstTravel: boolean;
};

/** How much there is to redeem. */
export function RewardsRedeemTypeHeader(props: HeaderProps) {
  const { colors } = useTheme();
  // Without the panel the colour stays undefined, which leaves the text to its own default instead
  // of forcing black onto the screen's background.
  const onPanel = props.showKeyboardView ? undefined : colors.textBlack; // the panel is light in the dark as well
  const amount = (
    <StyledText.BodyMediumEmphasis color={onPanel}>
      Amount to redeem: {formatUsCurrency(props.redeemableDollars)}
    </StyledText.BodyMediumEmphasis>
  );
  // Leaving here drops the points, the picture and also the travel notice, even when isFirstTravel
  // is set.
  if (props.showKeyboardView) return <View style={styles.line}>{amount}</View>;
  return (
    <>
      <View style={[styles.panel, { backgroundColor: colors.vorlTileInteractiveColorBackgroundDefault }]}>
        <View style={styles.fill}>
          {amount}
          <StyledText.BodySmall color={onPanel}>
            Points: {props.redeemablePoints.toLocaleString("en")}
          </StyledText.BodySmall>
        </View>
        <Image source={props.redeemRewardTypes.image} resizeMode="contain" style={styles.picture} />
      </View>
      {props.isFirstTravel && <BeforeTravel />}
    </>
  );
}

/**
 * This is a component of its own so that useOpenLink runs only when the notice is drawn; called in
 * the header, the hook would have to run for every reward.
 */
function BeforeTravel() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  // Both places hold an entry of the same name, and the flag alone decides which one is opened. A
  // change to one of them therefore reaches only one of the two settings.
  const link = CustomerSupport.showSalesforceIntegration
    ? HelpLinks.HOW_TRAVEL_WORKS_LINK
    : Strings.HOW_TRAVEL_WORKS_LINK;
  return (
    <View style={styles.notice}>
      <View style={styles.title}>
        <OrvaneIcons.FeedbackInfo fill={colors.basic} />
        <StyledText.BodyMediumEmphasis>Before redeeming travel</StyledText.BodyMediumEmphasis>
      </View>
      <StyledText.BodySmall>
        If you haven't already, visit{" "}
        <StyledText.BodySmall
          color={colors.action}
          onPress={() => openScreen("connectToTravelPartner", { linkToWeb: true })}
        >
          TravelPerk
        </StyledText.BodySmall>{" "}
        to book your travel before redeeming. To learn more about redeeming for {customText.cardProgramName},{" "}
        <StyledText.BodySmall
          color={colors.action}
          onPress={() => openLink(link, "Error when opening HOW_TRAVEL_WORKS_LINK URL")}
        >
          please check out our resources.
        </StyledText.BodySmall>
      </StyledText.BodySmall>
    </View>
  );
}

/**
 * Both amounts are in cents and have to be given. A kind with nothing in it still gets its row,
 * with 0 as the value. Everything except the title is gathered into spend.
 */
type BreakdownProps = { title?: string; partnerSpendInCents: number; nonPartnerSpendInCents: number };

/** Travel by where it was booked. */
export const RewardsAvailableAmountBreakdown = ({ title = "Available amount breakdown", ...spend }: BreakdownProps) => (
  <View>
    <StyledText.BodySmallEmphasis style={styles.heading}>{title}</StyledText.BodySmallEmphasis>
    <CurrencyInputField.Inline locked hideSeparator title="TravelPerk transactions" value={spend.partnerSpendInCents} />
    <CurrencyInputField.Inline
      locked
      hideSeparator
      title="Other travel transactions"
      value={spend.nonPartnerSpendInCents}
    />
  </View>
);

const styles = StyleSheet.create({
  line: { paddingHorizontal: 24, paddingVertical: 8 },
  panel: { flexDirection: "row", alignItems: "center", margin: 24, marginBottom: 8, padding: 16, borderRadius: 16 },
  fill: { flex: 1, gap: 4 },
  picture: { width: 96, height: 96 },
  notice: { paddingHorizontal: 24, paddingVertical: 8, gap: 8 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  heading: { paddingHorizontal: 24, paddingTop: 16 },
});
