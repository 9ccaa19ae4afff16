/*
 * Shows all the tiles in rows of three, taken from the entries of `QuickActionButton`, so that a
 * new one appears by itself. Eight tiles make rows of 3, 3 and 2, and the last two are wider.
 */
import { chunk } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { QuickActionButton } from "../QuickActionButton";

export default { title: "Orvane/patterns/Quick Action Buttons" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    {chunk(Object.entries(QuickActionButton), 3).map((tiles) => (
      <View key={tiles[0]?.[0]} style={styles.row}>
        {tiles.map(([name, Tile]) => (
          <Tile key={name} onPress={logPress} />
        ))}
      </View>
    ))}
  </Page>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", paddingHorizontal: 8 } });
