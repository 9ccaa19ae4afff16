import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { FilePickerBottomSheet } from "../FilePickerBottomSheet";

export default { title: "Core/FilePickerBottomSheet" };

const Stack = createStackNavigator();

const nothing = () => {};

export const SelectFile = () => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Select file">
        {() => <FilePickerBottomSheet isOnlyImage={false} isOCRFlow={false} onChange={nothing} />}
      </Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);
