import { expect, test } from "vitest";
import { placeCard } from "./placeCard";

const screen = { width: 390, height: 800 };
const card = { width: 231, height: 200 };
const button = { width: 44, height: 44 };

test.each([
  { where: "at the top left", variant: "ios", x: 10, y: 100, expected: [10, 100] },
  { where: "at the top left", variant: "android", x: 10, y: 100, expected: [10, 148] },
  { where: "at the top right", variant: "ios", x: 340, y: 100, expected: [153, 100] },
  { where: "at the bottom", variant: "ios", x: 10, y: 750, expected: [10, 434] },
  { where: "at the bottom", variant: "android", x: 10, y: 750, expected: [10, 506] },
  {
    where: "in the middle, which would push the card out on the left",
    variant: "ios",
    x: 170,
    y: 100,
    expected: [0, 100],
  },
  {
    where: "just fitting, which would push the card out below",
    variant: "android",
    x: 10,
    y: 590,
    expected: [10, 600],
  },
] as const)("a trigger $where on $variant", ({ variant, x, y, expected }) => {
  const { left, top } = placeCard({ x, y, ...button }, screen, card, variant);
  expect([left, top]).toEqual(expected);
});
