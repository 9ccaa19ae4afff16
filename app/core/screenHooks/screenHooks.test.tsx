/*
 * Mounts small components around the hooks for intervals, selection, screen focus and tabs, and
 * watches them in a browser page. The interval and stack tests collect what the callbacks report
 * in one shared list, emptied before each test; the other two read the page itself. Steps wait for
 * the page before they go on, because React may draw and run effects later than the call that
 * caused them.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { useState } from "react";
import { Pressable, ScrollView, Text, View } from "react-native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { createStackNavigator } from "~/platform/stackNavigator";
import { createTabNavigator, type TabBarProps } from "~/platform/tabNavigator";
import { render } from "~/testing/render";
import { useBottomTabBarHeight, useScrollToTopScrollView } from "./bottomTabs";
import { MultiSelectProvider, useMultiSelect, useMultiSelectContext } from "./multiSelect";
import { useBeforeRemove, useNavigationComponentDidAppear } from "./screenFocus";
import { useInterval } from "./useInterval";

const heard: string[] = [];
beforeEach(() => void heard.splice(0));
afterEach(() => void vi.useRealTimers());

function Ticking({ name, delay }: { name: string; delay: number | null }) {
  useInterval(() => heard.push(name), delay);
  return <Text>{`${name} ${delay}`}</Text>;
}

test("an interval keeps its pace while its callback changes, and rests while it has none", async () => {
  // Only intervals stand still until the test moves them; timeouts run on as usual.
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  const { rerender, unmount } = render(null);
  const show = async (name: string, delay: number | null) => {
    rerender(<Ticking name={name} delay={delay} />);
    await expect.element(page.getByText(`${name} ${delay}`)).toBeVisible();
    // The text can show before the effect has run, and time moved on too early would miss the
    // timer.
    await expect.poll(() => vi.getTimerCount()).toBe(delay === null ? 0 : 1);
  };
  await show("a", 1000);
  vi.advanceTimersByTime(600);
  await show("b", 1000);
  // 600 + 500 = 1100 ms pass the 1000 mark once, when the callback is already that of "b". Had the
  // new callback started the interval anew, only 500 ms would count and nothing would be heard.
  vi.advanceTimersByTime(500);
  expect(heard).toEqual(["b"]);
  await show("b", null);
  vi.advanceTimersByTime(5000);
  // "c" starts from zero, so 1000 ms give one call. The 5000 ms without a delay and the 5000 ms
  // after unmounting add none.
  await show("c", 1000);
  vi.advanceTimersByTime(1000);
  unmount();
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual(["b", "c"]);
});

function Row() {
  const { selectedItems, setSelectedItems } = useMultiSelectContext();
  return (
    <Pressable role="button" onPress={() => setSelectedItems((before) => [...before, { id: "lunch" }])}>
      <Text>Add to {selectedItems.length}</Text>
    </Pressable>
  );
}

function SelectionScreen() {
  const state = useMultiSelect({ subHeader: "Nothing" });
  // Holds on to the object of the first draw, whose setter has to work after later draws too.
  const [first] = useState(state);
  return (
    <MultiSelectProvider value={state}>
      <Text>{`${state.subHeader}, ${state.selectedItems.length} selected`}</Text>
      <Pressable role="button" onPress={() => first.setSubHeader("Lunch")}>
        <Text>Describe</Text>
      </Pressable>
      <Row />
    </MultiSelectProvider>
  );
}

test("a list, its rows and its header share one selection", async () => {
  render(<SelectionScreen />);
  await page.getByText("Add to 0").click();
  // The label carries the count, so this button is found only once the first press has been drawn.
  // Both items have the same id and still count as two.
  await page.getByText("Add to 1").click();
  await page.getByText("Describe").click();
  await expect.element(page.getByText("Lunch, 2 selected")).toBeVisible();
});

type Routes = { list: undefined; details: undefined };
const Stack = createStackNavigator<Routes>();

function List() {
  useNavigationComponentDidAppear(() => void heard.push("list appears"));
  return <Text>The list</Text>;
}

function Details() {
  useBeforeRemove(() => void heard.push("details go"));
  return <Text>The details</Text>;
}

test("a screen hears when it appears and when it is about to go", async () => {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="list" component={List} />
        <Stack.Screen name="details" component={Details} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await expect.element(page.getByText("The list")).toBeVisible();
  navigation.navigate("details");
  await expect.element(page.getByText("The details")).toBeVisible();
  navigation.goBack();
  // `beforeRemove` is sent while the details are still in the stack, and the list gains focus only
  // after they have gone, hence this order.
  await vi.waitFor(() => expect(heard).toEqual(["list appears", "details go", "list appears"]));
});

const Tabs = createTabNavigator();

/**
 * Only sends the event and switches no tab, so the scroll has to come from whatever listens to
 * `tabPress`.
 */
const TabBar = ({ state, navigation }: TabBarProps) => (
  <Pressable
    role="tab"
    onPress={() => navigation.emit({ type: "tabPress", target: state.routes[0]?.key, canPreventDefault: true })}
  >
    <Text>Home</Text>
  </Pressable>
);

function Home() {
  const barHeight = useBottomTabBarHeight();
  return (
    <ScrollView ref={useScrollToTopScrollView()} testID="content">
      <View style={{ height: 3000 }} />
      <Text>{barHeight > 0 ? "Above the tabs" : "No tabs"}</Text>
    </ScrollView>
  );
}

test("a press on the open tab takes its content to the top", async () => {
  render(
    <NavigationContainer>
      <Tabs.Navigator tabBar={TabBar}>
        <Tabs.Screen name="Home" component={Home} />
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  await expect.element(page.getByText("Above the tabs")).toBeInTheDocument();
  const content = page.getByTestId("content").element();
  content.scrollTop = 700;
  // Makes sure that the content did scroll: if it had stayed at 0, the last check would pass
  // without any press.
  expect(content.scrollTop).toBe(700);
  await page.getByRole("tab", { name: "Home" }).click();
  await vi.waitFor(() => expect(content.scrollTop).toBe(0));
});
