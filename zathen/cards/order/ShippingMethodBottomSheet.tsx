/*
 * Lists the shipping methods for a card, with duration and fee, and hands the chosen one to the
 * caller. The methods come from useShippingMethods, which keeps a separate list for cards replaced
 * after fraud. The sheet holds no selection itself: the caller passes the current method in and
 * stores the new one.
 */
import { Fragment, useRef } from "react";
import { ScrollView } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useShippingMethods } from "~/app/core/shipping";
import {
  BottomSheet,
  Divider,
  ListItem,
  LoadingIndicator,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";

/**
 * Derived from the hook's result, so callers and the sheet agree on the shape without a second
 * definition.
 */
type ShippingMethod = ReturnType<typeof useShippingMethods>["shippingMethods"][number];

type ShippingMethodBottomSheetProps = {
  /**
   * Compared by orderCode and not as an object, so a method from an earlier load is still marked
   * as selected.
   */
  selectedMethod?: ShippingMethod | null;
  /** The card replaces one that was lost to fraud. */
  isFraud?: boolean;
  /**
   * Methods that don't reach a post-office box stay in the list but can't be pressed. Without this
   * flag, none is disabled.
   */
  isPoBox?: boolean;
  onChange(method: ShippingMethod): void;
};

/** Lets somebody choose how fast a card comes, and for how much. */
export function ShippingMethodBottomSheet({
  selectedMethod,
  isFraud,
  isPoBox,
  onChange,
}: ShippingMethodBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = () => sheet.current?.dismiss();
  const { shippingMethods, fraudShippingMethods, isWaiting } = useShippingMethods();
  // The lists aren't mixed: with isFraud set, a method that is just in the ordinary list can't be
  // chosen.
  const methods = isFraud ? fraudShippingMethods : shippingMethods;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        ignoreNotchPadding
        title="Shipping method"
        LeftComponent={<NavigationButton.Back onPress={() => void close()} />}
      />
      <StyledText.BodySmall style={{ paddingHorizontal: 24, paddingBottom: 8 }}>
        Shipping fees will be applied to your current statement under the fees section.
      </StyledText.BodySmall>
      {isWaiting && <LoadingIndicator size="large" />}
      <ScrollView>
        {methods.map((method, index) => (
          <Fragment key={method.orderCode}>
            {index > 0 && <Divider />}
            <ListItem.Normal
              title={`${method.shippingSpeedType} (${method.duration})`}
              subtitle={method.fee}
              zero
              isSelected={method.orderCode === selectedMethod?.orderCode}
              disabled={isPoBox && !method.forPoBox}
              onPress={() => {
                // The choice is reported at once and doesn't depend on the sheet closing. Pressing
                // the method that is already selected reports it again.
                onChange(method);
                void close();
              }}
            />
          </Fragment>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}
