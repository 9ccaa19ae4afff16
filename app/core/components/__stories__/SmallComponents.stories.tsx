/*
 * Gathers the components that are too small for stories of their own: the history cells, the
 * highlighted text, and the loading wrapper with a switch to turn it on and off.
 */
import { useState } from "react";
import { View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { Switch } from "~/lumbrel/src/vessra/inputs/Switch";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Page } from "~/lumbrel/stories/Page";
import { HighlightedText } from "../HighlightedText";
import { HistoryCell, NewHistoryCell } from "../HistoryCell";
import { LoadingHOC } from "../LoadingHOC";
import { MoreSpacer } from "../MoreSpacer";

export default { title: "Pellion/Small components" };

/**
 * The first cell fills every slot; the second does without avatar and tag and hides its divider,
 * as a gap follows it. The last two have their event as the title.
 */
export const History = () => (
  <Page ground="background">
    <HistoryCell
      label="Approved by"
      value="Ada Quillen"
      subText="Looks right, thank you"
      helpText="Mar 4, 2026"
      avatar={<Avatar.UserAvatar user={{ displayName: "Ada Quillen" }} />}
      tag={<Tag.Success text="Approved" />}
    />
    <HistoryCell label="Submitted by" value="Noah Castellan" subText="$42.80" helpText="Mar 2, 2026" hideDivider />
    <MoreSpacer.Standard />
    <NewHistoryCell label="Payment sent" value="To the account that ends in 4417" helpText="Mar 6, 2026" />
    <NewHistoryCell label="Approved" value="By Ada Quillen" helpText="Mar 4, 2026" />
  </Page>
);

export const Highlighted = () => (
  <Page isCentred>
    <HighlightedText>
      <Text.BodyStandard color={useTheme().colors.textBlack}>Waits for a receipt</Text.BodyStandard>
    </HighlightedText>
  </Page>
);

/**
 * Made at module level, since a call during render would give a new component type each time, and
 * React would mount it afresh.
 */
const Figures = LoadingHOC(({ total }: { total: string }) => <Text.AmountHero>{total}</Text.AmountHero>);

export const Loading = () => {
  // Starts with the indicator. The fixed height around `Figures` keeps the switch in its place
  // when the amount takes over.
  const [isLoading, setLoading] = useState(true);
  return (
    <Page isCentred>
      <View style={{ height: 160 }}>
        <Figures isLoading={isLoading} total="$1,204.50" />
      </View>
      <Switch accessibilityLabel="Loading" value={isLoading} onValueChange={setLoading} />
    </Page>
  );
};
