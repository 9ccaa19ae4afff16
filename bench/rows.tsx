/*
 * Draws purchases from `rows.json` with plain toolkit components once Show is pressed. `openList`
 * in `transactions.mjs` writes that file from the answer that the app has just received, so both
 * pages draw the same data. The `ScrollView` gets all rows in one update.
 */
import { useState } from "react";
import { AppRegistry, Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { rootElement } from "~/platform/page";

type Purchase = {
  id: string;
  cleanedMerchantName: string;
  /**
   * In cents: 1250 is drawn as $12.50.
   */
  amount: number;
  statusTag: string;
  user: { displayName: string };
};

/** The first page of the app's transactions with this toolkit alone, to measure the app's own list against. */
function Rows() {
  const [purchases, setPurchases] = useState<Purchase[]>([]);
  const show = async () => {
    // `no-store` makes each press load the file over the network again, also after a reload;
    // `drawing` counts from the end of that response.
    const { data } = await (await fetch("rows.json", { cache: "no-store" })).json();
    // The path follows the app's transactions query, whose answer is stored unchanged, so a change
    // to that query's shape has to be repeated here.
    setPurchases(data.currentUser.company.transactions.edges.map(({ node }: { node: Purchase }) => node));
  };
  return (
    <View style={styles.fill}>
      <Pressable role="button" onPress={() => void show()}>
        <Text>Show</Text>
      </Pressable>
      <ScrollView style={styles.fill}>
        {purchases.map(({ id, cleanedMerchantName, amount, statusTag, user }) => (
          <Pressable key={id} role="button" onPress={() => {}} testID="row" style={styles.row}>
            <View style={styles.fill}>
              <Text style={styles.merchant}>{cleanedMerchantName}</Text>
              <Text>{`${user.displayName} | ${statusTag}`}</Text>
            </View>
            <Text style={styles.merchant}>{`$${(amount / 100).toFixed(2)}`}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: "row", padding: 16, borderBottomWidth: 1, borderColor: "#eee" },
  merchant: { fontSize: 17 },
});

AppRegistry.registerComponent("Rows", () => Rows);
AppRegistry.runApplication("Rows", { rootTag: rootElement() });
