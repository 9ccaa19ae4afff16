import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Box, Line } from "~/platform/plain";
import { useTextStyles } from "../../orvane/patterns/styled-text/StyledText";

type NextPartProps = { children: ReactNode; mark?: string; color?: string };

/**
 * A part of a line after the first one, with a mark between them. Where it begins a line anew there is no mark. The line
 * itself has the style `partsLine`.
 */
export function NextPart({ children, mark = "|", color }: NextPartProps) {
  const { bodySmall } = useTextStyles();
  return (
    <Box style={styles.part}>
      <Line style={[bodySmall, styles.mark, color ? { color } : undefined]}>{`  ${mark}  `}</Line>
      {children}
    </Box>
  );
}

const gap = 20;

const styles = StyleSheet.create({
  // The mark stands in the gap before its part. At the beginning of a line that is outside, and cut off.
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: gap, overflowX: "clip" } as object,
  part: { position: "relative", flexDirection: "row", alignItems: "center", flexShrink: 1, maxWidth: "100%" },
  mark: { position: "absolute", left: -gap / 2, transform: "translateX(-50%)", whiteSpace: "pre" } as object,
});

export const partsLine = styles.line;
