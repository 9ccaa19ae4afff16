/*
 * Shows the banner on both grounds, first without an icon and then with each of three icons. The
 * words stay the same throughout, so any difference between two stories comes from the type or the
 * icon.
 */
import { Page } from "~/lumbrel/stories/Page";
import { FeedbackInfoIcon } from "../../../orvane/foundation/icon/icons/FeedbackInfoIcon";
import { FeedbackWarningIcon } from "../../../orvane/foundation/icon/icons/FeedbackWarningIcon";
import { LightbulbIcon } from "../../../orvane/foundation/icon/icons/LightbulbIcon";
import { ContextualBanner, ContextualBannerType } from "../ContextualBanner";

export default { title: "Vessra/ContextualBanner" };

const { GRAY, WHITE } = ContextualBannerType;
/**
 * Spread into every banner; holds neither type nor icon, so each story sets those itself.
 */
const words = {
  title: "Title",
  text: "Message body. Something brief, preferably <20 words, but just be judicious.",
};

/**
 * With no icon the title begins right at the box's padding.
 */
export const _Gray = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={GRAY} />
  </Page>
);
export const _White = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={WHITE} />
  </Page>
);
/**
 * The icon's holder adds a gap of 8 before the title.
 */
export const _InfoGray = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={GRAY} icon={<FeedbackInfoIcon />} />
  </Page>
);
export const _InfoWhite = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={WHITE} icon={<FeedbackInfoIcon />} />
  </Page>
);
/**
 * Differs from the info stories by its icon alone: the banner has no colours of its own for
 * errors.
 */
export const _ErrorGray = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={GRAY} icon={<FeedbackWarningIcon />} />
  </Page>
);
export const _ErrorWhite = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={WHITE} icon={<FeedbackWarningIcon />} />
  </Page>
);
/**
 * The icon comes as a finished element, so the banner decides its place but not its size or
 * colour.
 */
export const _TipGray = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={GRAY} icon={<LightbulbIcon />} />
  </Page>
);
export const _TipWhite = () => (
  <Page isCentred>
    <ContextualBanner {...words} type={WHITE} icon={<LightbulbIcon />} />
  </Page>
);
