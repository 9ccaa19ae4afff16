export const ListItemSize = { Large: 112, Normal: 72, Small: 56 } as const;
export type ListItemSize = (typeof ListItemSize)[keyof typeof ListItemSize];

/** What a row shows at its right end. */
export const NavArrowMode = {
  /** Its value, or a check mark when it is selected. */
  Invisible: 0,
  /** A caret. */
  Visible: 1,
  TopAligned: 2,
  VisibleWithValue: 3,
  Loading: 4,
} as const;
export type NavArrowMode = (typeof NavArrowMode)[keyof typeof NavArrowMode];

export const ValueAlignment = { Centered: 0, Top: 1 } as const;
export type ValueAlignment = (typeof ValueAlignment)[keyof typeof ValueAlignment];

export const AvatarAlignment = { Centered: 0, Top: 1 } as const;
export type AvatarAlignment = (typeof AvatarAlignment)[keyof typeof AvatarAlignment];
