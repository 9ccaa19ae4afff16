/*
 * Draws equal segments over a track with an indicator that slides behind the selected one. A press
 * reports the segment and its index and changes nothing here; the indicator moves when the caller
 * passes a new index. The indicator's place is computed in percentages, so no layout has to be
 * measured.
 */
import { Pressable, View } from "react-native";
import { useFittingText } from "~/platform/fittingText";
import { movingTime } from "~/platform/motion";
import { Text } from "../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

/**
 * The id serves as React key and must be unique within one control. The value isn't read here,
 * just handed back with its segment.
 */
export type Segment<Value = unknown> = { id: string | number; label: string; value: Value };

type SegmentedControlProps<Value> = {
  /**
   * Needs at least one entry, since the indicator's width is 100 divided by their number.
   */
  segments: readonly Segment<Value>[];
  /** The index of the chosen one. */
  selectedSegment?: number;
  /**
   * Is also called when the segment already selected is pressed.
   */
  onSegmentChange(segment: Segment<Value>, index: number): void;
  label?: string;
  helpText?: string;
  borderVisible?: boolean;
  testID?: string;
};

/** A few choices side by side. The caller holds the chosen one. */
export function SegmentedControl<Value>({
  segments,
  selectedSegment = 0,
  onSegmentChange,
  label,
  helpText,
  borderVisible,
  testID,
}: SegmentedControlProps<Value>) {
  const styles = useStyles();
  // With three segments and index 2, the box is 33.3% of the rail wide and moves by 200% of
  // itself, so it starts at two thirds of the rail.
  const place = {
    width: `${100 / segments.length}%`,
    transform: [{ translateX: `${100 * selectedSegment}%` }], // of its own width
    transitionDuration: `${movingTime(250)}ms`,
  } as const;
  // The track keeps at least 44 per segment, so four need 176. The rail is positioned absolutely,
  // so it takes no room among the segments, and it comes first so that the labels are drawn over
  // the indicator.
  return (
    <View style={[styles.control, borderVisible && styles.border]} testID={testID}>
      <View style={styles.row}>
        {!!label && <Text.FieldLabel style={styles.label}>{label}</Text.FieldLabel>}
        <View
          style={[styles.track, { minWidth: 44 * segments.length }]}
          accessibilityRole="tablist"
          accessibilityLabel={label}
        >
          <View style={styles.rail}>
            <View style={[styles.place, place]}>
              <View style={styles.indicator} />
            </View>
          </View>
          {segments.map((segment, index) => (
            <Pressable
              key={segment.id}
              accessibilityRole="tab"
              accessibilityLabel={segment.label}
              accessibilityState={{ selected: index === selectedSegment }}
              onPress={() => onSegmentChange(segment, index)}
              style={styles.segment}
            >
              <SegmentLabel text={segment.label} />
            </Pressable>
          ))}
        </View>
      </View>
      {!!helpText && <Text.Caption style={styles.help}>{helpText}</Text.Caption>}
    </View>
  );
}

/**
 * A component of its own because it calls a hook for its text: in the map above, the number of
 * hook calls would change with the number of segments. The size 17 stands in when the font names
 * none.
 */
function SegmentLabel({ text }: { text: string }) {
  const { fonts } = useVessraTheme();
  return (
    <Text.ButtonLabel ref={useFittingText(text, fonts.buttonLabel.fontSize ?? 17)} numberOfLines={1}>
      {text}
    </Text.ButtonLabel>
  );
}

/**
 * The segments are 50 high in a track of 45, so they reach 2.5 past it above and below. The timing
 * curve rises above 1, which carries the indicator about 1% past its goal before it settles.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  control: { paddingHorizontal: spacing.defaultMargin, paddingBottom: spacing.smallMargin },
  border: { borderBottomWidth: 1, borderBottomColor: colors.neutralSoft },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  label: { flexShrink: 1, marginRight: spacing.defaultMargin },
  track: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: "70%",
    flexDirection: "row",
    alignItems: "center",
    height: 45,
    borderRadius: spacing.largeMargin,
    backgroundColor: colors.inactive,
  },
  rail: { position: "absolute", inset: 2, flexDirection: "row" },
  place: {
    height: "100%",
    transitionProperty: "transform",
    transitionTimingFunction: "cubic-bezier(0.3, 1.2, 0.5, 1)",
  },
  indicator: {
    flex: 1,
    borderRadius: spacing.largeMargin,
    backgroundColor: colors.background,
    boxShadow: "0 2px 3px rgba(0, 0, 0, 0.2)",
  },
  segment: {
    flex: 1,
    height: 50,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: spacing.largeMargin,
    userSelect: "none",
  },
  help: { marginTop: spacing.smallMargin + 2 },
}));
