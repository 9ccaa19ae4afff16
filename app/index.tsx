import "~/platform/address"; // first, so that nothing else sees a secret in the page's address
import { AppRegistry, Text } from "react-native";
import { keepAppOnThePhone } from "~/platform/installation";
import { rootElement } from "~/platform/page";
import { hideSplash } from "~/platform/splash";

AppRegistry.registerComponent("Corvena", () => () => <Text>Corvena</Text>);
AppRegistry.runApplication("Corvena", { rootTag: rootElement() });
hideSplash();
keepAppOnThePhone();
