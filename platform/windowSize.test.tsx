/*
 * Checks that the app's size is that of the element with the id "root", both when asked directly
 * and through the hook, which must draw again once the column narrows.
 */
import { Text } from "react-native";
import { expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { useWindowSize, windowSize } from "./windowSize";

function Size() {
  const { width, height } = useWindowSize();
  return (
    <Text>
      {width} x {height}
    </Text>
  );
}

test("measures the app's own column, also after it changed", async () => {
  const root = document.body.appendChild(Object.assign(document.createElement("div"), { id: "root" }));
  onTestFinished(() => root.remove());
  // Fixed lengths keep the expected numbers independent of the browser's window.
  root.style.cssText = "position: fixed; width: 300px; height: 500px";
  expect(windowSize()).toEqual({ width: 300, height: 500 });
  render(<Size />);
  await expect.element(page.getByText("300 x 500")).toBeVisible();
  root.style.width = "200px";
  await expect.element(page.getByText("200 x 500")).toBeVisible();
});
