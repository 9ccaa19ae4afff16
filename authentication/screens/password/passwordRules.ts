/*
 * Turns the length of a typed password, and the error that a save ended with, into the rule lines
 * under the password fields.
 */
import { type ErrorType, TypedError } from "../../errors/TypedError";
import type { Rule } from "./RuleLines";

const minimum = 10;
const maximum = 100;

/**
 * Nine characters leave the rule unmet, 10 to 100 meet it, and from 101 on the message itself
 * changes to name the upper limit.
 */
export const lengthRule = ({ length }: string): Rule =>
  length > maximum
    ? { message: `Password cannot be more than ${maximum} characters long`, valid: false }
    : { message: `${minimum} characters or more`, valid: length >= minimum };

const refusals: { [type in ErrorType]?: string } = {
  IDENTICAL_PASSWORD: "You cannot use your current password. Please try a different password.",
  COMPROMISED_PASSWORD:
    "Another site or app has reported this password as compromised. Please try a different password.",
};

/** Why the service didn't take the password. Whatever isn't the password's fault, an alert has told. */
export function refusalRule(error: unknown): Rule | undefined {
  const message = error instanceof TypedError ? refusals[error.type] : undefined;
  return message ? { message, valid: false } : undefined;
}
