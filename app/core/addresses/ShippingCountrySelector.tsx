/*
 * Offers Canada and the USA as radio rows in a bottom sheet. A press marks the row, tells the
 * caller and starts closing the sheet, and the sheet is given `goBack` for leaving the route.
 */
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { cardCountryTypeToString } from "./regions";

type Country = "USA" | "Canada";

type ShippingCountrySelectorProps = { initialCountry?: Country; onChange(country: Country): void };

/** Lets somebody choose the country of a shipping address. */
export function ShippingCountrySelector({ initialCountry = "USA", onChange }: ShippingCountrySelectorProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Starts from the caller's country and is then kept here, so a later change of `initialCountry`
  // doesn't move the mark.
  const [selected, setSelected] = useState(initialCountry);

  // Called as a plain function, not used as a component, so the rows belong to this component's
  // own output and aren't remounted on each render.
  const renderCountry = (country: Country) => {
    const isSelected = country === selected;
    const Name = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
    return (
      <PressableHighlight
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected }}
        onPress={() => {
          // The mark moves at once and can be seen while the sheet closes. The caller is told
          // without waiting for the dismissal, and pressing the country that is already marked
          // reports it again.
          setSelected(country);
          onChange(country);
          void sheet.current?.dismiss();
        }}
        style={styles.row}
      >
        <Name>{cardCountryTypeToString(country)}</Name>
        {isSelected && <CheckIcon />}
      </PressableHighlight>
    );
  };

  return (
    <BottomSheet ref={sheet} height={380} navigationDismiss={goBack}>
      <SubPageHeader title="Country" ignoreNotchPadding />
      <View accessibilityRole="radiogroup">
        {renderCountry("Canada")}
        <Divider />
        {renderCountry("USA")}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 56,
    paddingHorizontal: 24,
  },
});
