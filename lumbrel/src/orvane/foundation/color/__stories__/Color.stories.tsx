/*
 * Shows the colour tokens in the component gallery as rows of a round swatch and the token's name.
 * Both catalogues share one row renderer, and differ in the groups they pass: a chosen selection,
 * or the complete tables that tokens.ts merges. The rows look their colours up through the theme
 * hook, so a story shows another theme by wrapping the same list in a provider.
 */
import { mapValues } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { ThemeProvider, themeDark } from "../../../../theme/theme";
import { StyledText } from "../../../patterns/styled-text/StyledText";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { brand } from "../brand";
import { components } from "../components";
import { foundation } from "../foundation";
import { productAreas } from "../productAreas";
import { purposes } from "../purposes";
import { roles } from "../roles";
import type { ColorToken } from "../tokens";
import { colorGroups } from "./colors";

export default { title: "Orvane/foundation/Color" };

/**
 * Returns an element instead of calling the row as a function, so that the hook in it runs inside
 * a component of its own.
 */
const renderToken = (token: ColorToken) => <ColorListItem token={token} />;
const nameOf = (token: ColorToken) => token;

function ColorListItem({ token }: { token: ColorToken }) {
  const { colors, mode } = useOrvaneTheme();
  // Without an outline a swatch would vanish on a page of its own colour, such as a white token in
  // the light theme.
  const outline = { borderColor: mode === "dark" ? "white" : "black" };
  return (
    <View style={styles.row}>
      <View style={[styles.swatch, outline, { backgroundColor: colors[token] }]} />
      <StyledText.BodyMedium style={styles.name}>{token}</StyledText.BodyMedium>
    </View>
  );
}

/** The colours that components are made of, in the theme of the gallery. */
export const _Default = () => <Catalogue groups={colorGroups} renderItem={renderToken} nameOf={nameOf} />;

export const _Dark = () => (
  <ThemeProvider theme={themeDark}>
    <_Default />
  </ThemeProvider>
);

const tables = { foundation, roles, brand, "product areas": productAreas, purposes, components };
/**
 * Object.keys yields plain strings. The cast holds because these six tables are the ones
 * ColorToken is derived from, so a table added to tokens.ts has to be added here too.
 */
const allGroups = mapValues(tables, (table) => Object.keys(table) as ColorToken[]);

/** Every token there is, also those of charts, product areas and single components. */
export const AllTokens = () => <Catalogue groups={allGroups} renderItem={renderToken} nameOf={nameOf} />;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 24, paddingVertical: 10 },
  swatch: { width: 40, height: 40, borderRadius: 20, borderWidth: 0.6 },
  name: { flex: 1 },
});
