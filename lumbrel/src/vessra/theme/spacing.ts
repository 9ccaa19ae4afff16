/** Vessra's margins. */
export const defaultSpacingTheme = {
  smallMargin: 8,
  defaultMargin: 16,
  largeMargin: 24,
  extraLargeMargin: 32,
  xxlMargin: 48,
};
