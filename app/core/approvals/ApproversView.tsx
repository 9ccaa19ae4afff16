/*
 * Shows every reviewer of a purchase in an `ApprovalChain` on a tinted box, whatever their status.
 * It supplies the chain's words itself: the label with the name in parentheses, and below it the
 * date with the time. It keeps no state, so opening and closing is left to whoever places it.
 */
import { View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { ApprovalChain } from "./ApprovalChain";
import { approverLabel, decisionDate, type Reviewer } from "./reviewers";

type ApproversViewProps = { reviewers: readonly Reviewer[]; currentUserId?: string };

/** A purchase's whole approval, for a header that opens and closes it. */
export function ApproversView({ reviewers, currentUserId }: ApproversViewProps) {
  const { colors, mode } = useTheme();
  const backgroundColor = mode === "dark" ? colors.alternateBackground : colors.accentSoft;
  return (
    <View style={{ backgroundColor, paddingHorizontal: 20, paddingVertical: 14 }}>
      <ApprovalChain
        reviewers={reviewers}
        titleOf={(reviewer) => {
          const { user } = reviewer;
          // With neither a user nor a `currentUserId`, both sides are undefined and this gives
          // "You"; the check of `user` in the next line keeps that out of the title.
          const name = user?.id === currentUserId ? "You" : user?.displayName;
          return approverLabel(reviewer) + (user && name ? ` (${name})` : "");
        }}
        renderNote={(reviewer) => (
          <Text.BodySmall color={colors.basicSoft}>{decisionDate(reviewer, "MMMM D, YYYY | h:mm A")}</Text.BodySmall>
        )}
      />
    </View>
  );
}
