/*
 * Shows the single-line text field with its labels, help text, trailing buttons and the read-only
 * state, each example under its own name.
 */
import { FieldExamples } from "~/lumbrel/stories/FieldExamples";
import { InputField } from "../../InputField";
import { TrailingInputAction } from "../BaseTextInputField";

export default { title: "Orvane/patterns/Input Fields/Text" };

/**
 * Only the required example forces validation; the other empty ones stay without an error until
 * someone uses them.
 */
const examples = {
  "Not required": <InputField.Text required={false} />,
  Required: <InputField.Text forceValidation />,
  "Custom label": <InputField.Text label="Custom label" />,
  "Custom help text": <InputField.Text helpText="Custom help text" />,
  Clearable: <InputField.Text trailingInputAction={TrailingInputAction.CLEAR} />,
  "Password masking": <InputField.Text trailingInputAction={TrailingInputAction.PASSWORD} />,
  "Not editable": <InputField.Text label="Card name" value="Travel" editable={false} />,
};

export const _Default = () => <FieldExamples heading="<InputField.Text />" examples={examples} />;
