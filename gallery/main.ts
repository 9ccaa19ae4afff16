/*
 * Starts the full gallery in the page's root element, and calls followKeyboard once it is running.
 */
import { AppRegistry } from "react-native";
import { followKeyboard } from "~/platform/appHeight";
import { rootElement } from "~/platform/page";
import { StorybookUIRoot } from "./StorybookUIRoot";

AppRegistry.registerComponent("Gallery", () => StorybookUIRoot);
AppRegistry.runApplication("Gallery", { rootTag: rootElement() });
followKeyboard();
