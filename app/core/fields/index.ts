/** Fields of forms that check what somebody types. */

export { DateOfBirthField } from "./DateOfBirthField";
export { PhoneNumberField } from "./PhoneNumberField";
export { useFieldMessage } from "./useFieldMessage";
