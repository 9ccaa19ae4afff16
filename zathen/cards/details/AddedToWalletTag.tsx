/*
 * Shows a check mark beside a fixed text about Apple Wallet. It checks nothing itself, so whoever
 * renders it must know that the card was added.
 */
import { StyleSheet, View } from "react-native";
import { OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";

export function AddedToWalletTag() {
  const { colors } = useTheme();
  return (
    <View style={styles.tag}>
      <OrvaneIcons.Check fill={colors.iconSuccess} />
      <StyledText.BodyMedium>Added to Apple Wallet</StyledText.BodyMedium>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 5, paddingVertical: 48 },
});
