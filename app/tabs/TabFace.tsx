import { StyleSheet, Text, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useWindowSize } from "~/platform/windowSize";
import type { FeatureTab } from "./allTabs";

type TabFaceProps = { tab: FeatureTab; color: string };

/** A tab as the bar shows it. */
export function TabFace({ tab: { id, Icon, tabLabel }, color }: TabFaceProps) {
  const { colors, fonts } = useTheme();
  const { width } = useWindowSize();
  const fontSize = width < 360 ? 10 : 11; // "Transactions" in a fifth of the smallest phones
  if (id === "ActionMenuTab") {
    return (
      <View style={[styles.actions, { backgroundColor: colors.interactiveBackgroundActionNormalInverse }]}>
        <Icon fill={colors.interactiveForegroundActionNormalInverse} />
      </View>
    );
  }
  return (
    <>
      <Icon fill={color} />
      <Text numberOfLines={1} style={[styles.label, { fontFamily: fonts.subPageHeader.fontFamily, fontSize, color }]}>
        {tabLabel}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  // In the bar is no room for larger letters, as in a phone's own.
  label: { WebkitTextSizeAdjust: "100%" } as object,
  actions: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
