/*
 * Draws one row of a purchase list: merchant and amount on the first line, spender, status and
 * receipt mark on the second. What a press does depends on `variant`: a share sheet row runs
 * `pick`, which answers locked and declined purchases with an alert and hands others to the
 * callback, while the remaining variants open the details by id. The row keeps neither the
 * selection nor the ticks, so the parent must hold them and pass them back in.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import { FormattedCurrency } from "~/lumbrel/src/money/FormattedCurrency";
import { TransactionsIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/TransactionsIcon";
import { useTextStyles } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ListItemSmall } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { ListItemTitle } from "~/lumbrel/src/vessra/lists/ListItem/ListItemTitle";
import { NextPart, partsLine } from "~/lumbrel/src/vessra/text/NextPart";
import { nameAndValue } from "~/lumbrel/src/vessra/text/nameAndValue";
import { createVessraThemedStyles, useVessraTheme } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { Box, Line } from "~/platform/plain";
import { useShowAlerts } from "../alerts";
import { TransactionListVariant } from "../appEnums";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { ReceiptStatusEnum } from "../schemaEnums";
import { TransactionStatusTag } from "./TransactionStatusTag";
import type { TransactionCellModel } from "./transactionCell";

export type TransactionCellProps = {
  transaction: TransactionCellModel;
  currentUserId?: string;
  testID?: string;
  /** Whether rows are being selected, and what a long press does about it. */
  multiSelectState?: readonly [isOn: boolean, toggle: (transaction: TransactionCellModel) => void];
  checked?: boolean;
  onChecked?(transaction: TransactionCellModel): void;
  /** A pick for a shared receipt leads back to where it was asked for. */
  goBackOnSelect?: boolean;
  /**
   * Reached in the share sheet variant alone, once the lock and decline checks have let the
   * purchase through.
   */
  onSingleSelectCallback?(transaction: TransactionCellModel): void;
  variant?: TransactionListVariant;
  /**
   * A selected row leaves out its amount and its receipt mark.
   */
  isSelected?: boolean;
  /** The list holds other people's purchases, so that each row names its spender. */
  isAllTransactions?: boolean;
  navToTransactionDetails(transactionId: string): void;
};

/**
 * A purchase in a list. It is drawn again only when a property changes, so its callbacks and its `multiSelectState` must
 * keep their identity between renders.
 */
export const TransactionCell = memo(function TransactionCell({
  transaction,
  currentUserId,
  testID,
  multiSelectState,
  checked = false,
  onChecked,
  goBackOnSelect = true,
  onSingleSelectCallback,
  variant = TransactionListVariant.Default,
  isSelected = false,
  isAllTransactions = false,
  navToTransactionDetails,
}: TransactionCellProps) {
  const { colors } = useVessraTheme();
  const amountStyles = useAmountStyles();
  const { bodySmall } = useTextStyles();
  const { showCriticalAlert } = useShowAlerts();
  const { goBack } = useCoreNavigation();
  const { id, spenderName, userId, isReconciled, statusTagData, receiptStatus } = transaction;
  // Without `multiSelectState` the fallback `[false]` leaves `toggleSelecting` undefined, so the
  // row gets no long press handler at all.
  const [isSelecting, toggleSelecting] = multiSelectState ?? [false];
  const isPick = variant === TransactionListVariant.ShareSheet;
  // A declined purchase doesn't count as pending though it isn't reconciled: `isReconciled` false
  // with `isDeclined` true gives false here, so the row shows the status tag and the settled
  // amount colour. Without `statusTagData` the reconciling alone decides.
  const isPending = !isReconciled && !statusTagData?.isDeclined;

  // The empty string means that nobody needs naming: outside a list of all purchases, `userId`
  // "mina" with `currentUserId` "mina" gives "". The second line then begins with the status
  // itself, not wrapped in `NextPart`.
  const spender = isAllTransactions || userId !== currentUserId ? spenderName : "";

  // The lock is asked first, so a purchase that is both locked and declined shows just the alert
  // about the lock. Either alert ends the pick: no callback runs and the screen stays.
  const pick = () => {
    if (transaction.isLocked) {
      showCriticalAlert({
        title: "This transaction is locked",
        message: "Please contact your administrator to fix the issue.",
      });
      return;
    }
    if (statusTagData?.isDeclined) {
      showCriticalAlert({
        title: "This payment was declined",
        message: "Nothing was paid. Please choose another transaction.",
      });
      return;
    }
    // The callback runs before the way back, so whoever asked is told of the purchase before this
    // screen is left.
    onSingleSelectCallback?.(transaction);
    if (goBackOnSelect) goBack();
  };

  const status = isPending ? (
    <Line style={bodySmall}>Pending</Line>
  ) : (
    <TransactionStatusTag currentUserId={currentUserId} data={statusTagData} />
  );
  return (
    <ListItemSmall
      testID={testID}
      title={
        <Box style={styles.lines}>
          <Box style={nameAndValue.name}>
            <ListItemTitle
              title={transaction.cleanedMerchantName || transaction.merchantName}
              enforceSingleLineTitle
              testID={`${testID} title`}
            />
          </Box>
          <Box style={[partsLine, styles.secondLine]} testID={testID}>
            {!!spender && (
              <Line isSingle style={[bodySmall, nameAndValue.followedName]}>
                {spender}
              </Line>
            )}
            {spender ? <NextPart>{status}</NextPart> : status}
            {receiptStatus === ReceiptStatusEnum.ATTACHED && !isSelected && (
              <Box role="img" aria-label="Receipt attached" style={styles.receipt}>
                <TransactionsIcon size={20} />
              </Box>
            )}
          </Box>
          {!isSelected && (
            <FormattedCurrency
              as={Line}
              value={transaction.amount}
              style={isPending ? amountStyles.pending : amountStyles.settled}
            />
          )}
        </Box>
      }
      isSelected={isSelected}
      multiSelect={isSelecting}
      checked={checked}
      onChecked={() => onChecked?.(transaction)}
      onPress={isPick ? pick : () => navToTransactionDetails(id)}
      onPressColor={isPick ? colors.successHover : colors.actionHover}
      handleLongPress={toggleSelecting && (() => toggleSelecting(transaction))}
      delayLongPress={200}
    />
  );
});

/**
 * The receipt's automatic left margin takes up the free width of the second line and so pushes the
 * mark to its right end.
 */
const styles = StyleSheet.create({
  // The amount stands beside the merchant, though it is read last, and the second line has the whole width.
  lines: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end" },
  secondLine: { order: 1, width: "100%" } as object,
  receipt: { marginLeft: "auto" },
});

const useAmountStyles = createVessraThemedStyles(({ colors, fonts }) => ({
  pending: { ...fonts.amountSummary, color: colors.neutral },
  settled: { ...fonts.amountSummary, color: colors.basic },
}));
