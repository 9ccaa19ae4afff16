/** A token's value: one colour for both modes, or one for light and one for dark. */
export type Shade = string | readonly [light: string, dark: string];

type Shades<Key extends string> = { readonly [key in Key]: Shade };
export type ColorMap<Key extends string> = { readonly [key in Key]: string };

/** One mode's colours of a table. */
export function colorsOf<Key extends string>(shades: Shades<Key>, mode: "light" | "dark"): ColorMap<Key> {
  const entries = Object.entries<Shade>(shades).map(([key, shade]) => [
    key,
    typeof shade === "string" ? shade : shade[mode === "light" ? 0 : 1],
  ]);
  return Object.fromEntries(entries);
}
