import { View } from "react-native";
import { unsavedChoices } from "~/platform/unsavedText";

/** Stands in a form as long as something is chosen that isn't saved yet: whoever goes back is asked then, as for a text. */
export const UnsavedChoices = () => <View dataSet={unsavedChoices} />;
