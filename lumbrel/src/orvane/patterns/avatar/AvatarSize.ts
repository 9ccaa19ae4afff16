/**
 * Names the sizes of an avatar and maps each to its diameter.
 */
export enum AvatarSize {
  Small = "SmallAvatarSize",
  Standard = "StandardAvatarSize",
  Hero = "HeroAvatarSize",
}

/** The diameters in points. */
export const AvatarSizeToPx = { [AvatarSize.Small]: 24, [AvatarSize.Standard]: 40, [AvatarSize.Hero]: 72 } as const;
