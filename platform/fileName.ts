/**
 * The name under which a file from elsewhere may be kept, since whoever sent it chose the name:
 * no folder and no control character is left in it. Nothing when no name remains.
 */
export function safeFileName(name: string): string | undefined {
  const last = name
    .split(/[/\\]/)
    .at(-1)
    ?.replace(/\p{Cc}/gu, "")
    .trim();
  return !last || last === "." || last === ".." ? undefined : last;
}

/** The name behind percent escapes; a text that isn't escaped properly, such as "50% off.jpg", is the name itself. */
export function decodeFileName(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
