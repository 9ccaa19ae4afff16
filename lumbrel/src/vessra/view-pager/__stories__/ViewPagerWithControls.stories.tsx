/*
 * Shows the pager with coloured pages, so that the edge between two of them can be seen during a
 * swipe.
 */
import { range } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { Text } from "../../text/Text";
import { ViewPagerWithControls } from "../ViewPagerWithControls";

export default { title: "Vessra/ViewPagerWithControls" };

const colors = ["#A7A1FF", "#7ED6A7", "#FFD28A", "#FF8A75"];

/**
 * Steps count from 1, so step 1 takes the second colour, step 4 the first, and step 5 the second
 * again.
 */
const pagesOf = (count: number) =>
  range(1, count + 1).map((step) => (
    <View key={step} style={[styles.page, { backgroundColor: colors[step % colors.length] }]}>
      <Text.Title color="black">Step {step}</Text.Title>
    </View>
  ));

/**
 * Ten pages get the middle spacing of the dots, 28 a slot.
 */
export const Examples = () => <ViewPagerWithControls>{pagesOf(10)}</ViewPagerWithControls>;

export const InTheMiddle = () => <ViewPagerWithControls selectedPage={1}>{pagesOf(5)}</ViewPagerWithControls>;

export const DotsAlone = () => <ViewPagerWithControls showPagerController={false}>{pagesOf(3)}</ViewPagerWithControls>;

const styles = StyleSheet.create({ page: { flex: 1, alignItems: "center", justifyContent: "center" } });
