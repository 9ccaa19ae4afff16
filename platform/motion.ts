/** How many milliseconds a movement takes: none for people who have asked their phone to keep still. */
export const movingTime = (milliseconds: number) =>
  matchMedia("(prefers-reduced-motion: reduce)").matches ? 0 : milliseconds;
