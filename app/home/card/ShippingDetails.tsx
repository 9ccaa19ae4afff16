/*
 * Tells somebody who waits for their first card where it is and what they can do until then. The
 * most recent order supplies the status, the steps and the link to its details. Parcel scans
 * refine that status only when a feature flag is on. The advice for the meantime is a function of
 * its own, since NoCard ends its text with it too.
 */
import { upperFirst } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { TrackerStepper } from "~/lumbrel/src/vessra/misc/TrackerStepper";
import { platformVariant } from "~/platform/device";
import { getMostRecentOrder, getSteps, latestScanEvent, shippingStatusOf } from "../../core/cards/cardOrders";
import { useFeatureFlags } from "../../core/featureFlags/useFeatureFlags";
import { inWords } from "../../core/formatting/values";
import { openScreen } from "../../core/navigation/openScreen";
import { CardOrderStatus } from "../../core/schemaEnums";
import type { CardHolder } from "./cardWidgetQuery";

/** What somebody can do until their card is there, if anything. */
export function meanwhile({ virtualCards, budgetCount }: CardHolder): string {
  // Comes before the other checks, so on iOS the advice is the same with or without virtual cards
  // or a budget.
  if (platformVariant() === "ios") return "Add a virtual card to Apple Pay to start spending.";
  if (virtualCards?.edges.length) return "While you wait, you can use your virtual card.";
  // Without a budget there is nothing to make a virtual card from, so no advice is given.
  return budgetCount ? "Add a virtual card to start spending." : "";
}

/**
 * One constant for both asking for the flag and reading it keeps the two keys equal.
 */
const tracksParcels = "rollout-mobile-ups-integration";

/** How far somebody's first card has come. */
export function ShippingDetails({ holder }: { holder: CardHolder }) {
  const { colors } = useTheme();
  const { flags } = useFeatureFlags({ [tracksParcels]: false });
  // Nothing but true itself turns scans on; a missing flag leaves them off.
  const upsEnabled = flags[tracksParcels] === true;
  // Not filtered by onItsWay, because a delivered order has to be found for the text about its
  // arrival.
  const order = getMostRecentOrder(holder.cardOrders);
  const { status, trackingScanEvents } = order ?? {};
  // Undefined without the flag, in which case the order's own status is shown below.
  const event = upsEnabled ? latestScanEvent(trackingScanEvents ?? []) : undefined;
  return (
    <View style={styles.details}>
      <StyledText.BodySmall>
        {status === CardOrderStatus.DELIVERED
          ? "Your card has arrived! Activate it to start using your physical card."
          : `Your card is on its way. ${meanwhile(holder)}`}
      </StyledText.BodySmall>
      <StyledText.BodySmallEmphasis>
        Status: {upperFirst(inWords(event?.derivedStatus ?? status))}
      </StyledText.BodySmallEmphasis>
      <TrackerStepper {...getSteps({ status, trackingScanEvents, upsEnabled })} />
      <StyledText.BodySmall
        color={colors.action}
        onPress={() => openScreen("shippingStatusScreen", shippingStatusOf(order))}
        style={styles.link}
      >
        View order details
      </StyledText.BodySmall>
    </View>
  );
}

const styles = StyleSheet.create({ details: { gap: 8 }, link: { alignSelf: "center", paddingVertical: 4 } });
