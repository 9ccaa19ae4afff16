/*
 * Closes the menu with the company logo on the left and the button for the app's information on
 * the right.
 */
import { StyleSheet, View } from "react-native";
import { InformationIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/InformationIcon";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { openScreen } from "../core/navigation/openScreen";

/** Whose app this is, and the way to what it says of itself. */
export function MoreFooter() {
  // The theme may have no images for this place. The View around the logo is drawn even then,
  // empty, so that space-between still keeps the button at the right edge.
  const { more } = useThemeImages();
  return (
    <View style={styles.row}>
      <View>{more?.companyLogo()}</View>
      <IconButton
        Icon={InformationIcon}
        iconSize={18}
        accessibilityLabel="app information icon"
        onPress={() => openScreen("AppInfoBottomSheet")}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingVertical: 16 },
});
