/*
 * Lays out one row per reviewer from top to bottom, with a status icon on the left and texts on
 * the right. The icon follows from the reviewer's status alone, while the caller supplies the
 * words through `titleOf` and `renderNote`, so each caller can name people and dates in its own
 * way. It holds no state and returns a bare array of rows, so the box and the padding round them
 * are up to the caller.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { CircleOpenIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CircleOpenIcon";
import { CloseIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CloseIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { hasApproved, hasDenied, type Reviewer } from "./reviewers";

type ApprovalChainProps = {
  reviewers: readonly Reviewer[];
  titleOf(reviewer: Reviewer): string;
  /** Stands below the title. */
  renderNote(reviewer: Reviewer): ReactNode;
};

/** Reviewers in the order in which they decide, joined by a line. */
export function ApprovalChain({ reviewers, titleOf, renderNote }: ApprovalChainProps) {
  const { colors } = useTheme();
  // An empty list renders nothing. With three reviewers, places 0 and 1 pass `place < 2` and get a
  // line below their icon; place 2 doesn't, so no line hangs below the last one.
  return reviewers.map((reviewer, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a reviewer is known by their place alone
    <View key={place} style={styles.row}>
      <View style={styles.marks}>
        <View style={styles.mark}>
          <StatusIcon reviewer={reviewer} />
        </View>
        {place < reviewers.length - 1 && <View style={[styles.line, { backgroundColor: colors.basic }]} />}
      </View>
      <View style={styles.texts}>
        <StyledText.BodyMedium>{titleOf(reviewer)}</StyledText.BodyMedium>
        {renderNote(reviewer)}
      </View>
    </View>
  ));
}

/**
 * Any status that is neither an approval nor a denial ends at the open circle, a missing one
 * included.
 */
function StatusIcon({ reviewer }: { reviewer: Reviewer }) {
  if (hasApproved(reviewer)) return <CheckIcon size={18} testID="approved" />;
  if (hasDenied(reviewer)) return <CloseIcon size={18} testID="denied" />;
  return <CircleOpenIcon size={10} testID="waiting" />;
}

/**
 * `line` grows into whatever height the texts give the row, and is at least 28 high beside a short
 * one. The fixed `mark` box keeps icons of 18 and 10 centred on the same axis.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  marks: { alignItems: "center" },
  mark: { width: 25, height: 25, alignItems: "center", justifyContent: "center" },
  line: { flexGrow: 1, width: 1, minHeight: 28, marginVertical: 5 },
  texts: { flex: 1, paddingBottom: 8 },
});
