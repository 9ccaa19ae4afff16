/*
 * Shows the avatar in its three sizes with a picture of the app's own, a picture by address and
 * initials alone.
 */
import { Examples } from "~/lumbrel/stories/Examples";
import { picture } from "../../../../vessra/resources/images/pictures";
import { Avatar, type AvatarContent } from "../Avatar";
import { AvatarSize } from "../AvatarSize";

export default { title: "Orvane/patterns/Avatar" };

const sizes = [AvatarSize.Small, AvatarSize.Standard, AvatarSize.Hero];
/**
 * The initials are passed beside a picture too, which hides them; with an empty `content` they
 * show.
 */
const inAllSizes = (content: AvatarContent) =>
  sizes.map((size) => <Avatar key={size} initials="RF" {...content} size={size} />);

const groups = {
  "local image": inAllSizes({ avatarUrl: picture("person_idea") }),
  "remote image": inAllSizes({ avatarUrl: "/icon-192.png" }),
  initials: inAllSizes({}),
};

export const _Default = () => <Examples groups={groups} />;
