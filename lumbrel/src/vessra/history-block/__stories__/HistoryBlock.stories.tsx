/*
 * Shows the history block from a bare title and body up to a block with every line, items, avatar
 * and chevron. The sets of props build on each other by spreading, and each story adds or replaces
 * what it is about. Presses go to the shared logging handler.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { UserHappyIcon } from "../../../orvane/foundation/icon/icons/UserHappyIcon";
import { Text } from "../../text/Text";
import { HistoryBlock } from "../HistoryBlock";

export default { title: "Vessra/HistoryBlock" };

/**
 * The smallest set; a change here reaches the labelled and full sets, and the stories that spread
 * them.
 */
const titled = { title: "Title", body: "Body" };
const labelled = { ...titled, label: "Label" };
const full = { ...labelled, subtext: "Subtext", caption: "Caption" };
const blockItems = ["Item One", "Item Two", "Item Three", "Item Four"];
const avatar = <UserHappyIcon />;

const longText =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Pulvinar mattis nunc sed blandit libero volutpat sed cras. Massa massa ultricies mi quis hendrerit dolor magna eget est.";
/**
 * Gives all five lines the same long text and limits each to one line, so that every cut can be
 * seen in one block.
 */
const truncated = {
  title: longText,
  body: longText,
  label: longText,
  subtext: longText,
  caption: longText,
  enforceSingleLineTitle: true,
  enforceSingleLineBody: true,
  enforceSingleLineLabel: true,
  enforceSingleLineSubtext: true,
  enforceSingleLineCaption: true,
  hasChevron: true,
};

/**
 * The underscore keeps the export apart from the imported component of the same name.
 */
export const _HistoryBlock = () => <HistoryBlock {...titled} />;
export const WithLabel = () => <HistoryBlock {...labelled} />;
export const WithSubtext = () => <HistoryBlock {...labelled} subtext="Subtext" />;
export const WithCaption = () => <HistoryBlock {...full} />;
export const WithItems = () => <HistoryBlock {...full} blockItems={blockItems} />;
export const WithAvatar = () => <HistoryBlock {...full} avatar={avatar} />;
export const PressableHasChevron = () => <HistoryBlock {...full} avatar={avatar} hasChevron onPress={logPress} />;
// Storybook shows this name instead of one made from the export, which can't contain a dash or
// spaces.
PressableHasChevron.storyName = "Pressable - Has Chevron";
/**
 * The handler is passed although it won't be called, because it is what makes the block a
 * pressable one; "Show more" still works.
 */
export const Disabled = () => <HistoryBlock {...full} blockItems={blockItems} disabled hasChevron onPress={logPress} />;
/**
 * The title is an element here, where the other stories give a string.
 */
export const WithNodeTitle = () => (
  <HistoryBlock {...labelled} title={<Text.FieldValueMain>TestTitleComponent</Text.FieldValueMain>} />
);
export const WithNodeSubtext = () => (
  <HistoryBlock {...labelled} subtext={<Text.FieldValueSub>TestSubtextComponent</Text.FieldValueSub>} />
);
/**
 * No line is limited here, so the title wraps between the avatar and the chevron, unlike in the
 * truncated stories.
 */
export const LongTitle = () => <HistoryBlock {...labelled} title={longText} avatar={avatar} hasChevron />;
export const Truncated = () => <HistoryBlock {...truncated} />;
export const TruncatedWithAvatar = () => <HistoryBlock {...truncated} avatar={avatar} />;
