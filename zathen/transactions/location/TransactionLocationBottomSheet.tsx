/*
 * Shows a merchant on a map with its address, or explains why there is no place to show. The
 * choice falls once, by hasLocationData, and each outcome is a sheet of its own. On the map, a
 * place that is surely known gets a marker and a vaguer one gets a circle with a remark. Both
 * sheets go back in the navigation when dismissed.
 */
import { meanBy } from "es-toolkit";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { PlacesMap } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  ButtonBottomSheet,
  NavigationButton,
  type OverlayHandle,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { useWindowSize } from "~/platform/windowSize";
import { type TransactionLocationModel, withCapitals } from "../details/MerchantLocationRow";

type TransactionLocationBottomSheetProps = {
  /** Somebody held the card at the till. */
  cardPresent: boolean;
  /**
   * Left out, or with hasLocationData false, it leads to the explanation in place of the map.
   */
  transactionLocationData?: TransactionLocationModel;
};

/** Where a purchase was made or, when nobody can tell, why. */
export const TransactionLocationBottomSheet = (props: TransactionLocationBottomSheetProps) =>
  props.transactionLocationData?.hasLocationData ? (
    <MerchantOnMap {...props.transactionLocationData} cardPresent={props.cardPresent} />
  ) : (
    <NoLocation />
  );

/** In degrees. */
const span = 0.025;

/**
 * The sheet's own cardPresent is spread after the model and so wins over the model's. What isn't
 * named here stays together as the address.
 */
function MerchantOnMap({ cardPresent, merchantCoordinates, merchantName, ...address }: TransactionLocationModel) {
  const { colors, spacing } = useTheme();
  const { width } = useWindowSize();
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Several points mean that the merchant's place is not settled, and without the card nobody need
  // have been there. Either is enough for the circle in place of the marker.
  const isExact = cardPresent && merchantCoordinates.length === 1;
  // The middle of all points: 43.64 and 43.65 north give 43.645. A single point is its own middle,
  // so the marker stands exactly on it. The mean of no points is NaN, so this relies on
  // hasLocationData being true only where there is a point.
  const centre = {
    latitude: meanBy(merchantCoordinates, ({ lat }) => Number(lat)),
    longitude: meanBy(merchantCoordinates, ({ lng }) => Number(lng)),
  };
  // Done asks the sheet to dismiss itself and doesn't navigate; goBack is handed to the sheet for
  // that. The map's height follows the window: 390 wide gives a map 290 high.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SafeAreaView edges={["bottom"]}>
        <SubPageHeader
          ignoreNotchPadding
          title="Location"
          RightComponent={<NavigationButton.Done onPress={() => void sheet.current?.dismiss()} />}
        />
        <View style={{ padding: spacing.spacing3x, paddingTop: 0, gap: spacing.spacing2x }}>
          <View style={{ gap: spacing.spacing1x }}>
            <PlacesMap
              accessibilityLabel={`Map of ${merchantName}`}
              places={[centre]}
              span={span}
              markers={isExact ? [centre] : undefined}
              circle={isExact ? undefined : { centre, metres: 750, fill: "#B0C5FF50", outline: colors.action }}
              style={[styles.map, { height: width - 100 }]}
            />
            {!isExact && <StyledText.LabelSmall>*This is an approximate location.</StyledText.LabelSmall>}
          </View>
          <View>
            <StyledText.BodyMediumEmphasis>{merchantName}</StyledText.BodyMediumEmphasis>
            <StyledText.BodySmall>{addressOf(address)}</StyledText.BodySmall>
          </View>
        </View>
      </SafeAreaView>
    </BottomSheet>
  );
}

type Address = Omit<TransactionLocationModel, "cardPresent" | "merchantCoordinates" | "merchantName">;

/**
 * Gives one or two lines: "12 Main Street", null, "SOUTH PORTLAND", "ME" and "04106-1234" become
 * "12 Main Street" above "South Portland, ME 04106".
 */
function addressOf({ merchantStreet1, merchantStreet2, ...place }: Address) {
  // Null and empty parts fall out before joining, so no stray space is left behind.
  const street = [merchantStreet1, merchantStreet2].filter(Boolean).join(" ");
  // Five characters keep the basic postal code and drop the extension; a shorter code stays whole.
  const city = `${withCapitals(place.merchantCity)}, ${place.merchantState} ${place.merchantPostalCode.slice(0, 5)}`;
  // Without a street the city stands alone, with no empty line above it.
  return street ? `${street}\n${city}` : city;
}

/**
 * There is nothing to do here but leave, so the sheet gets an empty list of actions and only its
 * dismissing button.
 */
function NoLocation() {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  return (
    <ButtonBottomSheet navigationDismiss={goBack} actions={[]} cancelText="Dismiss">
      <Picture name="payments_04" width="100%" height={180} />
      <View style={{ padding: spacing.spacing3x, gap: spacing.spacing1x }}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          See where a card is swiped
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>
          We can display location details on a map for you when cards are physically swiped or tapped through a card
          reader. Unfortunately, location details aren't available for online purchases, recurring subscriptions, and
          phone orders.
        </StyledText.BodyMedium>
      </View>
    </ButtonBottomSheet>
  );
}

const styles = StyleSheet.create({ map: { borderRadius: 8 } });
