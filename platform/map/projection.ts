/** A place on earth, in degrees. */
export interface Place {
  latitude: number;
  longitude: number;
}

/** Every tile is a square of so many points; at zoom level z, 2^z of them go around the earth. */
const tileSize = 256;

/** Tile services have no closer look. */
const closest = tileSize * 2 ** 18;

/** Beyond it maps end. */
const northmost = 85;

const earthsCircumference = 40_075_017; // metres at the equator

const radians = (degrees: number) => (degrees * Math.PI) / 180;

const clampedTo = (most: number, value: number) => Math.max(-most, Math.min(most, value));

/** Where a place lies on the square map of the whole earth, whose sides are 1 long. */
export function project({ latitude, longitude }: Place) {
  const angle = radians(clampedTo(northmost, latitude));
  return { x: (longitude + 180) / 360, y: (1 - Math.asinh(Math.tan(angle)) / Math.PI) / 2 };
}

type Frame = { width: number; height: number; padding: number };

/** How a map is drawn that shows all of the places, and at least so many degrees around them. */
export function mapView(places: readonly Place[], span: number, { width, height, padding }: Frame) {
  const corners = places.flatMap(({ latitude, longitude }) => [
    project({ latitude: latitude + span / 2, longitude: longitude - span / 2 }),
    project({ latitude: latitude - span / 2, longitude: longitude + span / 2 }),
  ]);
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const [west, east, north, south] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  const room = { x: (width - 2 * padding) / (east - west), y: (height - 2 * padding) / (south - north) };
  const scale = Math.max(tileSize, Math.min(closest, room.x, room.y));
  const left = ((west + east) / 2) * scale - width / 2;
  const top = ((north + south) / 2) * scale - height / 2;
  return {
    /** Points from the map's upper left corner. */
    at(place: Place) {
      const { x, y } = project(place);
      return { x: x * scale - left, y: y * scale - top };
    },
    /** Metres around a place as points. */
    lengthOf: (metres: number, { latitude }: Place) =>
      (metres * scale) / (earthsCircumference * Math.cos(radians(latitude))),
    tiles: tilesOf({ left, top, width, height, scale }),
  };
}

type Section = { left: number; top: number; width: number; height: number; scale: number };

/** Tiles are never drawn larger than they are, which would blur them. */
function tilesOf({ left, top, width, height, scale }: Section) {
  const zoom = Math.ceil(Math.log2(scale / tileSize));
  const count = 2 ** zoom;
  const size = scale / count;
  const within = (start: number, length: number) => {
    const first = Math.floor(start / size);
    return Array.from({ length: Math.floor((start + length) / size) - first + 1 }, (_, index) => first + index);
  };
  const rows = within(top, height).filter((y) => y >= 0 && y < count);
  return within(left, width).flatMap((column) =>
    rows.map((y) => {
      const x = ((column % count) + count) % count; // around the earth
      return { zoom, x, y, left: column * size - left, top: y * size - top, size };
    }),
  );
}

export type Tile = ReturnType<typeof tilesOf>[number];
