/*
 * Shows, on the page of a purchase without receipts, either the reason already given or a button
 * for giving one. Both open the same form and hand it the record as it stands, which the form
 * later compares with the backend's. Without a record, or once there is a receipt, nothing is
 * shown.
 */
import { View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import { ReceiptStatusEnum } from "~/app/core/schemaEnums";
import type { ReceiptSectionFragment } from "~/generated/api";
import { Divider, ListItem, NavArrowMode, SentenceButton, useTheme } from "~/lumbrel/src";
import { missingReceiptOf, reasonOf } from "./missingReceiptReasons";

type MissingReceiptInfoProps = {
  transaction: ReceiptSectionFragment;
  /** Administrators can do without a receipt. */
  isAdmin: boolean;
};

/** Why a purchase has no receipt, or the way to say it. */
export function MissingReceiptInfo({ transaction, isAdmin }: MissingReceiptInfoProps) {
  const { colors } = useTheme();
  const { id: transactionId, receiptStatus, receipts, permittedActions } = transaction;
  // Only an outright false takes the permission away; permissions that are absent leave the
  // purchase open.
  const isLocked = !!transaction.isLocked || permittedActions?.canUploadReceipt === false;
  const record = missingReceiptOf(transaction);
  if (!record || receipts?.length) return null;

  const isWaived = receiptStatus === ReceiptStatusEnum.NOT_REQUIRED;
  // A type alone is not enough: there must be words, or a waiver, which counts even without them.
  const reason = record.reason || isWaived ? reasonOf(record.type, receiptStatus) : undefined;
  const edit = () =>
    openScreen("MissingReceipt", { transactionId, missingReceiptInfo: record, receiptStatus, isAdmin });
  // On a locked purchase without a reason this renders nothing at all.
  if (!reason) {
    return (
      !isLocked && (
        <View style={{ backgroundColor: colors.alternateBackground }}>
          <Divider />
          <SentenceButton.Action onPress={edit} testID="add receipt">
            Missing receipt?
          </SentenceButton.Action>
        </View>
      )
    );
  }
  // An employee can open any reason but a waiver, which stays readable without arrow or press. A
  // lock stops administrators too.
  const canEdit = !isLocked && (isAdmin || !isWaived);
  return (
    <ListItem.Normal
      title={reason.label}
      subtitle={record.reason ?? ""}
      enforceSingleLineTitle
      navArrowMode={canEdit ? NavArrowMode.Visible : NavArrowMode.Invisible}
      disabled={isLocked}
      onPress={canEdit ? edit : undefined}
      testID="missing receipt"
    />
  );
}
