/*
 * Draws two columns of the same tags, the second with outline set. The tags are read from the
 * entries of Tag itself, so a member added there turns up here without a change.
 */
import { StyleSheet, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { Tag } from "../Tag";

export default { title: "Vessra/Tags" };

const Column = ({ outline }: { outline?: boolean }) => (
  <View style={styles.column}>
    {Object.entries(Tag).map(([name, Member]) => (
      <Member key={name} text="Tag Text" outline={outline} />
    ))}
  </View>
);

export const Examples = () => (
  <Page isCentred>
    <View style={styles.columns}>
      <Column />
      <Column outline />
    </View>
  </Page>
);

const styles = StyleSheet.create({ columns: { flexDirection: "row", gap: 48 }, column: { gap: 40 } });
