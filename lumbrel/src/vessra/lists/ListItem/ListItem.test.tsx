/*
 * Checks the normal and small rows in a real browser, first by what their handlers hear and then
 * by what they show. The first test runs a table of cases through one helper that records every
 * call in order; the second renders rows of several kinds at once and looks for what appears and
 * what stays hidden.
 */
import type { ComponentProps } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { ListItem } from "./ListItem";
import { NavArrowMode } from "./settings";

type Props = ComponentProps<typeof ListItem.Normal>;

/**
 * Renders a row whose three handlers write to one array, and returns that array while it is still
 * empty; later taps fill it. The props are spread last, so a case can take a handler away by
 * passing undefined.
 */
const pressing = (props: Props) => {
  const heard: unknown[] = [];
  const row = (
    <ListItem.Normal
      title="Ada"
      onPress={() => heard.push("press")}
      onChecked={(isOn) => heard.push(isOn)}
      handleLongPress={() => heard.push("long press")}
      delayLongPress={200}
      {...props}
    />
  );
  renderThemed(row);
  return heard;
};

// The checked row hears false because a tap reports the opposite of checked. The check box alone
// hears true twice: its checked prop never changes, and the long press counts as another tap on
// the box.
test.each<{ name: string; props: Props; role: string; heard: unknown[] }>([
  { name: "a row", props: {}, role: "button", heard: ["press", "long press"] },
  {
    name: "a checked row",
    props: { multiSelect: true, checked: true },
    role: "checkbox",
    heard: [false, "long press"],
  },
  { name: "a disabled row", props: { multiSelect: true, disabled: true }, role: "checkbox", heard: [] },
  {
    name: "a check box alone",
    props: { multiSelect: true, onPress: undefined },
    role: "checkbox",
    heard: [true, true],
  },
])("$name hears a tap and a long press", async ({ props, role, heard }) => {
  const told = pressing(props);
  const target = page.getByRole(role);
  // force skips the browser driver's wait for an enabled element, which the disabled row would
  // never pass.
  await target.click({ force: true });
  // Held for 400 ms, well over the row's delayLongPress of 200.
  await target.click({ force: true, delay: 400 });
  expect(told).toEqual(heard);
});

// Each row stands for one rule, such as a small row that drops a text but keeps an element.
test("a row shows what there is room for", async () => {
  const press = vi.fn();
  renderThemed(
    <>
      <ListItem.Small title="Small" subtitle="no room" subtitleSoft=" at all" />
      <ListItem.Small title="Small" subtitle={<Text>element</Text>} />
      <ListItem.Normal title="Normal" subtitle="Budget" subtitleSoft=" of Ada" caption=", frozen" />
      <ListItem.Normal user={{ firstName: "alpha" }} title="Someone" />
      <ListItem.Normal title="Busy" value="$3.00" navArrowMode={NavArrowMode.Loading} onPress={press} />
      <ListItem.Normal title="Chosen" value="$4.00" isSelected />
      <ListItem.Normal title="Opens" isSelected navArrowMode={NavArrowMode.Visible} />
    </>,
  );
  // Found as one string, so subtitle, subtitleSoft and caption must share a single text element.
  await expect.element(page.getByText("Budget of Ada, frozen")).toBeVisible();
  await expect.element(page.getByText("element")).toBeVisible();
  // The initial made from "alpha"; without exact, any text with an "a" in it would match.
  await expect.element(page.getByText("A", { exact: true })).toBeVisible();
  await expect.element(page.getByRole("progressbar")).toBeVisible();
  // elements() doesn't wait, so this comes after the awaited checks have shown that the rows are
  // there.
  for (const hidden of [/no room/, "$3.00", "$4.00"]) expect(page.getByText(hidden).elements()).toEqual([]);
  // Two rows are selected, but the one with a visible arrow has no check mark. Both titles still
  // count as selected.
  expect(page.getByTestId("CheckMarkSVG").elements()).toHaveLength(1);
  expect(page.getByTestId("list item title selected").elements()).toHaveLength(2);
});
