/**
 * Turns a named step or a plain number into a diameter. A number passes unchanged, and a missing
 * or unknown step gives 40, the same as `Large`.
 */
export const AvatarSize = {
  Small: "SmallAvatarSize",
  Standard: "StandardAvatarSize",
  Large: "LargeAvatarSize",
  Hero: "HeroAvatarSize",
} as const;
export type AvatarSize = (typeof AvatarSize)[keyof typeof AvatarSize];

const diameters: Record<string, number> = {
  [AvatarSize.Small]: 24,
  [AvatarSize.Standard]: 32,
  [AvatarSize.Large]: 40,
  [AvatarSize.Hero]: 72,
};

/** The avatar's diameter in points. */
export const getAvatarSize = (size?: AvatarSize | number): number =>
  typeof size === "number" ? size : (diameters[size ?? AvatarSize.Large] ?? 40);
