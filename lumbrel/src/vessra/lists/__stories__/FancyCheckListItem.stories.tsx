/*
 * Shows `FancyCheckListItem` in light and dark themes, selected, disabled, and without a subtitle.
 * The stories share one set of props and differ in the few they add; the dark ones wrap the same
 * item in a theme provider.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { ThemeProvider, themeDark } from "../../../theme/theme";
import { picture } from "../../resources/images/pictures";
import { FancyCheckListItem } from "../FancyListItem/FancyCheckListItem";

export default { title: "Vessra/FancyCheckListItem" };

/**
 * Kept apart from `item` so that the last two stories can go without a subtitle.
 */
const bare = { imageSrc: picture("spot_error"), title: "1.1 - Add Funds", onPress: logPress };
const item = { ...bare, subtitle: "Time estimate: 3 minutes" };

export const LightMode = () => <FancyCheckListItem {...item} />;
export const DarkMode = () => (
  <ThemeProvider theme={themeDark}>
    <FancyCheckListItem {...item} />
  </ThemeProvider>
);
export const LightModeSelected = () => <FancyCheckListItem {...item} isSelected />;
export const DarkModeSelected = () => (
  <ThemeProvider theme={themeDark}>
    <FancyCheckListItem {...item} isSelected />
  </ThemeProvider>
);
/**
 * `title` stands after the spread and so replaces the shared one.
 */
export const Disabled = () => (
  <FancyCheckListItem {...item} title="4.1 – Integrate with your accounting software" isSelected disabled />
);
export const NoSubtitleZeroNotSelected = () => <FancyCheckListItem {...bare} zero />;
export const NoSubtitleZeroSelected = () => <FancyCheckListItem {...bare} zero isSelected />;
