/**
 * Writes what was typed in the form of a mask. "$[999999999].[00]" is a dollar sign, up to nine digits, a point and up
 * to two digits: "1234.567" becomes "$1234.56". Whatever the mask has no place for is left out, and nothing is added
 * behind the last character typed. Without a digit or a point there is no text at all.
 */
export function applyMask(mask: string, typed: string): string {
  const [prefix = "", ...parts] = mask.split(/[[\]]/);
  const rooms = parts.filter((_, index) => index % 2 === 0);
  const separators = parts.filter((_, index) => index % 2 === 1);

  const groups = [""];
  for (const character of typed) {
    const last = groups.length - 1;
    if (/[0-9]/.test(character)) {
      if (groups[last]!.length < rooms[last]!.length) groups[last] += character;
    } else if (character === separators[last] && last + 1 < rooms.length) {
      groups.push("");
    }
  }
  if (groups.length === 1 && groups[0] === "") return "";
  return prefix + groups.reduce((text, group, index) => text + separators[index - 1] + group);
}
