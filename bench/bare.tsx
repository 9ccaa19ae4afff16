import { AppRegistry, Pressable, Text, TextInput, View } from "react-native";
import { rootElement } from "~/platform/page";

/** What a login form costs with this toolkit alone, to measure the app's own against. */
function Bare() {
  return (
    <View>
      <TextInput placeholder="Email" />
      <TextInput placeholder="Password" secureTextEntry />
      <Pressable role="button">
        <Text>Sign in</Text>
      </Pressable>
    </View>
  );
}

AppRegistry.registerComponent("Bare", () => Bare);
AppRegistry.runApplication("Bare", { rootTag: rootElement() });
