/*
 * Mounts the app's own `List` alone on a page, with ten thousand generated rows, so that its
 * scrolling can be measured without the rest of the app.
 */
import { AppRegistry, StyleSheet, Text, View } from "react-native";
import { List } from "~/platform/list/List";
import { rootElement } from "~/platform/page";

/**
 * Rows 0, 4, 8 and so on carry a note, so row heights differ. Amounts come from the index, which
 * keeps them equal between runs: row 13 gives 13 × 7919 = 102947, the remainder is 2947, and the
 * row shows $29.47.
 */
const rows = Array.from({ length: 10_000 }, (_, index) => ({
  id: String(index),
  merchant: `Merchant ${index}`,
  note: index % 4 === 0 ? "A note that makes this row higher than its neighbours" : undefined,
  amount: `$${((index * 7919) % 100_000) / 100}`,
}));

type Row = (typeof rows)[number];

const keyOf = ({ id }: Row) => id;

const renderRow = ({ item: { merchant, note, amount } }: { item: Row }) => (
  <View style={styles.row}>
    <View style={styles.avatar}>
      <Text>{merchant[0]}</Text>
    </View>
    <View style={styles.texts}>
      <Text style={styles.merchant}>{merchant}</Text>
      {note && <Text>{note}</Text>}
    </View>
    <Text>{amount}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", padding: 16, gap: 12, borderBottomWidth: 1, borderColor: "#eee" },
  avatar: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
  merchant: { fontSize: 17 },
});

AppRegistry.registerComponent("List", () => () => (
  <List testID="list" data={rows} keyExtractor={keyOf} renderItem={renderRow} />
));
AppRegistry.runApplication("List", { rootTag: rootElement() });
