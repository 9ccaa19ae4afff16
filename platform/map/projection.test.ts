/*
 * Checks the projection by numbers: one known tile, places kept inside the padding, tiles that
 * reach the far edges, and metres turned into points.
 */
import { expect, test } from "vitest";
import { mapView, type Place, project } from "./projection";

const frame = { width: 390, height: 290, padding: 40 };
const home = { latitude: 43.66, longitude: -70.25 };
const office = { latitude: 42.36, longitude: -71.06 };

test("a place lies where tile services expect it", () => {
  const { x, y } = project({ latitude: 51.5074, longitude: -0.1278 });
  expect([x * 2 ** 10, y * 2 ** 10].map(Math.floor)).toEqual([511, 340]);
});

// With a span of 0, one place given twice has no extent; the division gives infinity, and the
// closest scale takes over.
test.each([
  ["one place", [home], 0.025],
  ["a route", [home, { latitude: 43, longitude: -70.6 }, office], 0],
  ["the same place twice", [home, home], 0],
  ["places on both sides of the earth", [home, { latitude: -33.9, longitude: 151.2 }], 0],
])("%s is in sight, within the padding, and tiles cover the whole map", (_, places: Place[], span) => {
  const { at, tiles } = mapView(places, span, frame);
  for (const { x, y } of places.map(at)) {
    expect(x).toBeGreaterThanOrEqual(39.99);
    expect(x).toBeLessThanOrEqual(350.01);
    expect(y).toBeGreaterThanOrEqual(39.99);
    expect(y).toBeLessThanOrEqual(250.01);
  }
  expect(Math.min(...tiles.map(({ left }) => left))).toBeLessThanOrEqual(0);
  expect(Math.max(...tiles.map(({ left, size }) => left + size))).toBeGreaterThanOrEqual(390);
  expect(Math.max(...tiles.map(({ top, size }) => top + size))).toBeGreaterThanOrEqual(290);
  // A tile is drawn more than 128 and at most 256 wide, so 390 by 290 touches at most 5 columns
  // and 4 rows.
  expect(tiles.length).toBeLessThanOrEqual(20);
});

test("a circle of 750 metres is as large as its metres", () => {
  const { at, lengthOf } = mapView([home], 0.025, frame);
  const north = at({ ...home, latitude: home.latitude + 750 / 111_195 });
  // On the map y grows southwards, so the northern point has the smaller one; 0 digits allow a
  // difference below half a point.
  expect(lengthOf(750, home)).toBeCloseTo(at(home).y - north.y, 0);
});
