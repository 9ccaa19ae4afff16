/*
 * Draws a map whose tile addresses lead nowhere, then checks that failed pictures end the waiting
 * and that the pin stands where its place is.
 */
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { MapView } from "./MapView";

const home = { latitude: 43.66, longitude: -70.25 };

test("a map whose pictures can't be had still shows its marks, and no longer waits", async () => {
  render(
    <MapView
      accessibilityLabel="Home"
      places={[home]}
      markers={[home]}
      tilesAddress="/gone/{z}/{x}/{y}.png"
      loadingIndicator={<Text>Loading</Text>}
      style={{ width: 300, height: 200 }}
    />,
  );
  const map = page.getByRole("img", { name: "Home" });
  // Pictures exist only after onLayout has told the map its size, hence the polling.
  await expect
    .poll(() => map.element().querySelector("img")?.getAttribute("src"))
    .toMatch(/^\/gone\/\d+\/\d+\/\d+\.png$/);
  await expect.element(page.getByText("Loading")).not.toBeInTheDocument();
  // A lone place lies in the middle of 300 by 200, and the path's lowest point is the pin's tip:
  // 150, 100.
  const pin = map.element().querySelector("svg path")!.getBoundingClientRect();
  const { left, top } = map.element().getBoundingClientRect();
  expect([pin.left + pin.width / 2 - left, pin.bottom - top].map(Math.round)).toEqual([150, 100]);
});
