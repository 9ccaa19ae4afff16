/** Fewer points buy nothing. */
export const MINIMUM_REQUIRED_POINTS_TO_REDEEM = 5_000;
