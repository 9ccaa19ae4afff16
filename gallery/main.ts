import { AppRegistry } from "react-native";
import { rootElement } from "~/platform/page";
import { StorybookUIRoot } from "./StorybookUIRoot";

AppRegistry.registerComponent("Gallery", () => StorybookUIRoot);
AppRegistry.runApplication("Gallery", { rootTag: rootElement() });
