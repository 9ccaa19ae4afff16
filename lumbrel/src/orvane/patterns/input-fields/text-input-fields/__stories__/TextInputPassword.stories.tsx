/*
 * Shows the password field when optional, when required and judged at once, and with its own label
 * or help text, all of them empty.
 */
import { FieldExamples } from "~/lumbrel/stories/FieldExamples";
import { InputField } from "../../InputField";

export default { title: "Orvane/patterns/Input Fields/Password" };

const examples = {
  "Not required": <InputField.Password required={false} />,
  Required: <InputField.Password forceValidation />,
  "Custom label": <InputField.Password label="Custom label" />,
  "Custom help text": <InputField.Password helpText="Custom help text" />,
};

export const _Default = () => <FieldExamples heading="<InputField.Password />" examples={examples} />;
