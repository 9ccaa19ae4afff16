export type Names = { firstName: string; middleInitial: string; lastName: string };

/** As many characters as a card has room for. */
export const longestName = 21;

export const fullNameOf = ({ firstName, middleInitial, lastName }: Names): string =>
  [firstName, middleInitial, lastName]
    .map((name) => name.trim())
    .filter(Boolean)
    .join(" ");

/** Why a name can't be printed on a card. */
export const nameProblem = (name: string): string | undefined =>
  /^[A-Za-z0-9 ]*$/.test(name) ? undefined : "Cannot use special characters";

/** Names on file stay as they are: only what was changed is checked. */
export function canSaveNames(names: Names, onFile?: Names): boolean {
  const parts = ["firstName", "middleInitial", "lastName"] as const;
  const changed = parts.filter((part) => names[part] !== onFile?.[part]);
  const isShort = !changed.length || fullNameOf(names).length <= longestName;
  return (
    isShort && !!names.firstName.trim() && !!names.lastName.trim() && !changed.some((part) => nameProblem(names[part]))
  );
}
