const upwards = "0123456789";
const downwards = "9876543210";

/** The keypad's middle column, in both directions. */
const column = ["2580", "0852"];

/** Why a PIN is too easy to guess; nothing when it will do. */
export function refusalOf(pin: string): string | undefined {
  if (upwards.includes(pin) || downwards.includes(pin)) return "Cannot use sequential numbers";
  if (new Set(pin).size === 1) return "Cannot use 4 repeating numbers";
  if (column.includes(pin)) return "This particular pin is not supported for security reasons";
  return undefined;
}
