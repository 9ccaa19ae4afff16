/*
 * Sums up an order for a new physical card in a sheet: its progress, how it is sent and where it
 * goes. The status picks the list of steps and also marks the current one, while the order code is
 * looked up among the shipping methods. The address fields are passed together to destinationOf.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import type { shippingStatusOf } from "~/app/core/cards";
import { useCoreNavigation } from "~/app/core/navigation";
import { CardOrderStatus } from "~/app/core/schemaEnums";
import { useShippingMethods } from "~/app/core/shipping";
import { BottomSheet, ListItemBlock, Stepper, StyledText } from "~/lumbrel/src";
import { destinationOf } from "./destination";

const { PENDING, ORDERED, SHIPPED, DELIVERED, ACTIVATED, CANCELED, ERRORED } = CardOrderStatus;

/** What an order goes through, by name. */
export function steps(status: CardOrderStatus | undefined) {
  // Each step uses a status as its id, because the Stepper is given the order's status as the
  // current step and has to find it among them.
  const requested = { id: PENDING, stepName: "Requested" };
  // A canceled or failed order ends after two steps, so no printing or delivery is promised for
  // it.
  if (status === CANCELED) return [requested, { id: CANCELED, stepName: "Canceled" }];
  if (status === ERRORED) return [requested, { id: ERRORED, stepName: "Failed" }];
  // Shipped and delivered share the third place. SHIPPED gives Requested, Printing, Shipped,
  // Activated; any other status here, even an undefined one, has Delivered in that place.
  return [
    requested,
    { id: ORDERED, stepName: "Printing" },
    status === SHIPPED ? { id: SHIPPED, stepName: "Shipped" } : { id: DELIVERED, stepName: "Delivered" },
    { id: ACTIVATED, stepName: "Activated" },
  ];
}

/**
 * Every field is optional, so the sheet can be opened with whatever is known about an order.
 */
type ShippingStatusBottomSheetProps = Pick<
  Partial<ReturnType<typeof shippingStatusOf>>,
  "addressCity" | "addressLine1" | "addressLine2" | "addressPostalCode" | "addressState" | "status" | "orderCode"
>;

/** How far a physical card has come, in short. Nothing where the company doesn't know how it was sent. */
export function ShippingStatusBottomSheet({ status, orderCode, ...address }: ShippingStatusBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  // Looks in the ordinary methods; the hook's separate list for fraud isn't consulted.
  const method = useShippingMethods().shippingMethods.find((method) => method.orderCode === orderCode);
  // Without a match not even an empty sheet is drawn. This has to stay below the hooks, which
  // React needs to run in the same order on every render.
  if (!method) return null;
  return (
    <BottomSheet navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView contentContainerStyle={styles.content}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.title}>
          New physical card
        </StyledText.TitleMediumEmphasis>
        <ListItemBlock.Base
          hideNavArrow
          hideSeparator
          label="Order status"
          sub={
            <View style={styles.steps}>
              <Stepper steps={steps(status)} currentStepId={status} />
            </View>
          }
        />
        <ListItemBlock.Base
          hideNavArrow
          hideSeparator
          label="Shipping method"
          value={`${method.shippingSpeedType} (${method.duration})`}
        />
        <ListItemBlock.Base hideNavArrow hideSeparator label="Shipping address" value={destinationOf(address)} />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 24 },
  title: { paddingHorizontal: 24 },
  steps: { marginHorizontal: -24 },
});
