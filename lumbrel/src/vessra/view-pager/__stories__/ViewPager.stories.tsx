/*
 * Shows the pager with plain numbered pages: opened on the second page, with many pages, and
 * without arrows.
 */
import { range } from "es-toolkit";
import { View } from "react-native";
import { Text } from "../../text/Text";
import { ViewPagerWithControls } from "../ViewPagerWithControls";

export default { title: "Vessra/View pager" };

const pagesOf = (count: number) =>
  range(1, count + 1).map((step) => (
    <View key={step} style={{ flex: 1, alignItems: "center", justifyContent: "center" }}>
      <Text.Title>Step {step}</Text.Title>
    </View>
  ));

export const InTheMiddle = () => <ViewPagerWithControls selectedPage={1}>{pagesOf(5)}</ViewPagerWithControls>;

/**
 * Thirteen is the first count with the closest dots: 12 + 2 × 3 = 18 a slot, 234 for the row.
 */
export const ManyPages = () => <ViewPagerWithControls>{pagesOf(13)}</ViewPagerWithControls>;

export const DotsAlone = () => <ViewPagerWithControls showPagerController={false}>{pagesOf(3)}</ViewPagerWithControls>;
