import { AppRegistry, Text } from "react-native";
import { keepAppOnThePhone } from "~/platform/installation";
import { rootElement } from "~/platform/page";

AppRegistry.registerComponent("Corvena", () => () => <Text>Corvena</Text>);
AppRegistry.runApplication("Corvena", { rootTag: rootElement() });
keepAppOnThePhone();
