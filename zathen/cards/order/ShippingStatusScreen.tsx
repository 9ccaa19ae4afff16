/*
 * Shows the full state of a physical card order: status, progress, tracking number, estimated
 * arrival, address and method. Two sources feed it. The order brings its own status and dates, and
 * the carrier's scan events take precedence over them while a feature flag is on. The order
 * arrives through the props; the hooks add the flag and the shipping methods.
 */
import dayjs from "dayjs";
import { upperFirst } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { getSteps, latestScanEvent, type shippingStatusOf } from "~/app/core/cards";
import { FormScreen } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { inWords } from "~/app/core/formatting";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { CardOrderStatus } from "~/app/core/schemaEnums";
import { useCopy } from "~/app/core/screenHooks";
import { useShippingMethods } from "~/app/core/shipping";
import { ListItemBlock, StyledText, TrackerStepper, useTheme } from "~/lumbrel/src";
import { getEstimatedArrival } from "./deliveryDates";
import { destinationOf } from "./destination";

/**
 * The name of the flag that lets carrier events through. It serves as a key both in the defaults
 * and in the result, so the two can't drift apart.
 */
const tracksParcels = "rollout-mobile-ups-integration";

/** How far a physical card has come, where it goes and when it is there. */
export function ShippingStatusScreen(order: Partial<ReturnType<typeof shippingStatusOf>>) {
  // An order without events counts as one with an empty list, so the functions and the screen that
  // receive it get an array. The whole order is kept too, since destinationOf reads the address
  // from it.
  const { status, orderCode, orderDate, shipDate, tracking, trackingScanEvents = [] } = order;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const copy = useCopy();
  const { flags } = useFeatureFlags({ [tracksParcels]: false });
  // Just a literal true turns the carrier's data on; a flag with any other value counts as off.
  const upsEnabled = flags[tracksParcels] === true;
  // A code that isn't found doesn't hide the screen: the method reads "Unknown", and the estimate
  // is worked out without one.
  const method = useShippingMethods().shippingMethods.find((method) => method.orderCode === orderCode);

  // With the flag off there is no event, and three things follow: the order's own status is shown,
  // its own dates are used, and the link to the transit details is gone.
  const event = upsEnabled ? latestScanEvent(trackingScanEvents) : undefined;
  // Only the carrier knows when it arrived.
  const hasArrived = status === CardOrderStatus.DELIVERED || status === CardOrderStatus.ACTIVATED;
  // The day of shipping is preferred to the day of ordering. Once the card has arrived neither is
  // used, as it would read like the day of arrival.
  const date = hasArrived ? undefined : (shipDate ?? orderDate);
  // The sources differ in form. An event's date is parsed as it is and gives, say, "3/5/2024"; the
  // order's dates are seconds since 1970, so 1709640000 gives "Tuesday, Mar 5". With neither, the
  // line stays empty.
  const since = event?.date ? dayjs(event.date).format("M/D/YYYY") : date && dayjs.unix(date).format("dddd, MMM D");
  return (
    <FormScreen header={<SubPageHeader title="Physical card order" navigationDismiss={goBack} />}>
      <ListItemBlock.Base
        hideNavArrow
        label="Order status"
        value={
          <StyledText.BodyMediumEmphasis>
            {upperFirst(inWords(event?.derivedStatus ?? status))}
          </StyledText.BodyMediumEmphasis>
        }
        sub={
          <View style={styles.progress}>
            <View style={styles.line}>
              <StyledText.BodySmall>{since}</StyledText.BodySmall>
              {event && (
                <StyledText.BodySmall
                  color={colors.action}
                  onPress={() => openScreen("shippingStatusTrackingScanEventsScreen", { trackingScanEvents })}
                >
                  Transit details
                </StyledText.BodySmall>
              )}
            </View>
            <TrackerStepper {...getSteps({ status, trackingScanEvents, upsEnabled })} />
          </View>
        }
      />
      {tracking && (
        <ListItemBlock.Base
          hideNavArrow
          label="UPS tracking number"
          value={tracking}
          onPress={() => copy("Tracking number", tracking)}
        />
      )}
      <ListItemBlock.Base
        hideNavArrow
        label="Estimated arrival"
        value={getEstimatedArrival({ orderDate, shipDate, shippingMethod: method })}
      />
      <ListItemBlock.Base hideNavArrow label="Shipping address" value={destinationOf(order)} />
      <ListItemBlock.Base
        hideNavArrow
        hideSeparator
        label="Shipping method"
        value={method ? `${method.shippingSpeedType} (${method.duration})` : "Unknown"}
      />
    </FormScreen>
  );
}

/**
 * space-between keeps the date on the left and the transit link on the right.
 */
const styles = StyleSheet.create({
  progress: { gap: 12 },
  line: { flexDirection: "row", justifyContent: "space-between" },
});
