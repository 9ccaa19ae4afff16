import { PickerInputField } from "./picker-input-field/PickerInputField";
import { TextInputArea, TextInputField, TextInputPassword } from "./text-input-fields/TextInputFields";

/** Orvane's labelled fields. */
export const InputField = {
  Text: TextInputField,
  TextArea: TextInputArea,
  Password: TextInputPassword,
  Picker: PickerInputField,
};
