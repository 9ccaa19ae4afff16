/** How a feature brings its screens, opens others, and goes back. */

export { useHold } from "./ChangesUnderway";
export { holderBoundary, unfilled } from "./holderBoundary";
export { LockedScreen, LockedScreenOptions } from "./LockedScreen";
export { inTime } from "./lateAnswer";
export { openInTab, openScreen, wayTo } from "./openScreen";
export { flowOf } from "./ScreenStack";
export { featureScreens, type Screens, type ScreensOf } from "./screens";
export { useCoreNavigation } from "./useCoreNavigation";
