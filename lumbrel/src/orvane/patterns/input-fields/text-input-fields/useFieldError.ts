import { useState } from "react";
import type { TextInputHelper } from "./TextInputHelpers";

type Field = {
  text: string;
  helper: TextInputHelper;
  required: boolean;
  forceValidation: boolean;
  isFocused: boolean;
  hasBeenFocused: boolean;
  isEdited: boolean;
};

function errorIn({ text: shown, helper, required }: Field): string | undefined {
  const { separators, validator, validCharacterSet } = helper;
  const text = separators ? shown.replace(separators, "") : shown;
  if (required && !text) return "Required field.";
  const result = validator?.(text);
  if (result && !result.isValid) return result.errorMessage;
  if (validCharacterSet && !validCharacterSet.test(text)) return "Invalid value.";
}

/**
 * What is wrong with a field, for as long as that should be said. Nobody is corrected while typing: the text is judged
 * when the field is left. Once it was found wrong, each change is judged, so that the error goes when it is mended.
 */
export function useFieldError(field: Field): string | undefined {
  const [wasWrong, setWasWrong] = useState(false);
  const isLeft = !field.isFocused && (field.text ? field.hasBeenFocused : field.isEdited);
  const error = wasWrong || field.forceValidation || isLeft ? errorIn(field) : undefined;
  if (wasWrong !== (error !== undefined)) setWasWrong(!wasWrong);
  return error;
}
