import { StyleSheet, Text, View } from "react-native";

/** Tells a screen reader that a document has come or gone. It is there before the first one, or that would go unheard. */
export const CountOfDocuments = ({ count }: { count: number }) => (
  <View accessibilityLiveRegion="polite" style={styles.unseen}>
    <Text>{`${count} ${count === 1 ? "document" : "documents"} attached`}</Text>
  </View>
);

const styles = StyleSheet.create({ unseen: { position: "absolute", width: 1, height: 1, overflow: "hidden" } });
