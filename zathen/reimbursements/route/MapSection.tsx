/*
 * Draws the foldable map of a trip, together with the failures of its route lookup. The route
 * state comes in as a prop, so a caller that already runs the lookup can share it, while the
 * second component runs the hook itself for the stops it is given. A problem takes the place of
 * both the fold button and the map, and only an unreachable service offers another try.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { PlacesMap } from "~/app/core/components";
import { CommonButton, ExpandCollapseIcon, StyledText, Text, useTheme } from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import type { MapPoint } from "./directions";
import { type RouteState, useDrivingRoute } from "./useDrivingRoute";

type MapSectionProps = { allStops: readonly MapPoint[]; routeState: RouteState };

/** A route on the map, which is folded up at first. */
export function MapSection({ allStops, routeState }: MapSectionProps) {
  const { colors } = useTheme();
  // Folding hides only the map: the lookup belongs to whoever supplies the route state and runs
  // regardless. The choice also outlives a problem, so a map that was open comes back open once a
  // retry clears it.
  const [isOpen, setIsOpen] = useState(false);
  // While the route is loading there is neither a route nor a problem, so an open map shows the
  // bare stops without a line.
  const { route, problem, tryAgain } = routeState;
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View style={styles.header}>
        <Text.FieldLabel>Map</Text.FieldLabel>
        {!problem && (
          <Touchable
            accessibilityLabel={isOpen ? "Collapse" : "Expand"}
            accessibilityHint={isOpen ? "Collapse to hide map" : "Expand to view map"}
            hitSlop={{ top: 20, bottom: 20, left: 30, right: 30 }}
            onPress={() => setIsOpen(!isOpen)}
          >
            <View style={{ transform: [{ rotate: isOpen ? "90deg" : "270deg" }] }}>
              <ExpandCollapseIcon color={colors.action} />
            </View>
          </Touchable>
        )}
      </View>
      {isOpen && !problem && (
        <PlacesMap
          accessibilityLabel="Map of the route"
          places={route?.points ?? allStops}
          padding={40}
          markers={allStops}
          route={route && { places: route.points, color: colors.action }}
          style={styles.map}
        />
      )}
      {problem === "noRoute" && (
        <StyledText.BodySmall color={colors.danger} style={styles.problem}>
          No route could be found between the origin and destination.
        </StyledText.BodySmall>
      )}
      {problem === "unreachable" && (
        <View style={styles.problem}>
          <StyledText.BodySmall color={colors.danger}>The route couldn't be loaded.</StyledText.BodySmall>
          <CommonButton.Action onPress={tryAgain}>Try again</CommonButton.Action>
        </View>
      )}
    </View>
  );
}

/** The route of a trip that was asked for already. */
export const SavedRoute = ({ allStops }: { allStops: readonly MapPoint[] }) => (
  <MapSection allStops={allStops} routeState={useDrivingRoute(allStops)} />
);

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    height: 44,
    paddingHorizontal: 24,
  },
  map: { height: 246 },
  problem: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 24, paddingBottom: 12 },
});
