/*
 * Warns that direct payments take days to clear and offers wire and ACH transfer as links at the
 * end of its sentence.
 */
import { StyleSheet, View } from "react-native";
import { OrvaneIcons, Text } from "~/lumbrel/src";
import { TransferLinks } from "./TransferLinks";

/** For a company whose payments free credit only once they have arrived. */
export const WireACHFooterBanner = () => (
  <View style={styles.banner}>
    <OrvaneIcons.Information size={24} />
    <Text.Caption style={styles.text}>
      Direct payments can take 2-4 days to clear. If you need credit faster please pay by <TransferLinks />
    </Text.Caption>
  </View>
);

/**
 * The text takes the width that the icon leaves and wraps within it.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 24, paddingVertical: 16 },
  text: { flex: 1 },
});
