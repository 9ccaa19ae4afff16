/*
 * Runs a stack inside the first of two tabs in a browser and checks what a person leaves and finds
 * again, and where the focus goes. Before each test the whole tree is rendered anew, a note is
 * typed and the list scrolled; the tests then move about through the shared navigation ref or the
 * tab bar's buttons. Typed text and scroll position live only in the page's elements, so they
 * survive only if a covered screen stays mounted.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { useLayoutEffect, useRef, useState } from "react";
import { Pressable, ScrollView, Text, TextInput, View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { button, field } from "~/testing/screen";
import { holdFocus } from "./focus";
import { createStackNavigator } from "./stackNavigator";
import { createTabNavigator, type TabBarProps } from "./tabNavigator";

const Stack = createStackNavigator();
const Tabs = createTabNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
/**
 * Counts the draws of Notes. It is cleared before each render, so one call means that nothing
 * after the first draw caused another.
 */
const timesDrawn = vi.fn();

function Notes() {
  timesDrawn();
  return (
    <ScrollView testID="notes">
      <TextInput aria-label="Note" />
      <View style={{ height: 3000 }} />
    </ScrollView>
  );
}

function Sheet() {
  const view = useRef<View>(null);
  // Whatever holdFocus returns becomes the effect's cleanup, which React runs when the sheet goes.
  // The view's tabIndex of -1 lets scripts focus it while Tab passes it by.
  useLayoutEffect(() => holdFocus(view.current as unknown as HTMLElement), []);
  return (
    <View ref={view} tabIndex={-1}>
      <Text>The sheet</Text>
    </View>
  );
}

/** Each goes once it is decided on. */
function Requests() {
  const [waiting, setWaiting] = useState(["Ada", "Mina", "Noah"]);
  return waiting.map((name) => (
    <Pressable key={name} role="button" onPress={() => setWaiting(waiting.filter((other) => other !== name))}>
      <Text>{name}</Text>
    </Pressable>
  ));
}

/**
 * getId tells pages apart by their id: ids 1, 2 and 3 make three screens on top of each other
 * instead of one whose parameters change.
 */
const NotesStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="notes" component={Notes} />
    <Stack.Screen name="page" getId={({ params }) => (params as { id?: string })?.id}>
      {({ route }) => <Text>{`Page ${(route.params as { id?: string })?.id}`}</Text>}
    </Stack.Screen>
    <Stack.Screen name="requests" component={Requests} />
    <Stack.Screen name="sheet" component={Sheet} options={{ presentation: "transparentModal" }} />
  </Stack.Navigator>
);

const Bar = ({ state, navigation }: TabBarProps) =>
  state.routes.map(({ key, name }) => (
    <Pressable
      key={key}
      role="button"
      onPress={() => {
        // The event goes to the pressed tab's route alone, and before navigate, while the tab open
        // so far still has the focus: a listener can then tell a press on the open tab from a
        // switch.
        navigation.emit({ type: "tabPress", target: key, canPreventDefault: true });
        navigation.navigate(name);
      }}
    >
      <Text>{name}</Text>
    </Pressable>
  ));

const note = field("Note");
const notes = () => page.getByTestId("notes").element();

beforeEach(async () => {
  timesDrawn.mockClear();
  render(
    <NavigationContainer ref={navigation}>
      <Tabs.Navigator tabBar={Bar}>
        <Tabs.Screen name="First" component={NotesStack} />
        <Tabs.Screen name="Second">{() => <Text>Another place</Text>}</Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  // fill waits for the field, so the list is there to be scrolled afterwards. React holds no value
  // for the field, so typing doesn't draw Notes again.
  await note.fill("Buy stamps");
  notes().scrollTop = 700;
});

async function expectAsLeft() {
  await expect.element(note).toBeVisible();
  await expect.element(note).toHaveValue("Buy stamps");
  expect(notes().scrollTop).toBe(700);
  expect(timesDrawn).toHaveBeenCalledTimes(1);
}

test("a screen is found as it was left, and isn't drawn for what happens above it", async () => {
  for (const id of ["1", "2", "3"]) navigation.navigate("page", { id });
  await expect.element(page.getByText("Page 3")).toBeVisible();
  await expect.element(page.getByText("Page 2")).not.toBeVisible();
  await expect.element(note).not.toBeVisible();
  await button("First").click(); // the open tab leads back to its first screen
  await expect.element(page.getByText("Page 3")).not.toBeInTheDocument();
  await expectAsLeft();

  await button("Second").click();
  await expect.element(page.getByText("Another place")).toBeVisible();
  await expect.element(note).not.toBeVisible();
  await button("First").click();
  await expectAsLeft();
});

test("what lies behind a sheet is seen and out of reach, and has the focus again afterwards", async () => {
  note.element().focus();
  navigation.navigate("sheet");
  await expect.element(page.getByText("The sheet")).toBeVisible();
  await expect.element(note).toBeVisible();
  // Nothing in the sheet can be reached by Tab, so the presses could wander into the notes if
  // these weren't shut off.
  await userEvent.keyboard("{Tab}{Tab}{Tab}");
  expect(notes().contains(document.activeElement)).toBe(false);
  navigation.goBack();
  await expect.element(page.getByText("The sheet")).not.toBeInTheDocument();
  await expect.element(note).toHaveFocus();
});

const outline = (element: Element) => getComputedStyle(element).outlineStyle;

test("whoever types on a phone finds no keyboard after a sheet, and no ring around what has the focus", async () => {
  await note.click();
  await userEvent.keyboard("!");
  navigation.navigate("sheet");
  await expect.element(page.getByText("The sheet")).toBeVisible();
  navigation.goBack();
  await expect.element(page.getByText("The sheet")).not.toBeInTheDocument();
  // Waiting for the focus to land somewhere comes first: while it is still on the body, the next
  // check would pass too early.
  await vi.waitFor(() => expect(document.activeElement).not.toBe(document.body));
  await expect.element(note).not.toHaveFocus();
  button("Second").element().focus();
  expect(outline(button("Second").element())).toBe("none");
  await userEvent.keyboard("{Shift>}{Tab}{/Shift}");
  expect(outline(document.activeElement!)).not.toBe("none");
});

test("a new screen has the focus, though a field below it had it", async () => {
  note.element().focus();
  navigation.navigate("page", { id: "1" });
  // An input has no text content, so this fails until the focus has left the note.
  await vi.waitFor(() => expect(document.activeElement).toHaveTextContent("Page 1"));
});

test("whoever decides by keys has the focus on the next row when one goes, and on the screen after the last", async () => {
  navigation.navigate("requests");
  await vi.waitFor(() => expect(document.activeElement).toHaveTextContent("AdaMinaNoah"));
  // From the screen, the first Tab leads to Ada and the second to Mina; Enter takes Mina away, and
  // Noah is the next row.
  await userEvent.keyboard("{Tab}{Tab}{Enter}");
  await expect.element(button("Noah")).toHaveFocus();
  await userEvent.keyboard("{Enter}");
  // Noah was the last row, so the screen gets the focus. Its whole text is now Ada; the anchors
  // rule out the body, which also holds the tab bar's names.
  await vi.waitFor(() => expect(document.activeElement).toHaveTextContent(/^Ada$/));
  await expect.element(button("Ada")).not.toHaveFocus();
});
