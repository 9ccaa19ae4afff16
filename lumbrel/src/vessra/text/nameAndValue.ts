import { StyleSheet } from "react-native";

/**
 * For a name and its value on one line. The name gives way to the value, but keeps room for a word: where there is less, as
 * with large letters, the value goes below. `ch` grows with the letters, which `em` and points don't.
 */
export const nameAndValue = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "flex-end", columnGap: 8 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: "12ch" as "auto" },
  /** A name that something follows at once, such as its status. */
  followedName: { flexGrow: 1, flexShrink: 1, flexBasis: "12ch" as "auto", maxWidth: "max-content" as "auto" },
});
