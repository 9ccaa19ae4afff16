/*
 * Draws a given picture or a short text in a box, without BaseAvatar and its loading, upload or
 * press handling. A picture goes before the text, and with neither nothing is drawn.
 */
import { cloneElement, type ReactElement } from "react";
import { type ImageStyle, type StyleProp, StyleSheet, Text, View } from "react-native";
import { useVessraTheme } from "../theme/vessraTheme";

type GenericAvatarProps = {
  /** A picture, which is fitted into the avatar's box. */
  image?: ReactElement<{ style?: StyleProp<ImageStyle> }> | null;
  text?: string | null;
  size?: number;
  color?: string;
  backgroundColor?: string;
  /**
   * Does not follow `size`: 20 makes a circle of the default 40, but a size of 72 needs 36.
   */
  borderRadius?: number;
  /**
   * Like the border's width, reaches only a picture; the text's box has no border.
   */
  borderColor?: string;
  borderWidth?: number;
};

const styles = StyleSheet.create({ box: { alignItems: "center", justifyContent: "center" } });

/** An avatar for what has no record: any picture, or any text as it is. */
export function GenericAvatar({
  image,
  text,
  size = 40,
  color,
  backgroundColor,
  borderRadius = 20,
  borderColor,
  borderWidth = 1,
}: GenericAvatarProps) {
  const { transparent } = useVessraTheme().colors;
  const box = { width: size, height: size, borderRadius };
  // The new style replaces the picture's own instead of merging with it, so a width or margin set
  // on the element is lost.
  if (image) return cloneElement(image, { style: { ...box, borderColor: borderColor ?? transparent, borderWidth } });
  if (!text) return null;
  return (
    <View testID="GenericAvatar">
      <View style={[styles.box, box, { backgroundColor: backgroundColor ?? transparent }]}>
        <Text style={{ color, fontSize: 0.35 * size, backgroundColor: transparent }}>{text}</Text>
      </View>
    </View>
  );
}
