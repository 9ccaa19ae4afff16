import * as icons from "./OrvaneIcons";

export * from "./icons";

/** The icons by name. A namespace, not a record: a bundle holds only the members that its code names. */
export * as OrvaneIcons from "./OrvaneIcons";

/** Each icon's name as text. Whoever uses it looks icons up by data, and gets all of them into the bundle. */
export const OrvaneIconNames = /* @__PURE__ */ Object.fromEntries(
  /* @__PURE__ */ Object.keys(icons).map((name) => [name, name]),
) as { readonly [Name in keyof typeof icons]: Name };
