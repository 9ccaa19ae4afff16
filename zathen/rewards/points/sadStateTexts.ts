/*
 * Turns the state found by `sadStateOf` into the title and text of a banner, filled in with the
 * company's own date or points.
 */
import { customText } from "~/app/configuration/registries";
import { MINIMUM_REQUIRED_POINTS_TO_REDEEM } from "~/app/core/company";
import type { RedeemableCompanyFragment } from "~/generated/api";
import { ContextualBannerVariant } from "~/lumbrel/src";
import { redeemableFrom, type SadState } from "./rewardsModel";

/** What keeps a company from its points, and what helps. */
export function bannerOf(sadState: SadState, company: RedeemableCompanyFragment) {
  // Only this state sets a variant; the others leave it to whoever shows the banner.
  if (sadState === "SAD_STATE_ACCOUNT_PAST_DUE") {
    return {
      title: "Account is past due.",
      text: "Your past due balance must be paid before you can redeem your rewards.",
      variant: ContextualBannerVariant.Warning,
    };
  }
  if (sadState === "SAD_STATE_NOT_ONE_YEAR") {
    return {
      title: `Points can be redeemed after ${redeemableFrom(company).format("M/DD/YY")}`,
      text: `Your ${customText.cardProgramName} must be active for 1 year to redeem your points.`,
    };
  }
  // Reached by elimination, so a new `SadState` without its own branch would get this text.
  const minimum = MINIMUM_REQUIRED_POINTS_TO_REDEEM.toLocaleString("en");
  // Null counts as no points, which makes the whole minimum missing.
  const missing = (MINIMUM_REQUIRED_POINTS_TO_REDEEM - (company.redeemablePoints ?? 0)).toLocaleString("en");
  return {
    title: `You must accrue ${minimum} points.`,
    text: `You must accrue ${minimum} points to redeem. Accrue ${missing} more to redeem.`,
  };
}
