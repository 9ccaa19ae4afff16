/*
 * Draws a grid of earning rates, one cell for each spending category listed in `places`. For each
 * cell the rate is looked up by name through `multiplierOf`, which other screens can also use for
 * a single rate within a sentence. The caller owns the multipliers; nothing is fetched or kept
 * here.
 */
import { StyleSheet, View } from "react-native";
import type { RewardsAccrualMultiplierTypes } from "~/generated/api";
import { StyledText, Text, useTheme } from "~/lumbrel/src";

export type AccrualMultipliers = readonly { name?: string | null; multiplier?: number | null }[];

/**
 * The order here is the order on screen, with the catch-all last.
 */
const places: [name: RewardsAccrualMultiplierTypes, caption: string][] = [
  ["RESTAURANTS", "on restaurants"],
  ["HOTELS", "on hotels"],
  ["SUBSCRIPTIONS", "on subscriptions"],
  ["BASE", "on everything else"],
];

export function multiplierOf(name: RewardsAccrualMultiplierTypes, multipliers: AccrualMultipliers) {
  const { multiplier } = multipliers.find((multiplier) => multiplier.name === name) ?? {};
  // A rate of 1.5 comes back as the number, NaN as a dash, and a null or absent one as an empty
  // string.
  return Number.isNaN(multiplier) ? "–" : (multiplier ?? "");
}

/** What a dollar earns, by what it is spent on. */
export function RewardsEarnings(props: { accrualMultipliers: AccrualMultipliers; hasTiles?: boolean }) {
  const { colors } = useTheme();
  const onTile = props.hasTiles ? colors.textBlack : undefined; // a tile is light in the dark as well
  const tile = props.hasTiles && [styles.tile, { backgroundColor: colors.vorlTileInteractiveColorBackgroundDefault }];
  return (
    <View style={styles.grid}>
      {places.map(([name, caption]) => (
        <View key={name} style={[styles.place, tile]}>
          <Text.AmountMain color={onTile ?? colors.action}>
            {`${multiplierOf(name, props.accrualMultipliers)} x`}
          </Text.AmountMain>
          <StyledText.BodySmall color={onTile}>{caption}</StyledText.BodySmall>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 16 },
  place: { flexGrow: 1, flexBasis: "40%" },
  tile: { borderRadius: 8, padding: 16 },
});
