/** What turns the letters behind it around, such as the amount after somebody's name. */
const directionMarks = /[\u202a-\u202e\u2066-\u2069]/g;
const runsRightToLeft = /[\u0590-\u08ff\ufb1d-\ufefc]/;

/** What somebody has written, as part of a line: the direction of its letters changes nothing of what follows. */
export function textWithin(text: string): string {
  const plain = text.replace(directionMarks, "");
  return runsRightToLeft.test(plain) ? `\u2068${plain}\u2069` : plain;
}

const longest = 80;

/** The same for a name, which is no longer than a sentence can bear. */
export const nameWithin = (name: string | null | undefined = ""): string =>
  textWithin(name && name.length > longest ? `${name.slice(0, longest)}…` : (name ?? ""));
