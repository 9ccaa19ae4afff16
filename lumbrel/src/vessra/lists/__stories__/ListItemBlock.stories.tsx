/*
 * Stories that show ListItemBlock in its Base and Currency forms, fed with fixed sample data and
 * no state. Presses on the action text only go to logPress.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { ListItemBlock } from "../ListItemBlock";

export default { title: "Vessra/ListItemBlock" };

export const Selectable = () => (
  <ListItemBlock.Base label="This is the Label" value="This is the Value" sub="This is the subtitle" />
);

/**
 * Here the amount is a string, while the points story below passes a number, so Currency has to go
 * on taking both.
 */
export const DollarValue = () => (
  <ListItemBlock.Currency label="Active budget" value="231233" sub="Corvena uses Corvena" caption="Hi yes" />
);
DollarValue.storyName = "Dollar value";

/**
 * This story needs a function body because the accessory text takes its colour from the theme
 * hook.
 */
export function PointValue() {
  const { colors } = useVessraTheme();
  return (
    <ListItemBlock.Currency
      label="Active budget"
      labelAccessoryView={
        <Text.Caption color={colors.action} onPress={logPress}>
          Calculate dollar value
        </Text.Caption>
      }
      value={25334}
      valueAccessoryView={<Text.Caption>points</Text.Caption>}
      leftAlignValueAccessory
      sub="Corvena uses Corvena"
      caption="Hi yes"
      enforceSingleLineCap
      hideNavArrow
      disabled
    />
  );
}
PointValue.storyName = "Point value";
