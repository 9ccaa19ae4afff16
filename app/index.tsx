import "~/platform/address"; // first, so that nothing else sees a secret in the page's address
import "react-native-gesture-handler";
import { AppRegistry } from "react-native";
import { followKeyboard } from "~/platform/appHeight";
import { keepAppOnThePhone } from "~/platform/installation";
import { rootElement } from "~/platform/page";
import { App } from "./App";

AppRegistry.registerComponent("Corvena", () => App);
AppRegistry.runApplication("Corvena", { rootTag: rootElement() });
followKeyboard();
keepAppOnThePhone();
