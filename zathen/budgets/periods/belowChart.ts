import { StyleSheet } from "react-native";

/**
 * For what is listed below the chart of a budget's money. On a low phone, with large letters or while the chart is open
 * there may be no room for both: then the chart scrolls away, and the list keeps a height that can be read.
 */
export const belowChart = StyleSheet.create({
  page: { flex: 1, overflowY: "auto" } as object,
  list: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 320 },
});
