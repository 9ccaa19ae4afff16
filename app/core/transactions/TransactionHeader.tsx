/*
 * Lays out the head of a purchase's page in three lines: status with split and lock marks,
 * merchant with amount, date with spender. The status flags travel together in `status` to
 * `HeaderStatus`, while the header reads two of them itself to strike the amount through and to
 * hold back the approvers. The one piece of state kept here is whether the approvers are unfolded
 * between the first and second line.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { FormattedCurrency } from "~/lumbrel/src/money/FormattedCurrency";
import { CaretDownIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretDownIcon";
import { CaretUpIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretUpIcon";
import { LockIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/LockIcon";
import { SplitIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/SplitIcon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { ApproversView } from "../approvals/ApproversView";
import { hasApproved } from "../approvals/reviewers";
import { TransactionReviewSettingsApprovalType } from "../schemaEnums";
import { HeaderStatus, type HeaderStatusProps, MerchantName, TransactionDate } from "./TransactionHeaderParts";
import type { TransactionHeaderModel } from "./transactionHeader";

type TransactionHeaderProps = HeaderStatusProps & {
  transaction: TransactionHeaderModel;
  currentUserId?: string;
  /** A text, or an element that is shown as it is. */
  date?: ReactNode;
  /**
   * Counts just for a `date` given as text, as an element is shown without the pending note.
   */
  isPending?: boolean;
  isSplit?: boolean;
};

/** The top of a page that asks about a purchase: where it stands, what it was, when, and whose it is. */
export function TransactionHeader({
  transaction,
  currentUserId,
  date,
  isPending,
  isSplit,
  ...status
}: TransactionHeaderProps) {
  const { colors, fonts, spacing } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  const { reviewers, statusTagData, approverType, amount, isLocked, reviewRequiredForTransaction } = transaction;
  // Read from the rest object and not taken out of the properties, so that `HeaderStatus` still
  // receives them in the spread.
  const { isDecline, isSuspicious } = status;
  const hasLayers = approverType === TransactionReviewSettingsApprovalType.LAYERS;
  // One reviewer who hasn't approved is enough, as with approvals true and false. `every` is true
  // for an empty list, so a purchase without reviewers isn't awaited.
  const isAwaited = reviewRequiredForTransaction && hasLayers && !reviewers.every(hasApproved);
  // Guards the button and the unfolded approvers alike. When the last approval arrives both
  // vanish, even while `isOpen` is still true.
  const canOpen = isAwaited && !isDecline && !isSuspicious;
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  // Only the font and the line through it differ here. The colour is added after this style in the
  // list below, and so wins over one that the font might bring.
  const amountStyle = isDecline ? [fonts.fieldValueStandardSoft, styles.declined] : fonts.fieldValueSelected;
  return (
    <View>
      <View style={[styles.line, { paddingHorizontal: spacing.spacing3x, paddingBottom: 4 }]}>
        <View style={styles.status}>
          <HeaderStatus {...status} data={statusTagData} currentUserId={currentUserId} />
          {canOpen && (
            <Touchable onPress={() => setIsOpen(!isOpen)} style={styles.status} testID="show approvers">
              <Text.BodySmall color={colors.action}>View</Text.BodySmall>
              <Caret size={16} fill={colors.iconInfo} />
            </Touchable>
          )}
        </View>
        <View style={styles.marks}>
          {isSplit && <SplitIcon testID="split" />}
          {isLocked && <LockIcon testID="locked" />}
        </View>
      </View>
      {canOpen && isOpen && <ApproversView reviewers={reviewers} currentUserId={currentUserId} />}
      <View style={[styles.line, { paddingHorizontal: spacing.spacing3x }]}>
        <MerchantName {...transaction} />
        <FormattedCurrency value={amount} style={[amountStyle, { color: colors.basic }]} />
      </View>
      <View style={[styles.line, { paddingHorizontal: spacing.spacing3x }]}>
        {typeof date === "string" ? <TransactionDate date={date} isPending={isPending} /> : date}
        <Text.BodySmall numberOfLines={1} style={styles.shrinking}>
          {transaction.spenderName}
        </Text.BodySmall>
      </View>
    </View>
  );
}

/**
 * `shrinking` lets a long spender name give way to the date, cut off at one line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  status: { flexDirection: "row", gap: 8 },
  marks: { flexDirection: "row", gap: 15 },
  declined: { textDecorationLine: "line-through" },
  shrinking: { flexShrink: 1 },
});
