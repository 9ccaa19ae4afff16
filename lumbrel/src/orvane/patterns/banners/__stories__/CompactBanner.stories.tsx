/*
 * Catalogues the compact banner by what stands at its end and by the length of its text. Each
 * group starts with the four variants and goes on to banners without their icon; the multi line
 * groups also try a text longer than the suggested two lines.
 */
import type { ComponentProps } from "react";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { logPress } from "~/lumbrel/stories/logPress";
import { CompactBanner } from "../CompactBanner";

export default { title: "Orvane/patterns/Compact Banner" };

type Banner = ComponentProps<typeof CompactBanner>;

/**
 * `variant` is set after the spread, so it replaces one that `banner` may carry.
 */
const inAllVariants = (banner: Banner) =>
  (["Info", "Success", "Warning", "Error"] as const).map((variant): Banner => ({ ...banner, variant }));

const navigation = { showNavArrow: true, onNavigationPress: logPress };
/**
 * `showCloseIcon` isn't needed here, as it is on by default.
 */
const closing = { onClose: logPress };
const short = "Write a short message here.";
const twoLines = "Write a short message here. Keep it 2 lines or less.";
const tooLong = `${twoLines} But if you happen to write a longer one, just know that it won't break things.`;

/**
 * The names match the values of `CompactBannerGroup`. The first group holds six banners: the four
 * variants, one without its icon, and one with neither icon nor close button.
 */
const groups: { [group: string]: Banner[] } = {
  "single line close button": [
    ...inAllVariants({ text: short, ...closing }),
    { variant: "Error", text: "Hide the icon.", showIcon: false, ...closing },
    { variant: "Error", text: "Hide all of the icons.", showIcon: false, showCloseIcon: false },
  ],
  "single line nav icon": [
    ...inAllVariants({ text: short, ...navigation }),
    { variant: "Error", text: "Hide the icon.", showIcon: false, ...navigation },
  ],
  "multi line close button": [
    ...inAllVariants({ text: twoLines, ...closing }),
    { text: tooLong, ...closing },
    {
      text: "Let's hide the icon but show the close icon. Keep it 2 lines or less.",
      showIcon: false,
      ...closing,
    },
    {
      text: "Let's hide all the icons but have enough text for 2 lines to really see this in action.",
      showIcon: false,
      showCloseIcon: false,
    },
  ],
  "multi line nav icon": [
    ...inAllVariants({ text: twoLines, ...navigation }),
    { text: tooLong, ...navigation },
    {
      text: "Let's hide the icon but show the nav arrow. Keep it 2 lines or less.",
      showIcon: false,
      ...navigation,
    },
  ],
};

const renderBanner = (banner: Banner) => <CompactBanner {...banner} />;

export const _Default = () => <Catalogue groups={groups} renderItem={renderBanner} />;
