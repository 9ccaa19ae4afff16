/*
 * Pins the line decoder to three points, whose latitudes grow and whose longitudes fall below
 * zero.
 */
import { expect, test } from "vitest";
import { pointsOf } from "./directions";

test("a line is read as the directions service writes it", () => {
  expect(pointsOf("_p~iF~ps|U_ulLnnqC_mqNvxq`@")).toEqual([
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 43.252, longitude: -126.453 },
  ]);
});
