import { StyleSheet, Text, type TextProps } from "react-native";
import { useFittingText } from "~/platform/fittingText";

/** For the amount that a page is about: on one line, and in large letters as large as that has room for it. */
export function FittingText({ style, ...props }: TextProps & { children: string }) {
  const { fontSize = 16 } = StyleSheet.flatten(style) ?? {};
  return (
    <Text {...props} ref={useFittingText(props.children, fontSize)} numberOfLines={1} style={[styles.place, style]} />
  );
}

const styles = StyleSheet.create({ place: { maxWidth: "90%" } });
