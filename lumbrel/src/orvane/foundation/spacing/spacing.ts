/** Orvane's spacing scale, in multiples of 8. */
export const defaultSpacingTheme = {
  spacingQuarter: 2,
  spacingHalf: 4,
  spacing1x: 8,
  spacing1nHalf: 12,
  spacing2x: 16,
  spacing3x: 24,
  spacing4x: 32,
  spacing5x: 40,
  spacing8x: 64,
  spacing12x: 96,
};
