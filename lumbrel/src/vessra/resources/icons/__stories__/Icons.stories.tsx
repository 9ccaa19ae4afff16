import { type ComponentType, createElement } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useVessraTheme } from "../../../theme/vessraTheme";
import * as drawings from "..";

export default { title: "Vessra/resources/Icons" };

const { CardPattern, TesmerCardPattern, ...icons } = drawings;
const all = Object.entries(icons) as [string, ComponentType<{ size?: number; width?: number }>][];
const isLogo = (name: string) => /Logo[A-Z]/.test(name);

function Sheet({ size, names }: { size?: number; names: (name: string) => boolean }) {
  const { colors } = useVessraTheme();
  return (
    <ScrollView contentContainerStyle={styles.sheet}>
      {all
        .filter(([name]) => names(name))
        .map(([name, Icon]) => (
          <View key={name} style={[styles.cell, name === "InfoIcon" && { backgroundColor: colors.neutralStrong }]}>
            {createElement(Icon, size ? { size } : {})}
            <Text style={[styles.name, { color: colors.basicSoft }]}>{name.replace(/Icon$/, "")}</Text>
          </View>
        ))}
    </ScrollView>
  );
}

export const At24 = () => <Sheet size={24} names={(name) => !isLogo(name)} />;
export const At48 = () => <Sheet size={48} names={(name) => !isLogo(name)} />;
export const AtTheirOwnSize = () => <Sheet names={(name) => !isLogo(name)} />;
export const Logos = () => <Sheet names={isLogo} />;

export function CardPatterns() {
  const { colors } = useVessraTheme();
  return (
    <View style={styles.sheet}>
      {[CardPattern, TesmerCardPattern].map((Pattern) => (
        <View key={Pattern.name} style={[styles.card, { borderColor: colors.neutralSoft }]}>
          <Pattern />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: "row", flexWrap: "wrap", gap: 12, padding: 12 },
  cell: { alignItems: "center", gap: 4, minWidth: 60 },
  name: { fontSize: 8 },
  card: { width: 304, height: 206, borderRadius: 14, borderWidth: 1, overflow: "hidden" },
});
