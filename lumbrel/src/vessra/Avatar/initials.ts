type Name = string | null | undefined;

export type AvatarUser = { firstName?: Name; lastName?: Name; displayName?: Name; avatarUrl?: string | null };

/** A whole character: the first half of an emoji would show as a question mark. */
export const firstCharacter = (text: Name) => [...(text ?? "")][0] ?? "";

const words = (name: Name) => (name ?? "").split(" ");

/** Of the first and the last name, or of the first two words of the display name when that gives more. */
export function getUserInitials(user?: AvatarUser | null): string {
  if (!user) return "";
  const names = [user.firstName, user.lastName].filter(Boolean);
  const displayed = user.displayName ? words(user.displayName) : [];
  const best = names.length < 2 && displayed.length > names.length ? displayed.slice(0, 2) : names;
  return best.map(firstCharacter).join("");
}

/** Of the name's first and last word. */
export function getCompanyInitials(name: Name): string {
  const [first, ...others] = words(name);
  return (firstCharacter(first) + firstCharacter(others.at(-1))).toUpperCase();
}
