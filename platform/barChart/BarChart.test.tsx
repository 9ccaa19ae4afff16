/*
 * Renders one chart in the browser and selects its points by pointer and by arrow keys, reading
 * the choice from the rendered selection or from the slider's value text.
 */
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { BarChart } from "./BarChart";

const points = [100, 2500, -300, 1800].map((y, index) => ({ x: `Q${index + 1}`, y }));

const Chart = () => (
  <BarChart
    accessibilityLabel="Spend"
    points={points}
    ceiling={3250}
    height={300}
    padding={{ top: 50, right: 0, bottom: 50, left: 40 }}
    formatX={(x) => x}
    formatY={String}
    axisColor="gray"
    gridColor="silver"
    barColor="teal"
    describe={({ x, y }) => `${x}: ${y}`}
    renderSelected={({ point, top }) => <Text testID="selected">{`${point.x} ${point.y} at ${Math.round(top)}`}</Text>}
  />
);

const selected = page.getByTestId("selected");

test("the point under a finger is told for as long as it stays there, also one below zero", async () => {
  render(<Chart />);
  const chart = page.getByRole("slider", { name: "Spend" });
  const touch = async (type: string, label: string) => {
    // A label is centred on its point, so its middle falls into that point's slot.
    const { x, width } = page.getByText(label, { exact: true }).element().getBoundingClientRect();
    const at = { clientX: x + width / 2, clientY: 100, buttons: type === "pointerup" ? 0 : 1, bubbles: true };
    chart.element().dispatchEvent(new PointerEvent(type, at));
  };
  // Until the width is measured, a slot is 0 wide and Q2 has no label, so its arrival shows that
  // touches can be placed.
  await expect.element(page.getByText("Q2")).toBeVisible();
  await touch("pointerdown", "Q2");
  // Amounts have 300 - 50 - 50 = 200 pixels above a floor at 250: 250 - 2500 / 3250 * 200 is
  // 96.15. Q3 is below zero and gets no height, hence 250.
  await expect.element(selected).toHaveTextContent("Q2 2500 at 96");
  await touch("pointermove", "Q3");
  await expect.element(selected).toHaveTextContent("Q3 -300 at 250");
  await touch("pointerup", "Q3");
  await expect.element(selected).not.toBeInTheDocument();
});

test("the arrow keys go through the points", async () => {
  render(<Chart />);
  const chart = page.getByRole("slider", { name: "Spend" });
  await expect.element(chart).toBeVisible(); // else the Tab key can come first
  await userEvent.tab();
  // The first press selects the last point, Q4, and the second Q3. On the way right, Q4 is the
  // end, however many presses follow.
  await userEvent.keyboard("{ArrowLeft}{ArrowLeft}");
  await expect.element(chart).toHaveAttribute("aria-valuetext", "Q3: -300");
  await userEvent.keyboard("{ArrowRight}{ArrowRight}{ArrowRight}");
  await expect.element(selected).toHaveTextContent("Q4 1800");
});
