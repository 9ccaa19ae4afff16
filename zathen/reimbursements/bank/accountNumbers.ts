/** The last digit of a routing number follows from the others. Nine zeros would pass, and are no bank. */
export function validateRoutingNumber(text: string): boolean {
  if (!/^\d{9}$/.test(text) || /^0+$/.test(text)) return false;
  const weights = [3, 7, 1];
  return [...text].reduce((sum, digit, place) => sum + Number(digit) * weights[place % 3]!, 0) % 10 === 0;
}

export const digitsOf = (text: string): string => text.replace(/\D/g, "");

export const isAccountNumber = (text: string): boolean => /^\d{4,17}$/.test(text);
