/*
 * Draws a still map from tile pictures, with an SVG of circle, route and pins on top. The outer
 * view learns its size from onLayout and hands it to the content, which has one projection
 * computed from places, size and padding. Pictures and marks both take their positions from that
 * projection, so they stay aligned. The marks don't depend on the pictures, while the loading
 * indicator goes once every picture has either loaded or failed.
 */
import { type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { mapView, type Place, type Tile } from "./projection";

export type MapViewProps = {
  /** What the map shows: all of these, and at least so many degrees around them. */
  places: readonly Place[];
  /**
   * In degrees, half of it on each side of every place; 0.01 when left out.
   */
  span?: number;
  /** How far the places stay away from the edges. */
  padding?: number;
  markers?: readonly Place[];
  markerColor?: string;
  circle?: { centre: Place; metres: number; fill: string; outline: string };
  route?: { places: readonly Place[]; color: string };
  /** An address with "{z}", "{x}" and "{y}" in it, where pictures of the earth lie. Without them the marks stand alone. */
  tilesAddress: string;
  isDark?: boolean;
  /** Shown until the pictures have come. */
  loadingIndicator?: ReactNode;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
};

/** A map that stands still. */
export function MapView({ style, accessibilityLabel, isDark = false, ...map }: MapViewProps) {
  // Zero until the first layout. Nothing is drawn then, nor without places, whose smallest and
  // largest coordinates would be infinite and leave no usable scale.
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <View
      role="img"
      aria-label={accessibilityLabel}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      style={[styles.map, isDark && styles.dark, style]}
    >
      {size.width > 0 && size.height > 0 && map.places.length > 0 && <Content {...map} {...size} isDark={isDark} />}
    </View>
  );
}

type ContentProps = Omit<MapViewProps, "accessibilityLabel" | "style"> & { width: number; height: number };

function Content({ places, span = 0.01, padding = 0, width, height, tilesAddress, ...props }: ContentProps) {
  const { markers = [], markerColor = "#c5221f", circle, route } = props;
  const { at, lengthOf, tiles } = mapView(places, span, { width, height, padding });
  // Relies on at() giving x before y: points at 10, 20 and 30, 40 become "10,20 30,40".
  const pointsOf = (line: readonly Place[]) => line.map((place) => Object.values(at(place)).join()).join(" ");
  // Each replace fills only the first occurrence. The joined addresses also serve as the key of
  // Tiles, so another set of pictures mounts it anew.
  const addressOf = ({ zoom, x, y }: Tile) =>
    tilesAddress.replace("{z}", String(zoom)).replace("{x}", String(x)).replace("{y}", String(y));
  const middle = circle && at(circle.centre);
  return (
    <>
      <Tiles
        key={tiles.map(addressOf).join()}
        tiles={tiles}
        addressOf={addressOf}
        isDark={props.isDark}
        loadingIndicator={props.loadingIndicator}
      />
      <svg width={width} height={height} style={{ position: "absolute" }} aria-hidden>
        {circle && middle && (
          <circle
            cx={middle.x}
            cy={middle.y}
            r={lengthOf(circle.metres, circle.centre)}
            fill={circle.fill}
            stroke={circle.outline}
          />
        )}
        {route && (
          <polyline
            points={pointsOf(route.places)}
            fill="none"
            stroke={route.color}
            strokeWidth={3}
            strokeLinejoin="round"
            strokeLinecap="round"
          />
        )}
        {markers.map((marker, index) => {
          // The pin's path has its tip at 0, 0, so moving the group to x, y puts the tip on the
          // place.
          const { x, y } = at(marker);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a route may pass a place twice
            <g key={index} transform={`translate(${x} ${y})`}>
              <path d={pin} fill={markerColor} stroke="white" strokeWidth={1.5} />
              <circle cy={-21} r={4} fill="white" />
            </g>
          );
        })}
      </svg>
    </>
  );
}

/** Its tip marks the place. */
const pin = "M0 0C-2-8-10-13-10-21a10 10 0 0 1 20 0C10-13 2-8 0 0Z";

type TilesProps = Pick<MapViewProps, "isDark" | "loadingIndicator"> & {
  tiles: Tile[];
  addressOf(tile: Tile): string;
};

function Tiles({ tiles, addressOf, isDark, loadingIndicator }: TilesProps) {
  // Counts loads and failures alike: with six tiles, the sixth of either kind takes the indicator
  // away. The count doesn't go back by itself; a new key from Content starts it at 0 again.
  const [settled, setSettled] = useState(0);
  const settle = () => setSettled((count) => count + 1);
  return (
    <>
      <div style={{ position: "absolute", inset: 0, filter: isDark ? nightColors : undefined }}>
        {tiles.map((tile) => (
          <img
            key={addressOf(tile)}
            src={addressOf(tile)}
            alt=""
            draggable={false}
            onLoad={settle}
            onError={settle}
            style={{ position: "absolute", left: tile.left, top: tile.top, width: tile.size, height: tile.size }}
          />
        ))}
      </div>
      {settled < tiles.length && <View style={styles.loading}>{loadingIndicator}</View>}
    </>
  );
}

/** Turns paper black and keeps water blue. */
const nightColors = "invert(0.88) hue-rotate(180deg)";

/**
 * Tiles can reach past the map's edges, so without the hidden overflow they would cover what lies
 * beside it.
 */
const styles = StyleSheet.create({
  map: { overflow: "hidden", backgroundColor: "#ecebe4" },
  dark: { backgroundColor: "#2b2c30" },
  loading: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
