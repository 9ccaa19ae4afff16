/*
 * Draws a short text on a coloured label between two curved ends, which are one icon used twice,
 * the left one flipped.
 */
import { StyleSheet, View } from "react-native";
import { NotchIcon } from "~/lumbrel/src/vessra/resources/icons/NotchIcon";
import { Text } from "~/lumbrel/src/vessra/text/Text";

/**
 * backgroundColor fills the label and both icons, so that the three pieces look like one shape.
 */
type NotchProps = { children: string; backgroundColor: string; textColor: string };

/** The label that hangs from the upper edge of a card's face. */
export const Notch = ({ children, backgroundColor, textColor }: NotchProps) => (
  <View style={styles.notch}>
    <View style={styles.mirrored}>
      <NotchIcon color={backgroundColor} />
    </View>
    <View style={[styles.label, { backgroundColor }]}>
      <Text.TagLabel color={textColor}>{children}</Text.TagLabel>
    </View>
    <View>
      <NotchIcon color={backgroundColor} />
    </View>
  </View>
);

/**
 * The negative margin pulls each icon 2 over the label's edge, which leaves no gap between them. A
 * scaleX of -1 mirrors the left icon.
 */
const styles = StyleSheet.create({
  notch: { flexDirection: "row", justifyContent: "center", minHeight: 23 },
  mirrored: { transform: [{ scaleX: -1 }] },
  label: { justifyContent: "center", paddingHorizontal: 19, marginHorizontal: -2 },
});
