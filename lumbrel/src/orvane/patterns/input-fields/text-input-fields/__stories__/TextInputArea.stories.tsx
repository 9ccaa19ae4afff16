/*
 * Shows the text area in its optional, required, relabelled and counted forms.
 */
import { FieldExamples } from "~/lumbrel/stories/FieldExamples";
import { InputField } from "../../InputField";

export default { title: "Orvane/patterns/Input Fields/TextArea" };

/**
 * The required example is empty and validated at once, so it shows its error; the count gets a
 * limit to count against.
 */
const examples = {
  "Not required": <InputField.TextArea required={false} />,
  Required: <InputField.TextArea forceValidation />,
  "Custom label": <InputField.TextArea label="Custom label" />,
  "Custom help text": <InputField.TextArea helpText="Custom help text" />,
  "Show character count": <InputField.TextArea showCharacterCount maxLength={100} />,
};

export const _Default = () => <FieldExamples heading="<InputField.TextArea />" examples={examples} />;
