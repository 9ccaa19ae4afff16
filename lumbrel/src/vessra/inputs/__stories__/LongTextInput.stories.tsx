import { LongTextInput } from "../LongTextInput";

export default { title: "Vessra/inputs/LongTextInput" };

export const Note = () => (
  <LongTextInput text="Lunch with the new team" onTextChanged={() => {}} navigationDismiss={() => {}} />
);
