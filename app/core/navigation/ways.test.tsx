/*
 * Drives a small made-up app in the browser by pressing its buttons, and reads from the heading
 * which screen is in front. The route lists and the roles are set up once, as the module loads;
 * `beforeEach` then renders a root stack with the tabs at the bottom and the modals above.
 * `Screen` puts the ways back of `useCoreNavigation` on its buttons, so a press runs the real
 * closing code against the real navigation state.
 */
import { BaseNavigationContainer, type ParamListBase } from "@react-navigation/native";
import { useState } from "react";
import { Pressable, Text, TextInput, View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { createStackNavigator } from "~/platform/stackNavigator";
import { createTabNavigator } from "~/platform/tabNavigator";
import { button } from "~/testing/screen";
import { openRoute } from "../testing/openRoute";
import { navigationRef } from "./navigationRef";
import { openInTab, openScreen, wayTo } from "./openScreen";
import { flowOf, ScreenStack } from "./ScreenStack";
import { giveRole } from "./screenRoles";
import { featureScreens, type Screens } from "./screens";
import { useCoreNavigation } from "./useCoreNavigation";

// A garden: its beds lie in the tabs, a delivery comes up over them, and from there a flow orders seeds.

type Ways = { [label: string]: () => void };

function Screen({ title, ways = {} }: { title: string; ways?: Ways }) {
  const { goBack, leaveForm, canGoBack } = useCoreNavigation();
  // Keeps the answer of the first draw, which is given before the app's state holds a tab's first
  // screen. The heading thus shows whether `canGoBack` was right at that moment, and no later draw
  // can mend it.
  const [isFirst] = useState(() => !canGoBack());
  return (
    <View style={{ backgroundColor: "white" }}>
      <Text role="heading">{isFirst ? `${title}, a first page` : title}</Text>
      {Object.entries({ Back: goBack, "No answer": leaveForm, ...ways }).map(([label, onPress]) => (
        <Pressable key={label} role="button" onPress={onPress}>
          <Text>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const delivery = { Delivery: () => openRoute("delivery") };
const Garden = () => <Screen title="Garden" ways={{ ...delivery, Herbs: () => openRoute("bed", { name: "Herbs" }) }} />;
const Shed = () => <Screen title="Shed" ways={delivery} />;

function Bed({ name }: { name: string }) {
  // Lives as long as this very screen does, so the text tells a screen that was kept from one that
  // was newly made.
  const [note, setNote] = useState("");
  const ways = { Mint: () => openRoute("bed", { name: "Mint" }), Herbs: () => openRoute("bed", { name: "Herbs" }) };
  return (
    <View>
      <Screen title={name} ways={ways} />
      <TextInput aria-label="Note" value={note} onChangeText={setNote} />
    </View>
  );
}

const Delivery = () => (
  <Screen
    title="Delivery"
    ways={{
      Plant: () => openRoute("bed", { name: "Mint" }),
      Order: () => openRoute("order"),
      Look: () => openRoute("seedBox"),
    }}
  />
);

const ChooseSeeds = () => <Screen title="Choose seeds" ways={{ Next: () => openRoute("pay") }} />;

function Pay() {
  const { closeFlow } = useCoreNavigation();
  const pay = () => {
    // Thanks has to open first: `closeFlow` then finds tabs, delivery, order, thanks, and must
    // take out the third while the fourth stays in front. A way back that removed whatever is in
    // front would close Thanks instead.
    openRoute("thanks");
    closeFlow();
  };
  return <Screen title="Pay" ways={{ Cancel: closeFlow, "Pay now": pay, Check: () => openRoute("check") }} />;
}

const Stack = createStackNavigator<ParamListBase>();
const Tab = createTabNavigator();

/**
 * `getId` is given the route's parameters themselves, never undefined. Only `bed` has one, since
 * only beds come as several records.
 */
const tabScreens = featureScreens("garden", {
  garden: { Component: Garden },
  shed: { Component: Shed },
  bed: { Component: Bed, getId: ({ name }) => name },
});
/**
 * Neither step says `isPage`, so no role is kept for them and `roleOf` answers "form".
 */
const steps = featureScreens("garden", { chooseSeeds: { Component: ChooseSeeds }, pay: { Component: Pay } });
const pages = featureScreens("garden", {
  seeds: { Component: () => <Screen title="Seeds" ways={{ Sort: () => openRoute("sorting") }} />, isPage: true },
  sorting: { Component: () => <Screen title="Sorting" /> },
});
/**
 * `seedBox` needs a role of its own besides that of `seeds`: `closeForm` looks at the screen
 * around a form to decide whether the whole flow goes or just the one step.
 */
const modals = featureScreens("garden", {
  delivery: { Component: Delivery },
  order: { Component: flowOf(steps) },
  seedBox: { Component: flowOf(pages), isPage: true },
  thanks: { Component: () => <Screen title="Thanks" /> },
  check: { Component: () => <Screen title="Check" /> },
});
giveRole("page", tabScreens);
// This counts only because `check` has no `isPage` above. With one it would be a page or a form
// already, and a second word changes nothing.
giveRole("sheet", [{ name: "check" }]);

/**
 * Every tab gets the whole of `tabScreens` and differs only in where it starts, which is why the
 * last case can open the garden in the shed's tab.
 */
const tabs = { GardenTab: "garden", ShedTab: "shed" };
/**
 * The bar hands a tab's own parameters back to `navigate`, so a press repeats whatever the route
 * holds by then. The first test checks that this doesn't open Mint a second time.
 */
const Tabs = () => (
  <Tab.Navigator
    tabBar={({ navigation, state }) =>
      state.routes.map(({ name, params }) => (
        <Text key={name} role="tab" onPress={() => navigation.navigate(name, params)}>
          {name}
        </Text>
      ))
    }
  >
    {Object.entries(tabs).map(([tab, first]) => (
      <Tab.Screen key={tab} name={tab}>
        {() => <ScreenStack routes={tabScreens} initialRouteName={first} />}
      </Tab.Screen>
    ))}
  </Tab.Navigator>
);

beforeEach(async () => {
  renderThemed(
    <View style={{ height: 600 }}>
      <BaseNavigationContainer ref={navigationRef as never}>
        <Stack.Navigator>
          <Stack.Screen name="tabs" component={Tabs} />
          {modals.map((route) => (
            <Stack.Screen key={route.name} {...route} />
          ))}
        </Stack.Navigator>
      </BaseNavigationContainer>
    </View>,
  );
  // Until the navigation is ready `placesOf` finds no places, and the ways back would do nothing.
  await vi.waitUntil(() => navigationRef.isReady());
});

/** What lies behind can't be reached. */
const see = (title: string) => expect.element(page.getByRole("heading")).toHaveTextContent(title);

/**
 * A locator is looked up anew at each use, so this is the field of whichever bed is in front.
 */
const note = page.getByRole("textbox", { name: "Note" });

/**
 * One click is awaited before the next button is sought, as that button may lie on the screen that
 * the click opens.
 */
async function press(...names: string[]) {
  for (const name of names) await button(name).click();
}

test("a screen of the tabs that a modal opens lies in the tab that was seen, and leads back to it", async () => {
  await page.getByRole("tab", { name: "ShedTab" }).click();
  await press("Delivery", "Plant");
  await see("Mint");
  await press("Back");
  // The shed and not the delivery: the modal was gone once Mint had opened in the tab.
  await see("Shed");
  await page.getByRole("tab", { name: "GardenTab" }).click();
  await see("Garden");
  await page.getByRole("tab", { name: "ShedTab" }).click();
  await see("Shed"); // the way that was gone once isn't gone again
});

test("another record gets a screen of its own, and the same one is returned to", async () => {
  await press("Herbs");
  await note.fill("Water them");
  await press("Mint");
  await see("Mint");
  await expect.element(note).toHaveValue("");
  await press("Herbs");
  await expect.element(note).toHaveValue("Water them");
  // Garden comes next, so Mint wasn't left lying beneath Herbs.
  await press("Back");
  await see("Garden");
});

test("a flow closes from its first screen by a step back, and whole from each other one", async () => {
  await press("Delivery", "Order");
  // Choose seeds has index 0 in its stack, so `close` passes on to `closeFlow`, which takes
  // `order` out of the stack around it. From Pay, at index 1, the same button takes one step.
  await press("Back");
  await see("Delivery");
  await press("Order", "Next", "Back");
  await see("Choose seeds");
  await press("Next", "Cancel");
  await see("Delivery");
  await press("Order", "Next", "Pay now");
  await see("Thanks"); // which had opened before the flow closed
  await press("Back");
  await see("Delivery");
});

test("when a change got no answer, a page stays, and what was opened for the change closes", async () => {
  await press("Herbs", "No answer");
  await see("Herbs");
  await press("Back", "Delivery", "Order", "Next", "No answer");
  await see("Delivery");
  // The root stack holds tabs, delivery, order, check. The sheet at index 3 is popped, then
  // `closeForm` goes on with the route at index 2, whose flow closes as well.
  await press("Order", "Next", "Check", "No answer"); // the sheet, and the flow that it asks for
  await see("Delivery");
  await press("Look", "Sort", "No answer"); // a form within a flow of pages
  await see("Seeds");
  await press("Back");
  // Back from the first page has closed the seed box, so this press falls on Delivery, itself a
  // form.
  await press("No answer");
  await see("Garden");
});
// Screens that the test has made up, which the compiler doesn't know.
const [shed, bed, garden] = ["shed", "bed", "garden"] as unknown as [keyof Screens, keyof Screens, keyof Screens];

test("a tab opens with the screens that it is given, over all that is open", async () => {
  await press("Delivery");
  openInTab("ShedTab", [shed], [bed, { name: "Mint" } as never]);
  // The pattern is exact because `see` is content with a part of the text, and would let "Mint, a
  // first page" pass.
  await expect.element(page.getByRole("heading")).toHaveTextContent(/^Mint$/);
  await press("Back");
  await see("Shed, a first page");
  await press("Delivery");
  openInTab("ShedTab", [garden]);
  await see("Garden");
});

// The compiler is to find a mistake in each of these; nothing calls them.
void [
  // @ts-expect-error: there is no such screen
  () => openScreen("greenhouse"),
  // @ts-expect-error: it doesn't ask for this
  () => openScreen("more", { isOpen: true }),
  // @ts-expect-error: it needs to know which
  () => openScreen("pinConfirm"),
  // @ts-expect-error: a PIN is text
  () => wayTo("pinConfirm")?.({ pinToConfirm: 1379 }),
];

test("there is no way to a screen that the app doesn't have yet", () => {
  expect(wayTo("billPayments")).toBeUndefined();
});
