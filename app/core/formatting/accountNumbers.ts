/**
 * A bank's or an account's number without what only makes it easier to read. Nothing else is taken away: of a number that is
 * too long, or has letters in it, another account's would be left.
 */
export const withoutSeparators = (text: string): string => text.replace(/[\s\p{P}]/gu, "");

const weights = [3, 7, 1];

/** The last digit of a routing number follows from the others. Nine zeros would pass, and are no bank. */
export const validateRoutingNumber = (text: string): boolean =>
  /^\d{9}$/.test(text) &&
  !/^0+$/.test(text) &&
  [...text].reduce((sum, digit, at) => sum + Number(digit) * weights[at % 3]!, 0) % 10 === 0;

export const isAccountNumber = (text: string): boolean => /^\d{4,17}$/.test(text);
