/*
 * Checks where the card's corner lands for triggers near the edges and for cards too high for
 * either side.
 */
import { expect, test } from "vitest";
import { placeCard } from "./placeCard";

/**
 * Spans 8 to 382 across and 50 to 750 down.
 */
const space = { x: 8, y: 50, width: 374, height: 700 };
const button = { width: 44, height: 44 };

test.each([
  { where: "at the top left", x: 16, y: 100, height: 200, expected: [16, 148] },
  { where: "at the top right", x: 330, y: 100, height: 200, expected: [143, 148] },
  { where: "at the bottom", x: 16, y: 700, height: 200, expected: [16, 496] },
  { where: "in the middle of the line", x: 170, y: 100, height: 200, expected: [8, 148] },
  { where: "with room for the menu on neither side", x: 16, y: 300, height: 500, expected: [16, 250] },
  { where: "of a menu as high as the screen", x: 16, y: 600, height: 700, expected: [16, 50] },
])("a trigger $where", ({ x, y, height, expected }) => {
  // In the middle of the line, 170 + 231 passes 382, so the card's right edge goes to 214. That
  // puts its left at -17, which is then moved to 8.
  const { left, top } = placeCard({ x, y, ...button }, space, { width: 231, height });
  expect([left, top]).toEqual(expected);
});
