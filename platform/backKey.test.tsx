/*
 * Goes back in the page's real history and checks who gets the press: a handler, the navigator, an
 * open dialog or the page below the app. The tests share one history and the guard's module state.
 * So beforeAll builds the two spare entries once, and a test has to leave the history at its top,
 * step 2, for the next.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { useState } from "react";
import { Modal, Text } from "react-native";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { addBackHandler, setNavigatorBack } from "./backKey";
import { createStackNavigator } from "./stackNavigator";
import { WebView } from "./WebView";

const Stack = createStackNavigator<{ List: undefined; Details: undefined }>();
const navigation = createNavigationContainerRef<{ List: undefined; Details: undefined }>();
const undo: (() => void)[] = [];

function App() {
  return (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="List">{() => <Text>The list</Text>}</Stack.Screen>
        <Stack.Screen name="Details">{() => <Text>The details</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function Question() {
  const [isOpen, setOpen] = useState(true);
  return (
    <Modal visible={isOpen} onRequestClose={() => setOpen(false)}>
      <Text>Sure?</Text>
    </Modal>
  );
}

/**
 * The remover may run twice, in a test and again in afterEach: the second call finds nothing to
 * remove.
 */
function listen(name: string, heard: string[], isTaking: boolean) {
  const remove = addBackHandler(() => {
    heard.push(name);
    return isTaking;
  });
  undo.push(remove);
  return remove;
}

/** Also waits until the answer to the press has brought the history back to its top. */
async function pressBack(times = 1) {
  // The step is still 2 right after history.back, so the poll alone could pass before the press
  // has happened; the first popstate shows that it has.
  const pressed = new Promise((resolve) => addEventListener("popstate", resolve, { once: true }));
  for (let press = 0; press < times; press += 1) history.back();
  await pressed;
  await expect.poll(() => history.state.step).toBe(2);
}

beforeAll(async () => {
  // Adding a handler starts the history guard, which stays when the handler is removed at once.
  addBackHandler(() => false)();
  // From step 0, each Shift adds one spare entry: 1, then 2. Dispatched events wouldn't do, as the
  // guard counts trusted ones only.
  await userEvent.keyboard("{Shift}{Shift}"); // nobody goes back before they have touched the page
  await vi.waitFor(() => expect(history.state.step).toBe(2));
});

afterEach(() => {
  vi.restoreAllMocks();
  for (const remove of undo.splice(0)) remove();
  setNavigatorBack(undefined);
});

test("the browser's back button walks the app's screens, press after press", async () => {
  render(<App />);
  setNavigatorBack(() => {
    if (!navigation.canGoBack()) return false;
    navigation.goBack();
    return true;
  });
  // Four rounds are more than the two spare entries, so the history has to climb back after a
  // press.
  for (let visit = 0; visit < 4; visit += 1) {
    await expect.element(page.getByText("The list")).toBeVisible();
    navigation.navigate("Details");
    await expect.element(page.getByText("The details")).toBeVisible();
    await pressBack();
  }
  await expect.element(page.getByText("The list")).toBeVisible();
});

test("the newest handler is asked first, and one that takes the press ends it, by key or button", async () => {
  const heard: string[] = [];
  setNavigatorBack(() => heard.push("navigator") > 0);
  listen("screen", heard, true);
  const close = listen("search", heard, false);
  await pressBack();
  await userEvent.keyboard("{Escape}");
  expect(heard.splice(0)).toEqual(["search", "screen", "search", "screen"]);
  close();
  await pressBack();
  expect(heard).toEqual(["screen"]);
});

test("a press closes an open dialog and reaches nothing behind it", async () => {
  const heard: string[] = [];
  listen("screen", heard, true);
  render(<Question />);
  await expect.element(page.getByText("Sure?")).toBeVisible();
  await pressBack();
  await expect.element(page.getByText("Sure?")).not.toBeInTheDocument();
  // Handlers are asked only when an Escape key reaches the window unprevented, so an empty list
  // means that the dialog kept it.
  expect(heard).toEqual([]);
});

test("an impatient second press doesn't leave the app", async () => {
  const heard: string[] = [];
  listen("screen", heard, true);
  await pressBack(2);
  // A second press that lands while the history is on its way up is sent back without asking a
  // handler, so the exact count isn't fixed.
  expect(heard.length).toBeGreaterThan(0);
  heard.length = 0;
  await pressBack();
  expect(heard).toEqual(["screen"]);
});

test("a press that nothing takes leaves the app", async () => {
  const heard: string[] = [];
  listen("screen", heard, false);
  // With go mocked, the history stays at step 1, and pressBack would wait for step 2 in vain.
  const go = vi.spyOn(history, "go").mockReturnValue();
  history.back();
  await vi.waitFor(() => expect(go).toHaveBeenCalledExactlyOnceWith(-2)); // past the app's first entry, from the one above it
  expect(heard).toEqual(["screen"]);
  // returnToTop moves by history.go, so the real one has to be back before the pointerdown.
  go.mockRestore();
  window.dispatchEvent(new Event("pointerdown")); // the user stays after all
  await expect.poll(() => history.state.step).toBe(2);
});

test("each press is heard after another site's page has gone, whatever was opened there", async () => {
  const heard: string[] = [];
  listen("screen", heard, true);
  // A hash set while the page still loads would replace its entry; 50 ms after the load it adds
  // one, and the message tells that it is there.
  const html = `<script>onload = () => setTimeout(() => { location.hash = "next"; parent.postMessage("next", "*"); }, 50)</script>`;
  const uri = URL.createObjectURL(new Blob([html], { type: "text/html" }));
  const next = vi.fn();
  const { unmount } = render(<WebView uri={uri} title="Bank" onMessage={next} />);
  await vi.waitFor(() => expect(next).toHaveBeenCalled());
  unmount();
  // pressBack won't do here: once a frame has left entries, the top lies above step 2.
  for (const presses of [1, 2, 3]) {
    history.back();
    await vi.waitFor(() => expect(heard).toHaveLength(presses));
    await new Promise((resolve) => setTimeout(resolve, 100)); // until the history is at its top again
  }
});
