import type { HelpMoreMenuItemFragment } from "~/generated/api";
import { holderBoundary } from "../core/navigation/holderBoundary";

type GuideState = HelpMoreMenuItemFragment["onboardingGuideState"];

/** How far somebody has come with their guide, in percent. Undefined where there is none for them. */
export const helpBoundary = holderBoundary(() => ({
  guidePercentage: (_: GuideState | undefined): number | undefined => undefined,
}));
