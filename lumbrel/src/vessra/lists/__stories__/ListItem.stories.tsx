/*
 * Shows the list row in its many settings: elements in place of texts, avatars, arrow modes, value
 * alignment, sizes, badges, long texts and multiple selection. Nearly all stories go through
 * `Row`, which supplies a title, subtitle, value and press handler, so each one names only what it
 * changes. The last story keeps state of its own, because checking rows needs a caller that
 * remembers the choice.
 */
import { type ComponentProps, useState } from "react";
import { logPress } from "~/lumbrel/stories/logPress";
import { TravelIcon } from "../../../orvane/foundation/icon/icons/TravelIcon";
import { UserHappyIcon } from "../../../orvane/foundation/icon/icons/UserHappyIcon";
import { AvatarSize, getAvatarSize } from "../../Avatar/AvatarSize";
import { BadgeSize } from "../../misc/NotificationBadge";
import { Text } from "../../text/Text";
import { ListItem } from "../ListItem/ListItem";
import { AvatarAlignment, NavArrowMode, ValueAlignment } from "../ListItem/settings";

export default { title: "Vessra/ListItem" };

const element = <Text.FieldValueStandard>TestComponent</Text.FieldValueStandard>;
const softElement = <Text.FieldValueSub>TestComponent</Text.FieldValueSub>;
const captionElement = <Text.Caption>TestComponent</Text.Caption>;
/**
 * Trimmed, as the repeated word leaves a space at the end: 10 + 28 × 5 characters become 149.
 */
const longText = `This is a ${"long ".repeat(28)}`.trim();
/**
 * Longer still at 215 characters, and the closing word shows whether the end of the title is
 * visible.
 */
const longTitle = `This is a ${"long ".repeat(40)}title`;
const largeAvatar = { avatar: <TravelIcon /> };
const badge = { hasBadge: true, badgeSize: BadgeSize.Small };
/**
 * The undefined entries matter: spread into `Row`, they remove its default subtitle and value and
 * leave the long title alone in the row.
 */
const flexible = { title: longTitle, subtitle: undefined, value: undefined, zero: true };

/**
 * `Item` swaps the size of the row. It is typed after `ListItem.Normal`, so the other sizes must
 * accept the same props.
 */
type RowProps = ComponentProps<typeof ListItem.Normal> & { Item?: typeof ListItem.Normal };

/**
 * The caller's props come last and win over the defaults, even when they are undefined:
 * `subtitle={undefined}` gives a row without a subtitle, whereas leaving it out gives the default
 * one.
 */
const Row = ({ Item = ListItem.Normal, ...props }: RowProps) => (
  <Item title="Corner Bakery" subtitle="10/9/1973" value="450.00" onPress={logPress} {...props} />
);

export const Selectable = () => <Row />;
export const Disabled = () => <Row disabled />;
export const NodeTitle = () => <Row title={element} subtitle={element} />;
export const NodeSubtitle = () => <Row subtitle={element} />;
/**
 * Fills the subtitle, soft subtitle, caption and sub value together, to show how they stack.
 */
export const NodeSubtitleSubtitleSoftCaption = () => (
  <Row subtitle={element} subtitleSoft={softElement} caption={captionElement} subValue="Some sub value" />
);
export const NodeValue = () => <Row subtitle={element} value={element} />;
export const NodeSubValue = () => <Row subtitle={element} subValue="Some Sub Value" />;
export const WithAvatar = () => <Row avatar={<TravelIcon />} />;
export const WithExtraSmallAvatar = () => (
  <Row avatar={<UserHappyIcon />} avatarSize={getAvatarSize(AvatarSize.Small)} />
);
export const HasBackground = () => <Row disabled hasBackgroundColor />;
export const HasChevron = () => <Row navArrowMode={NavArrowMode.Visible} />;
export const DisabledAnimation = () => <Row navArrowMode={NavArrowMode.Visible} enableAnimation={false} />;
export const ChevronTopAligned = () => <Row navArrowMode={NavArrowMode.TopAligned} />;
export const ChevronAndValue = () => <Row navArrowMode={NavArrowMode.VisibleWithValue} />;
export const ValueStringTopAligned = () => <Row valueAlignment={ValueAlignment.Top} />;
/**
 * `ListItemValueOrNavArrow` adds a style only for `Top`, so there `Centered` looks the same as no
 * alignment.
 */
export const ValueStringCenteredAligned = () => <Row valueAlignment={ValueAlignment.Centered} />;
export const ValueObject = () => <Row value={element} />;
export const ValueObjectTopAligned = () => <Row value={element} valueAlignment={ValueAlignment.Top} />;
export const ValueObjectCenteredAligned = () => <Row value={element} valueAlignment={ValueAlignment.Centered} />;
export const Zero = () => <Row zero />;
export const IsLargeItem = () => <Row Item={ListItem.Large} {...largeAvatar} navArrowMode={NavArrowMode.Visible} />;
/**
 * The long title makes the row tall enough to tell the avatar's alignment; compare the next story,
 * which sets it to the top with another avatar size.
 */
export const IsLargeItemWithAvatar = () => (
  <Row
    Item={ListItem.Large}
    {...largeAvatar}
    title={longTitle}
    value={undefined}
    avatarAlignment={AvatarAlignment.Centered}
    avatarSize={getAvatarSize(AvatarSize.Standard)}
    navArrowMode={NavArrowMode.TopAligned}
  />
);
export const IsLargeItemWithAvatarTopAligned = () => (
  <Row
    Item={ListItem.Large}
    {...largeAvatar}
    title={longTitle}
    value={undefined}
    avatarAlignment={AvatarAlignment.Top}
    avatarSize={getAvatarSize(AvatarSize.Hero)}
    navArrowMode={NavArrowMode.TopAligned}
  />
);
export const LargeItemNoSubtitle = () => (
  <Row Item={ListItem.Large} subtitle={undefined} navArrowMode={NavArrowMode.Visible} />
);
export const SmallItemNoSubtitle = () => (
  <Row Item={ListItem.Small} subtitle={undefined} navArrowMode={NavArrowMode.Visible} />
);
export const SmallItemSubtitle = () => <Row Item={ListItem.Small} navArrowMode={NavArrowMode.Visible} />;
export const IsSelected = () => <Row navArrowMode={NavArrowMode.Visible} isSelected />;
/**
 * This and the next two stories count 3, 10 and 100, to show the badge with one, two and three
 * digits.
 */
export const SmallItemWithBadge = () => (
  <Row Item={ListItem.Small} subtitle={undefined} navArrowMode={NavArrowMode.Visible} {...badge} badgeCount={3} />
);
export const SmallItemWithBadge2 = () => (
  <Row Item={ListItem.Small} subtitle={undefined} navArrowMode={NavArrowMode.Visible} {...badge} badgeCount={10} />
);
export const SmallItemWithBadge3 = () => (
  <Row Item={ListItem.Small} subtitle={undefined} navArrowMode={NavArrowMode.Visible} {...badge} badgeCount={100} />
);
/**
 * The title has no line limit here, unlike the truncating stories below, so the row has to grow
 * with it.
 */
export const FlexItemLongTitleNotSelected = () => <Row Item={ListItem.Small} {...flexible} />;
export const FlexItemLongTitleSelected = () => <Row Item={ListItem.Small} {...flexible} isSelected />;
export const TruncateTitleNotSelected = () => <Row title={longText} enforceSingleLineTitle />;
export const TruncateTitleSelected = () => <Row title={longText} enforceSingleLineTitle isSelected />;
/**
 * A short title keeps the attention on the subtitle, the only text that is cut here.
 */
export const TruncateSubTitleNotSelected = () => <Row title="Title" subtitle={longText} enforceSingleLineSubTitle />;
export const TruncateSubTitleSelected = () => (
  <Row title="Title" subtitle={longText} enforceSingleLineSubTitle isSelected />
);

/**
 * Holds the checked names and the selecting mode as separate states, so a long press that leaves
 * the mode keeps the choice for the next time.
 */
function Checked() {
  const [checked, setChecked] = useState(["Robin"]);
  const [isSelecting, setSelecting] = useState(true);
  // From ["Robin"], checking Kim gives ["Robin", "Kim"], and unchecking Robin then gives ["Kim"].
  // Each change makes a new array, which React needs to notice it. Names serve as keys and as the
  // choice, so they must be unique. A long press on any row switches the mode for all three.
  return ["Robin", "Kim", "Alex"].map((name) => (
    <ListItem.Normal
      key={name}
      title={name}
      subtitle="Long press to select several"
      multiSelect={isSelecting}
      checked={checked.includes(name)}
      onChecked={(isOn) => setChecked(isOn ? [...checked, name] : checked.filter((other) => other !== name))}
      onPress={logPress}
      handleLongPress={() => setSelecting(!isSelecting)}
    />
  ));
}

/**
 * Drawn as a component of its own, so that its hooks belong to `Checked` and not to the story
 * function.
 */
export const MultiSelect = () => <Checked />;
