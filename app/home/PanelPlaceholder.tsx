/*
 * Stands in for a panel while its content loads: the real title, and under it three rows of two
 * shimmering bars with dividers between them. The title is shown at once because it doesn't depend
 * on the data.
 */
import { range } from "es-toolkit";
import { Fragment } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Panel } from "../core/components/Panel";
import { ShimmerPlaceHolder } from "../core/components/ShimmerPlaceHolder";

/** A panel whose rows are still loading. */
export const PanelPlaceholder = ({ title, style }: { title: string; style: StyleProp<ViewStyle> }) => (
  <Panel style={style}>
    <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.title}>
      {title}
    </StyledText.BodyMediumEmphasis>
    {range(3).map((row) => (
      <Fragment key={row}>
        {row > 0 && <Divider />}
        <View style={styles.row}>
          <ShimmerPlaceHolder width={140} height={16} />
          <ShimmerPlaceHolder width={200} height={14} />
        </View>
      </Fragment>
    ))}
  </Panel>
);

/**
 * The title has the padding of the header in the budgets panel, 24 and 16, so the heading keeps
 * its inset when the content arrives.
 */
const styles = StyleSheet.create({
  title: { paddingHorizontal: 24, paddingVertical: 16 },
  row: { gap: 8, paddingHorizontal: 24, paddingVertical: 16 },
});
