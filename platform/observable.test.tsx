/*
 * Checks an observable by itself and through a component that draws its value.
 */
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { observable, useObservable } from "./observable";

const city = observable("Oslo");

function City() {
  return <Text>{useObservable(city)}</Text>;
}

test("a component shows the value it has now, also when it changed before the component was ready", async () => {
  render(<City />);
  // Set right after rendering, perhaps before the component has subscribed; React compares the
  // value again once it subscribes.
  city.set("Lima");
  await expect.element(page.getByText("Lima")).toBeVisible();
  city.set("Rome");
  await expect.element(page.getByText("Rome")).toBeVisible();
});

test("listeners hear changes alone, in the order of subscribing, until they end", () => {
  const count = observable(1);
  const heard: string[] = [];
  const endFirst = count.subscribe(() => heard.push(`first ${count.get()}`));
  count.subscribe(() => heard.push(`second ${count.get()}`));
  // 1 is already held, so nobody is told; 2 reaches both listeners and 3 the second alone.
  count.set(1);
  count.set(2);
  endFirst();
  count.set(3);
  expect(heard).toEqual(["first 2", "second 2", "second 3"]);
});
