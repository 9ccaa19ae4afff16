/*
 * Draws the stops of a route as a list that can be dragged, and turns each drag, picked address,
 * deletion and addition into an update that it hands to change. The caller owns the stops; no copy
 * is kept here. An address comes back from another screen through a callback, possibly long after
 * the row was drawn, so picking and deleting work on the list as it is by then and find their stop
 * by its id.
 */
import { StyleSheet, View } from "react-native";
import { AddressAutoCompleteVariant } from "~/app/core/addresses";
import { openScreen } from "~/app/core/navigation";
import { CommonButton, OrvaneIcons, SelectionField, Text, useTheme } from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { DragHandle, DragList } from "~/platform/dragList/DragList";
import { createDefaultWaypoint, type Waypoint } from "./waypoints";

type RouteStopsListProps = {
  waypoints: readonly Waypoint[];
  /** Is given the change, since others may have come while an address was looked for. */
  change(update: (waypoints: readonly Waypoint[]) => readonly Waypoint[]): void;
};

/** The stops of a trip, in the order in which somebody drove to them. */
export function RouteStopsList({ waypoints, change }: RouteStopsListProps) {
  const { colors } = useTheme();
  // Decides both the END mark and whether stops can be deleted. With two stops it is 1, so no row
  // gets a delete button; with three it is 2, and each row gets one. START is tested first, so a
  // lone stop counts as the start.
  const last = waypoints.length - 1;
  // Rows are matched by id and not by index, because an index may belong to another stop once the
  // list has been reordered. A new stop goes to the end, so it becomes END and the former last one
  // turns into MIDDLE.
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View style={styles.header}>
        <Text.FieldLabel>
          Route<Text.FieldLabel color={colors.danger}>*</Text.FieldLabel>
        </Text.FieldLabel>
      </View>
      <DragList
        data={waypoints}
        keyExtractor={({ id }) => id}
        onReorder={(moved) => change(() => moved)}
        renderItem={({ item, index }) => (
          <RouteStopItem
            stop={item}
            position={index === 0 ? "START" : index === last ? "END" : "MIDDLE"}
            onPicked={(picked) =>
              change((before) => before.map((one) => (one.id === item.id ? { ...one, ...picked } : one)))
            }
            onDeletePress={last > 1 ? () => change((before) => before.filter(({ id }) => id !== item.id)) : undefined}
          />
        )}
      />
      <View style={styles.add}>
        <CommonButton.Action onPress={() => change((before) => [...before, createDefaultWaypoint()])}>
          + Add stop
        </CommonButton.Action>
      </View>
    </View>
  );
}

/**
 * The text serves three times: as the placeholder of an empty stop, as the title of the address
 * screen, and in the accessibility labels while there is no address. The colors are keys of the
 * theme, and "as const" keeps them narrow enough to index it.
 */
const positions = {
  START: { text: "Start address", Icon: OrvaneIcons.CircleClose, color: "iconInfo", size: 20 },
  MIDDLE: { text: "Enter address", Icon: OrvaneIcons.CircleOpen, color: "iconInfo", size: 20 },
  END: { text: "End address", Icon: OrvaneIcons.MapPin, color: "iconDanger", size: 16 },
} as const;

type RouteStopItemProps = {
  stop: Waypoint;
  position: keyof typeof positions;
  /**
   * Comes without an id, so that spreading it over the stop keeps the id by which the list finds
   * and keys it.
   */
  onPicked(picked: Omit<Waypoint, "id">): void;
  /** A route has two stops at least. */
  onDeletePress?(): void;
};

function RouteStopItem({ stop, position, onPicked, onDeletePress }: RouteStopItemProps) {
  const { colors } = useTheme();
  const { text, Icon, color, size } = positions[position];
  // Both line pieces are drawn in every row, and the outer ones at the two ends merely get no
  // color. Leaving one out would let the other fill its space and push the icon out of the middle.
  return (
    <View style={[styles.stop, { backgroundColor: colors.background }]}>
      <DragHandle accessibilityLabel={`Place of ${stop.address || text}`}>
        <View style={styles.handle}>
          <OrvaneIcons.HandleDrag size={20} fill={colors.iconSecondary} />
        </View>
      </DragHandle>
      <View style={styles.icon}>
        <View style={[styles.line, position !== "START" && { backgroundColor: colors.iconSecondary }]} />
        <Icon size={size} fill={colors[color]} />
        <View style={[styles.line, position !== "END" && { backgroundColor: colors.iconSecondary }]} />
      </View>
      <View style={styles.address}>
        <SelectionField
          leftAlign
          hideNavArrow
          hideSeparator
          placeholder={text}
          value={stop.address}
          onPress={() =>
            openScreen("AddressAutocomplete", {
              title: text,
              canManuallyAddAddress: false,
              variant: AddressAutoCompleteVariant.REIMBURSEMENT,
              // Passes on these three fields by name, so nothing else that the address screen may
              // hand over ends up in the waypoint.
              onChangeForReimbursement: ({ address, googlePlaceId, coordinates }) =>
                onPicked({ address, googlePlaceId, coordinates }),
            })
          }
          testID="travel input selection field"
        />
      </View>
      {onDeletePress && (
        <Touchable
          accessibilityLabel={`Delete ${stop.address || text}`}
          dataSet={{ ddActionName: "Delete stop" }}
          hitSlop={12}
          onPress={onDeletePress}
        >
          <View style={styles.handle}>
            <OrvaneIcons.Close size={20} />
          </View>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The row centers its children, so the icon column has to stretch itself to the full height;
 * without that the lines with flex 1 would have no room to grow into.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 24, paddingTop: 16 },
  stop: { flexDirection: "row", alignItems: "center", minHeight: 56 },
  handle: { padding: 12 },
  icon: { width: 24, alignItems: "center", alignSelf: "stretch", gap: 4 },
  line: { flex: 1, width: 1 }, // joins it to the next stop
  address: { flex: 1 },
  add: { height: 64, alignItems: "flex-start", justifyContent: "center", paddingHorizontal: 8 },
});
