/*
 * Shows the message for unknown errors in a story, with padding around it.
 */
import { View } from "react-native";
import { UnknownErrorMessage } from "../UnknownErrorMessage";

export default { title: "Pellion/UnknownErrorMessage" };

export const Message = () => (
  <View style={{ padding: 24 }}>
    <UnknownErrorMessage />
  </View>
);
