/** A table of constants in which the value of each member is its own name. */
/* @__NO_SIDE_EFFECTS__ */
export function members<const Name extends string>(...names: Name[]): { readonly [Member in Name]: Member } {
  return Object.fromEntries(names.map((name) => [name, name])) as { readonly [Member in Name]: Member };
}
