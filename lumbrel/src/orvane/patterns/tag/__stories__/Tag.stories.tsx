/*
 * Shows the tags grouped by state, the plain one before the emphasised one.
 */
import { Examples } from "~/lumbrel/stories/Examples";
import { Tag } from "../Tag";

export default { title: "Orvane/patterns/Tag" };

/**
 * The type of Neutral does for the others too, as they all come from the same factory. The pair is
 * an array, so React needs the keys.
 */
const inBothStrengths = (Plain: typeof Tag.Neutral, Emphasis: typeof Tag.Neutral) => [
  <Plain key="plain" label="Tag text" />,
  <Emphasis key="emphasis" label="Tag text" />,
];

const groups = {
  disabled: inBothStrengths(Tag.Disabled, Tag.DisabledEmphasis),
  neutral: inBothStrengths(Tag.Neutral, Tag.NeutralEmphasis),
  danger: inBothStrengths(Tag.Danger, Tag.DangerEmphasis),
  success: inBothStrengths(Tag.Success, Tag.SuccessEmphasis),
};

export const _Default = () => <Examples groups={groups} />;
