import { hasNotch, platformVariant } from "~/platform/device";
import { windowSize } from "~/platform/windowSize";

// All of this is measured once, when the app starts: turning the phone changes none of it.

export const defaultMargin = 16;
export const smallMargin = 8;
export const largeMargin = 24;
export const extraLargeMargin = 32;

export const { width: screenWidth, height: screenHeight } = windowSize();

const isIos = platformVariant() === "ios";

export const isIPhoneX = isIos && hasNotch();
const iosStatusBarHeight = isIPhoneX ? 44 : 20;
export const statusBarHeight = isIos ? iosStatusBarHeight : 0;
export const corvenaHeaderTopMargin = isIos ? statusBarHeight : 8;
export const navBarHeight = 56;
export const navBarWithTopMargin = navBarHeight + corvenaHeaderTopMargin;

/** A card picture's width divided by its height. */
export const cardRatio = screenWidth < 343 ? 0.625 : 2 / 3;
export const cardMargin = screenWidth > 343 ? 40 : 24;
