import { StyleSheet } from "react-native";

/** A text is no wider than what holds it, also beside something else: in large letters it takes more lines. */
export const { withinItsPlace } = StyleSheet.create({ withinItsPlace: { maxWidth: "100%" } });
