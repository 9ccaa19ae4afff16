/*
 * Picks the reviewers who matter for the outcome, then chooses between two layouts: plain rows for
 * a denial or a single reviewer, and a summary that opens an `ApprovalChain` for several. Whether
 * the summary is open is the only state; the rest is derived from the props at each render. Small
 * helpers turn a reviewer into a name, a title and a decision, and the rows put these together.
 * Presses on the remaining eligible people or on the history lead away through `openScreen`.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { ApprovalsIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/ApprovalsIcon";
import { CaretDownIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretDownIcon";
import { CaretUpIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretUpIcon";
import { CloseIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CloseIcon";
import { HistoryIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/HistoryIcon";
import { Divider, DividerVariant } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { openScreen } from "../navigation/openScreen";
import { ApproverType } from "../schemaEnums";
import { ApprovalChain } from "./ApprovalChain";
import { approverLabel, decisionDate, hasApproved, hasDenied, type Reviewer } from "./reviewers";

type ApproversTagFieldProps = {
  reviewers: readonly Reviewer[];
  /**
   * Without it nobody is shown as "You".
   */
  currentUserId?: string;
  /** As a whole, which may not need everybody. */
  isApproved?: boolean;
  /** Offers the way to all that happened to this reimbursement. */
  showDetailedHistory?: boolean;
  /**
   * Read only by `HistoryRow`, as the `reimbursementId` of the history screen, so it has no effect
   * unless `showDetailedHistory` is set.
   */
  tagsParentId?: string;
  historySubtitle?: string | null;
};

/** Who has to approve something, and how far that has come: one row, or a chain that opens under a summary. */
export function ApproversTagField({ reviewers, currentUserId, isApproved, ...props }: ApproversTagFieldProps) {
  const { colors, spacing } = useTheme();
  // Matters to the summary layout only; the plain rows ignore it.
  const [isOpen, setIsOpen] = useState(false);
  const denied = reviewers.filter(hasDenied);
  const approved = reviewers.filter(hasApproved);
  // `isApproved` comes from the caller and isn't worked out from the list, since two approvals of
  // three may be enough. A denial settles the matter whatever `isApproved` says.
  const isSettled = isApproved || denied.length > 0;

  // One denial is enough. What is approved no longer needs those who haven't decided.
  const decisive = denied.length ? denied : isApproved && approved.length ? approved : reviewers;
  // Several denials also take the plain rows, which is why these map over `decisive`. For one
  // approved and one waiting reviewer, `decisive` holds both and the summary reads "1 of 2
  // approvals complete"; once `isApproved` is set it shrinks to the one who approved, and a plain
  // row replaces the summary.
  const isSingle = denied.length > 0 || decisive.length === 1;
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  return (
    <View style={{ backgroundColor: colors.background }}>
      {!isSingle && (
        <PressableHighlight
          accessibilityState={{ expanded: isOpen }}
          onPress={() => setIsOpen(!isOpen)}
          style={[styles.summary, { paddingHorizontal: spacing.spacing3x }]}
        >
          <StyledText.BodyMedium
            style={styles.count}
          >{`${approved.length} of ${reviewers.length} approvals complete`}</StyledText.BodyMedium>
          <Caret size={20} fill={colors.iconSecondary} />
        </PressableHighlight>
      )}
      {(isSingle || isOpen) && (
        <>
          {!isSingle && <Divider variant={DividerVariant.INSET} insetValue={16} />}
          {isSingle ? (
            decisive.map((reviewer, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a reviewer is known by their place alone
              <SingleReviewer key={place} reviewer={reviewer} currentUserId={currentUserId} isSettled={isSettled} />
            ))
          ) : (
            <View style={{ paddingHorizontal: spacing.spacing3x, paddingVertical: spacing.spacing1x }}>
              <ApprovalChain
                reviewers={decisive}
                titleOf={(reviewer) => titleOf(reviewer, nameOf(reviewer, currentUserId))}
                renderNote={(reviewer) => <ChainNote reviewer={reviewer} />}
              />
            </View>
          )}
          {props.showDetailedHistory && <HistoryRow {...props} />}
        </>
      )}
    </View>
  );
}

/** Who has decided, or the only one who can. */
function nameOf({ user, eligibleReviewers }: Reviewer, currentUserId?: string): string {
  // A user without a display name falls through to the eligible reviewers, even when it is the
  // current user.
  if (user?.displayName) return user.id === currentUserId ? "You" : user.displayName;
  // Two or more candidates give an empty text, and callers take that as "no name to show".
  return (eligibleReviewers?.length === 1 && eligibleReviewers[0]?.displayName) || "";
}

/**
 * Words for the chain, where the label leads: "Admin (You)", or just "Admin" when the name is
 * empty. A named specific person stands without a label.
 */
function titleOf(reviewer: Reviewer, name: string): string {
  if (name && reviewer.approverType === ApproverType.SPECIFIC_PERSON) return name;
  return `${approverLabel(reviewer)}${name && ` (${name})`}`;
}

/**
 * Any status but a denial reads "Approved", so it must be asked only once there is a decision:
 * `SingleReviewer` waits for `isSettled`, `ChainNote` for `reviewedAt`. Without a date the word
 * stands alone.
 */
function decisionOf(reviewer: Reviewer): string {
  const date = decisionDate(reviewer);
  return `${hasDenied(reviewer) ? "Denied" : "Approved"}${date && ` on ${date}`}`;
}

type SingleReviewerProps = { reviewer: Reviewer; currentUserId?: string; isSettled: boolean };

/**
 * `isSettled` speaks of the whole approval, not of this reviewer, and switches both the subtitle
 * and the mark. The name leads here, as in "Bob (Admin)", unlike in the chain.
 */
function SingleReviewer({ reviewer, currentUserId, isSettled }: SingleReviewerProps) {
  const { colors } = useTheme();
  const label = approverLabel(reviewer);
  const name = nameOf(reviewer, currentUserId);
  // Looks at `user` and not at `name`, which may come from a sole eligible reviewer. A specific
  // person who hasn't decided therefore keeps the label behind the name.
  const isPerson = reviewer.approverType === ApproverType.SPECIFIC_PERSON && !!reviewer.user?.displayName;
  // Without a name the title tells already what is waited for.
  const waiting = name ? "Waiting on approval" : <EligibleReviewers reviewer={reviewer} />;
  const mark = hasDenied(reviewer) ? (
    <CloseIcon fill={colors.iconDanger} />
  ) : (
    <ApprovalsIcon fill={colors.iconSuccess} />
  );
  let title = `${label} (waiting on approval)`;
  if (name) title = isPerson ? name : `${name} (${label})`;
  return (
    <ListItem.Normal
      zero
      title={title}
      subtitle={isSettled ? decisionOf(reviewer) : waiting}
      value={isSettled && mark}
    />
  );
}

/**
 * At most one of the two parts appears, because `EligibleReviewers` renders nothing once
 * `reviewedAt` is set. A waiting reviewer with fewer than two candidates gets neither.
 */
function ChainNote({ reviewer }: { reviewer: Reviewer }) {
  const { colors } = useTheme();
  return (
    <>
      {!!reviewer.reviewedAt && <Text.BodySmall color={colors.basicSoft}>{decisionOf(reviewer)}</Text.BodySmall>}
      <EligibleReviewers reviewer={reviewer} />
    </>
  );
}

const howManyNames = 3;

/** Those who may decide while nobody has. */
function EligibleReviewers({ reviewer }: { reviewer: Reviewer }) {
  const { colors } = useTheme();
  // A missing name becomes an empty text, so that `names.length` still counts people. Of "Ann",
  // "", "Cy" and "Dee", the first three are taken and the empty one is dropped: the line reads
  // "Ann, Cy" and the link "+1 more...".
  const names = (reviewer.eligibleReviewers ?? []).map(({ displayName }) => displayName ?? "");
  // A sole candidate is named in the title already, by way of `nameOf`.
  if (names.length < 2 || reviewer.reviewedAt) return null;
  const isAdmins = reviewer.approverType?.toUpperCase() === ApproverType.ADMIN;
  // Hands over all the names, including those already in the line, so the sheet shows the full
  // list.
  const openAll = () =>
    openScreen("EligibleReviewersBottomSheet", {
      eligibleReviewers: names,
      title: isAdmins ? "Admins" : "Budget owners",
    });
  return (
    <View>
      <Text.BodySmall color={colors.basicSoft}>
        {names.slice(0, howManyNames).filter(Boolean).join(", ")}
      </Text.BodySmall>
      {names.length > howManyNames && (
        <Text.BodySmall color={colors.action} onPress={openAll}>
          {`+${names.length - howManyNames} more...`}
        </Text.BodySmall>
      )}
    </View>
  );
}

/**
 * Gets the props that `ApproversTagField` doesn't take out for itself. It stands below the plain
 * rows or the open chain, so a closed summary hides it too.
 */
function HistoryRow({
  tagsParentId,
  historySubtitle,
}: Pick<ApproversTagFieldProps, "tagsParentId" | "historySubtitle">) {
  const { colors } = useTheme();
  return (
    <>
      <Divider />
      <ListItem.Small
        zero
        avatar={<HistoryIcon />}
        title="Detailed history"
        navArrowMode={NavArrowMode.Visible}
        onPressColor={colors.actionHover}
        onPress={() =>
          openScreen("ReimbursementHistoryDetailScreen", { reimbursementId: tagsParentId, subtitle: historySubtitle })
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  count: { flexShrink: 1 },
  summary: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 56 },
});
