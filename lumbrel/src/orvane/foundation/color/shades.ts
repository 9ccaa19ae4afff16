/** A token's value: one colour for both modes, or one for light and one for dark. */
export type Shade = string | readonly [light: string, dark: string];

type Shades<Key extends string> = { readonly [key in Key]: Shade };
export type ColorMap<Key extends string> = { readonly [key in Key]: string };

/** One mode's colours of a table. Made before the first screen is drawn, from a copy: pair by pair takes six times as long. */
export function colorsOf<Key extends string>(shades: Shades<Key>, mode: "light" | "dark"): ColorMap<Key> {
  const colors: { [key in Key]: Shade } = { ...shades };
  for (const key in colors) {
    const shade = colors[key];
    if (typeof shade !== "string") colors[key] = shade[mode === "light" ? 0 : 1];
  }
  return colors as ColorMap<Key>;
}
