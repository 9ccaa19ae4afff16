/*
 * Draws a labelled row for the purchase that receipts go to. With a purchase it shows the
 * merchant, date and amount, without one "Please select". Both rows react to the same press, so a
 * choice can be changed as well as made.
 */
import dayjs from "dayjs";
import { View } from "react-native";
import type { TransactionCellModel } from "~/app/core/transactions";
import {
  Avatar,
  FieldSeparator,
  FormattedCurrency,
  ListItem,
  NavArrowMode,
  OrvaneIcons,
  StyledText,
  Text,
  useTheme,
  useVessraTheme,
} from "~/lumbrel/src";

type ShareSheetSelectedTransactionCellProps = {
  label: string;
  /**
   * Left out until something is chosen. Its date is read as Unix seconds, so 86400 shows as
   * 1/2/1970 on a phone set to UTC, and its cleaned merchant name goes before the raw one unless
   * empty.
   */
  transaction?: TransactionCellModel;
  onPress(): void;
  testID?: string;
};

/** The purchase that receipts are shared with, or the way to choose it. */
export function ShareSheetSelectedTransactionCell(props: ShareSheetSelectedTransactionCellProps) {
  const { label, transaction, onPress, testID } = props;
  const { colors } = useTheme();
  const { spacing } = useVessraTheme();
  // Shared by both rows, so that the test id finds the row whether or not a purchase is chosen.
  const row = { onPress, testID, onPressColor: colors.actionHover, navArrowMode: NavArrowMode.Visible };
  return (
    <View>
      <Text.FieldLabel numberOfLines={1} style={{ padding: spacing.largeMargin, paddingBottom: 0 }}>
        {label}
      </Text.FieldLabel>
      {transaction ? (
        <ListItem.Normal
          {...row}
          avatar={<Avatar.MerchantAvatar transaction={transaction} />}
          title={`${transaction.cleanedMerchantName || transaction.merchantName}  |  ${dayjs.unix(transaction.date).format("M/D/YYYY")}`}
          enforceSingleLineTitle
          subtitle={
            <View style={{ flexDirection: "row", alignItems: "center", gap: 4 }}>
              {transaction.isParent && <OrvaneIcons.Split size={16} fill={colors.iconSecondary} />}
              <StyledText.BodySmall>
                <FormattedCurrency value={transaction.amount} />
              </StyledText.BodySmall>
            </View>
          }
        />
      ) : (
        <ListItem.Small
          {...row}
          zero
          title={<Text.FieldValueStandard color={colors.neutral}>Please select</Text.FieldValueStandard>}
        />
      )}
      <FieldSeparator />
    </View>
  );
}
