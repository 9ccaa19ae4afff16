/**
 * The enums of the API contract, so that code names a value instead of spelling it. Each value is its member's own
 * name. A value that a newer backend sends and no enum lists passes through unchanged and equals no member.
 */
export * from "~/generated/contract";

/**
 * What a table has for a value, or for the `usual` one where there is none, or one that no enum lists. Look up by it
 * whatever a screen can't do without.
 */
export const entryFor = <Table extends object>(
  table: Table,
  value: keyof Table | null | undefined,
  usual: keyof Table,
): Table[keyof Table] => table[value ?? usual] ?? table[usual];
