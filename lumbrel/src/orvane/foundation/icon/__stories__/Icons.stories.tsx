/*
 * Draws the exports of the icons module as a wrapping grid of labelled cells, at size 24 in one
 * story and 48 in the other. The grid walks the module's namespace, so a new export appears
 * without a change here.
 */
import type { ComponentType } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import type { IconProps } from "../Drawing";
import * as icons from "../icons";

export default { title: "Orvane/foundation/Icons" };

/**
 * Every export is rendered as a component, so a plain constant exported there would break the
 * sheet. A label drops a trailing "Icon", so AddIcon would read "Add".
 */
function Sheet({ size }: { size: number }) {
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView contentContainerStyle={styles.sheet}>
      {Object.entries<ComponentType<IconProps>>(icons).map(([name, Icon]) => (
        <View key={name} style={styles.cell}>
          <Icon size={size} />
          <Text style={[styles.name, { color: colors.textSecondary }]}>{name.replace(/Icon$/, "")}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

export const Standard = () => <Sheet size={24} />;
export const Large = () => <Sheet size={48} />;

const styles = StyleSheet.create({
  sheet: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", padding: 8 },
  cell: { width: 104, alignItems: "center", paddingVertical: 8, gap: 4 },
  name: { fontSize: 9, textAlign: "center" },
});
