/*
 * Shows the filled and flat icon buttons, each variant enabled and then disabled.
 */
import { Page } from "~/lumbrel/stories/Page";
import { SettingsIcon } from "../../resources/icons/SettingsIcon";
import { IconButton } from "../IconButton";

export default { title: "Vessra/Icon Buttons" };

/**
 * Shared by all the buttons below. The label is needed because an icon has no text to name the
 * button by.
 */
const settings = { Icon: SettingsIcon, accessibilityLabel: "settings" };

export const _Filled = () => (
  <Page isCentred>
    <IconButton.Filled {...settings} />
    <IconButton.Filled {...settings} disabled />
    <IconButton.Filled {...settings} variant="action" />
    <IconButton.Filled {...settings} variant="action" disabled />
  </Page>
);

/**
 * The first two have no variant and so use standard. The variants dark and alwaysDark aren't among
 * these.
 */
export const _Flat = () => (
  <Page isCentred>
    <IconButton.Flat {...settings} />
    <IconButton.Flat {...settings} disabled />
    <IconButton.Flat {...settings} variant="action" />
    <IconButton.Flat {...settings} variant="action" disabled />
    <IconButton.Flat {...settings} variant="neutral" />
    <IconButton.Flat {...settings} variant="neutral" disabled />
  </Page>
);
