/*
 * Lets somebody choose the period of the insights page. The choice is held by the parent, and this
 * control only translates between a period and its place in segments.
 */
import { StyleSheet, View } from "react-native";
import { SegmentedControl } from "~/lumbrel/src";
import { type SpendInsightsTimePeriod, segments } from "../periods";

type SliderProps = {
  selectedTimePeriod: SpendInsightsTimePeriod;
  setSelectedTimePeriod(period: SpendInsightsTimePeriod): void;
};

/**
 * Periods are matched by id, so an equal copy is found as well. The index that comes back is one
 * of segments, which the control was given.
 */
export const SpendInsightsTimePeriodSlider = ({ selectedTimePeriod, setSelectedTimePeriod }: SliderProps) => (
  <View style={styles.place}>
    <SegmentedControl
      segments={segments}
      selectedSegment={segments.findIndex(({ id }) => id === selectedTimePeriod.id)}
      onSegmentChange={(_, index) => setSelectedTimePeriod(segments[index]!)}
      testID="spend insights time period slider"
    />
  </View>
);

const styles = StyleSheet.create({ place: { marginHorizontal: 8 } });
