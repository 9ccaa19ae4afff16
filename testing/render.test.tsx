/*
 * Checks that a press made through the browser's page reaches a component drawn by render, whose
 * new state then shows as text: Pressed 0 becomes Pressed 1.
 */
import { useState } from "react";
import { Pressable, Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "./render";

function Counter() {
  const [count, setCount] = useState(0);
  return (
    <Pressable onPress={() => setCount(count + 1)}>
      <Text>Pressed {count}</Text>
    </Pressable>
  );
}

test("a press reaches the component and redraws it", async () => {
  render(<Counter />);
  await page.getByText("Pressed 0").click();
  await expect.element(page.getByText("Pressed 1")).toBeVisible();
});
