/**
 * Turns whatever was thrown into a text or an `Error`, and recognises a lost connection by its
 * message.
 */
export const getErrorMessage = (value: unknown): string => (value instanceof Error ? value.message : String(value));

export const formatError = (value: unknown): Error =>
  value instanceof Error ? value : new Error(getErrorMessage(value));

const networkFailures = ["Network error", "Network request failed", "The Internet connection appears to be offline"];

/**
 * A part of the message is enough: "TypeError: Network request failed" counts. Null and values
 * without a text message don't.
 */
export function checkForNetworkError(error: unknown): boolean {
  const message = (error as Partial<Error> | undefined)?.message;
  return typeof message === "string" && networkFailures.some((text) => message.includes(text));
}
