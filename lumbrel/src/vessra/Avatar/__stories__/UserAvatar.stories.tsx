/*
 * Shows a user avatar in each of its states, one to a story, at the largest step. The stories pass
 * their props through a shared `Example`, which centres the avatar on a page; the upload story
 * also keeps a timer-driven progress to feed it.
 */
import { delay } from "es-toolkit";
import { useEffect, useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { testDarkTheme, testLightTheme } from "../../../theme/defaultThemes/defaultThemes";
import { picture } from "../../resources/images/pictures";
import { defaultSpacingTheme } from "../../theme/vessraTheme";
import { Avatar } from "../Avatar";
import { AvatarSize } from "../AvatarSize";
import type { BaseAvatarProps } from "../BaseAvatar";

export default { title: "Vessra/User Avatar" };

const user = {
  displayName: "Robin Falk",
  firstName: "Robin",
  lastName: "Falk",
  avatarUrl: "",
  email: "robin.falk@example.com",
};
const userWithPicture = { ...user, avatarUrl: picture("person_idea").uri };

/**
 * The props are spread last, so a story can replace the size or the user. `of` is taken out first
 * and does not reach the avatar.
 */
const Example = ({ of = user, ...props }: BaseAvatarProps & { of?: typeof user | typeof userWithPicture }) => (
  <Page isCentred>
    <Avatar.UserAvatar size={AvatarSize.Hero} user={of} {...props} />
  </Page>
);

export const _Initials = () => <Example />;
export const _Avatar = () => <Example of={userWithPicture} />;
export const _EditableInitials = () => <Example editable />;
export const _EditableAvatar = () => <Example of={userWithPicture} editable />;

/**
 * Keep these rising and within 0 to 100, since the indicator uses them for the height of its fill
 * as well as for its label.
 */
const steps = [5, 9, 16, 21, 28, 36, 45, 59, 64, 77, 88, 98, 100];

/** Uploads as unevenly as a phone does. */
function Upload() {
  // Starts as a number, so the indicator is there from the first render.
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    // Belongs to one run of the effect; the cleanup turns it off and so ends that run's loop.
    let isShown = true;
    const upload = async () => {
      for (const step of steps) {
        // Each wait is under 1.5 seconds, so the 13 steps take less than about 20 seconds in all.
        await delay(Math.random() * 1500);
        // Checked after the wait, because the story may have been left in the meantime.
        if (!isShown) return;
        setProgress(step);
      }
    };
    void upload();
    return () => {
      isShown = false;
    };
  }, []);
  return <Example uploadProgress={progress} />;
}

export const _UploadProgress = () => <Upload />;

export const _Loading = () => <Example loading />;

/**
 * BaseAvatar takes only its own colours from this theme; the loading and upload indicators read
 * the theme around them.
 */
const dark = { ...testDarkTheme, spacing: defaultSpacingTheme };
export const _CustomThemeDark = () => <Example customTheme={dark} />;
// A name with brackets cannot be an export's name, so it is set here.
_CustomThemeDark.storyName = "Custom VessraTheme(Dark)";

const light = { ...testLightTheme, spacing: defaultSpacingTheme };
export const _CustomThemeLight = () => <Example customTheme={light} />;
_CustomThemeLight.storyName = "Custom VessraTheme(Light)";

/**
 * The icon keeps its size of 34 on this disc of 72.
 */
export const _Card = () => (
  <Page isCentred>
    <Avatar.CardAvatar size={AvatarSize.Hero} displayCardIcon />
  </Page>
);
