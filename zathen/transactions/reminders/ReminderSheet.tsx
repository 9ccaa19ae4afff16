/*
 * Draws the sheet below the reminder message. At rest it shows a heading of counts and dates with
 * the caller's footer, and when raised it shows a header with Done above the list of nudgeable
 * purchases. The sheet reports its position through onPositionChange, which sets isRaised and so
 * switches between the two layouts. While the keyboard is up the sheet shrinks, can't be dragged
 * and hides the way to the selection. The message screen pads its scrolling content by the same
 * resting height, so the end of the form isn't covered.
 */
import dayjs from "dayjs";
import { type ReactNode, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BottomSlideSheet, type BottomSlideSheetHandle } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import type { TransactionCellModel } from "~/app/core/transactions";
import {
  Avatar,
  AvatarSize,
  Divider,
  formatUsCurrency,
  ListItem,
  NavigationButton,
  SentenceButton,
  StyledText,
  useKeyboard,
  useTheme,
  ValueAlignment,
} from "~/lumbrel/src";
import { dateRange } from "../dateRange";
import type { ReminderSummary } from "./useReminderSummary";

/**
 * Used to work out how far the sheet can rise: with a bottom inset of 34 and three purchases, 211
 * + 34 + 3 * 72 = 461. It has to agree with how tall a Row is drawn.
 */
const rowHeight = 72;
/** The heading and the footer. */
const restingHeight = 211;
/**
 * Replaces the resting height while somebody types, leaving more room for the message.
 */
const heightAboveKeyboard = 85;

/** Of what the sheet covers while it rests. */
export const useRestingHeight = () => restingHeight + useSafeAreaInsets().bottom;

/**
 * Only exactly 1 is singular. A missing count reads as zero, so null gives "0 Spenders".
 */
const counted = (count: number | null | undefined, noun: string) => `${count ?? 0} ${noun}${count === 1 ? "" : "s"}`;

/**
 * The date is in Unix seconds, hence dayjs.unix. Without a date the line under the amount is left
 * out.
 */
const Row = ({ transaction }: { transaction: TransactionCellModel }) => (
  <ListItem.Normal
    avatar={<Avatar.UserAvatar user={transaction.userAvatar} size={AvatarSize.Large} />}
    title={transaction.spenderName}
    subtitle={transaction.cleanedMerchantName}
    value={formatUsCurrency(transaction.amount)}
    subValue={transaction.date ? dayjs.unix(transaction.date).format("M/DD/YYYY") : undefined}
    valueAlignment={ValueAlignment.Top}
  />
);

type ReminderSheetProps = Pick<ReminderSummary, "summary" | "nudgeable"> & {
  onManage(): void;
  /** Below the way to the selection, while the sheet rests. */
  children: ReactNode;
};

/** Whose purchases the reminder is about. It rests at the foot of the message, and can be raised. */
export function ReminderSheet({ summary, nudgeable, onManage, children }: ReminderSheetProps) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { isShown: hasKeyboard } = useKeyboard();
  const resting = useRestingHeight();
  const sheet = useRef<BottomSlideSheetHandle>(null);
  // Follows the sheet and doesn't drive it: lower asks the sheet to move, and this changes when
  // the new position is reported.
  const [isRaised, setRaised] = useState(false);
  // Returns the sheet to its alwaysOpen height; it doesn't take it off the screen. Does nothing
  // before the ref is set.
  const lower = () => void sheet.current?.close("alwaysOpen");

  // Counts what was selected, which can be more than the rows in the list, as those are only the
  // nudgeable ones.
  const title = counted(summary?.numTransactionsSelected, "Transaction");
  const dates = dateRange(summary?.nudgeableTransactionsStartDate, summary?.nudgeableTransactionsEndDate);
  const spenders = counted(summary?.uniqueUsers?.length, "Spender");
  const merchants = counted(summary?.numNudgeableUniqueMerchants, "Merchant");
  return (
    <BottomSlideSheet
      ref={sheet}
      alwaysOpen={hasKeyboard ? heightAboveKeyboard : resting}
      modalHeight={resting + nudgeable.length * rowHeight}
      panGestureEnabled={!hasKeyboard}
      onPositionChange={(position) => setRaised(position === "top")}
      flatListProps={{
        data: nudgeable,
        renderItem: ({ item }) => <Row transaction={item} />,
        ItemSeparatorComponent: Divider,
        contentContainerStyle: { paddingBottom: 64 },
      }}
      FloatingComponent={
        <View style={{ backgroundColor: colors.background }}>
          <Divider />
          {!hasKeyboard && (
            <SentenceButton.Action
              onPress={() => {
                // Lowered first, so that the sheet is at rest when somebody comes back from the
                // selection.
                lower();
                onManage();
              }}
              style={isRaised && { paddingBottom: bottom }}
            >
              Manage selections
            </SentenceButton.Action>
          )}
          {!isRaised && children}
        </View>
      }
    >
      {isRaised ? (
        <SubPageHeader
          ignoreNotchPadding
          title={title}
          subtitle={dates}
          RightComponent={<NavigationButton.Done onPress={lower} />}
        />
      ) : (
        <View style={styles.heading}>
          <StyledText.BodyMediumEmphasis>{title}</StyledText.BodyMediumEmphasis>
          <StyledText.BodySmall numberOfLines={1}>
            {[spenders, merchants, dates].filter(Boolean).join(" | ")}
          </StyledText.BodySmall>
        </View>
      )}
      <Divider />
    </BottomSlideSheet>
  );
}

const styles = StyleSheet.create({
  heading: { height: 56, alignItems: "center", justifyContent: "center", paddingHorizontal: 24 },
});
