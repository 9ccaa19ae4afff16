/*
 * Shows a receipt with the purchase it is about to be filed on, and lets the user save it there or
 * pick another one. chosenId holds a purchase picked by hand; while it is unset, the one from the
 * props counts as found by the app. The id decides which details are loaded, and those decide what
 * save does. Filing, leaving and an expired purchase all end in close, and the form and footer are
 * absent while loading or filing.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { FormScreen } from "~/app/core/components";
import type { PickerFile } from "~/app/core/filePicker";
import { timeText } from "~/app/core/formatting";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { ExtractionResult } from "~/app/core/receiptExtraction";
import { ReceiptStatusEnum } from "~/app/core/schemaEnums";
import { MerchantAvatarFragmentToModel } from "~/app/core/transactions";
import type { TransactionDetailsTransactionFragment } from "~/generated/api";
import {
  Avatar,
  Divider,
  FooterButton,
  FormattedCurrency,
  JaggedSeparator,
  ListItem,
  LoadingIndicator,
  NavArrowMode,
  NavigationButton,
  useTheme,
  ValueAlignment,
} from "~/lumbrel/src";
import { NoTransaction } from "../../details/NoTransaction";
import { TransactionTagFields } from "../../details/TransactionTagFields";
import { TransactionTagFieldsFragmentToModel } from "../../details/tagFieldsModel";
import { useGetTransactionDetailsData } from "../../details/useGetTransactionDetailsData";
import { useLeaveReceipts } from "../useLeaveReceipts";
import { ReceiptPreview } from "./ReceiptPreview";
import { ReceiptResult } from "./ReceiptResult";
import { useFileReceipt } from "./useFileReceipt";

type TransactionOcrDetailsScreenProps = {
  /** The purchase that was found or chosen. */
  transactionId: string;
  file: PickerFile;
  /** Somebody has chosen it themselves. */
  manuallyMatched?: boolean;
  ocrExtractionsObj?: ExtractionResult;
  companyId?: string;
  /** The receipt is filed, or its owner leaves. */
  onClosed?(): void;
};

/** Shows a receipt beside its purchase before it is filed there. */
export function TransactionOcrDetailsScreen(props: TransactionOcrDetailsScreenProps) {
  const { file, onClosed } = props;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // Starts with the given purchase if somebody chose it before this screen opened. It is never
  // unset again, so isFound can only go from true to false.
  const [chosenId, choose] = useState(props.manuallyMatched ? props.transactionId : undefined);
  const { loading, transaction, currentUser, instead } = useGetTransactionDetailsData(chosenId ?? props.transactionId, {
    excuse: <NoTransaction />,
  });
  const isFound = !chosenId;
  const close = () => {
    goBack();
    onClosed?.();
  };
  const leave = useLeaveReceipts([file], close);
  // The props still carry the id this screen was opened with, so fileWith is handed the purchase
  // that is shown now.
  const { fileWith, isFiling } = useFileReceipt({ ...props, isFound, onFiled: close });

  const isExpired = !!transaction?.expiredAt;
  // Closing navigates, so it has to happen after rendering. Depending on isExpired alone keeps
  // later renders from closing again.
  useEffect(() => {
    if (isExpired) close();
  }, [isExpired]);

  const chooseAnother = () =>
    openScreen("transactionsSelector", {
      filters: { receiptStatuses: [ReceiptStatusEnum.NOT_ATTACHED] },
      filterChips: [{ id: "ReceiptstatusNot attached", title: "Receipt status", value: "Not attached" }],
      // The new id makes the hook load the other purchase, and the title changes from "Matched
      // transaction" to "Transaction".
      onSingleSelectCallback: ({ id }) => choose(id),
    });

  const fields = transaction && TransactionTagFieldsFragmentToModel(transaction);
  function save() {
    const { missingCount } = fields!;
    // The lock is looked at first: a locked purchase with 2 missing requirements leads to the
    // dialog about the lock, not to the one about requirements. Unlocked, 2 lets the user continue
    // anyway, and 0 files at once.
    if (transaction!.isLocked) {
      openScreen("transactionLockedDialog", { onPressMatchToDifferentTransaction: chooseAnother });
    } else if (missingCount) {
      const onPressContinue = () => fileWith(transaction!);
      openScreen("missingRequirementsDialog", { missingRequirementsCount: missingCount, onPressContinue });
    } else void fileWith(transaction!);
  }

  const isBusy = loading || isFiling;
  const header = (
    <SubPageHeader
      title={isFound ? "Matched transaction" : "Transaction"}
      LeftComponent={<NavigationButton.Cancel disabled={isFiling} onPress={leave} />}
    />
  );
  // False while busy, so Save can't be pressed again during filing.
  const footer = !isBusy && (
    <View>
      <Divider />
      <FooterButton type="neutral" label="Save" ignoreSafeArea disabled={!transaction} onPress={save} />
      <Divider />
      <FooterButton type="neutral" label="Match to a different transaction" onPress={chooseAnother} />
    </View>
  );
  // Also covers a purchase that can't be shown: instead takes the place of the form, and the
  // footer still offers another purchase, with Save disabled if there is no transaction.
  if (isBusy || !transaction || !fields || !currentUser) {
    return (
      <>
        {header}
        <View style={{ flex: 1 }}>{isFiling ? <LoadingIndicator size="large" /> : instead}</View>
        {footer}
      </>
    );
  }
  // The receipt being filed is already shown above, so the field for receipts appears only if the
  // purchase has some of its own. Adding is off there.
  const hasReceipts = !!transaction.receipts?.length;
  return (
    <FormScreen header={header} footer={footer} backgroundColor={colors.alternateBackground}>
      {isFound ? (
        <ReceiptResult file={file} isFound title="We matched your receipt" text="Check the details for accuracy." />
      ) : (
        <View style={{ alignItems: "center", padding: 16, backgroundColor: colors.background }}>
          <ReceiptPreview file={file} width={100} />
        </View>
      )}
      <TransactionRow transaction={transaction} onPress={chooseAnother} />
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      <TransactionTagFields
        transaction={fields}
        currentUserId={currentUser.id}
        singleBudget={!!currentUser.company?.defaultBudget}
        detailsTitle="Requirements"
        hideReceipt={!hasReceipts}
        canAddReceipt={false}
      />
    </FormScreen>
  );
}

type Transaction = TransactionDetailsTransactionFragment;

function TransactionRow({ transaction, onPress }: { transaction: Transaction; onPress(): void }) {
  const { colors, fonts } = useTheme();
  const { amount, isReconciled, clearedAt, occurredAt } = transaction;
  const merchant = MerchantAvatarFragmentToModel(transaction);
  // A reconciled purchase shows the day it cleared, or the day it occurred if clearedAt is null;
  // others show the day they occurred. An empty cleaned name falls back to merchantName.
  return (
    <View style={{ backgroundColor: colors.background }}>
      <ListItem.Normal
        avatar={<Avatar.MerchantAvatar transaction={merchant} />}
        title={merchant.cleanedMerchantName || merchant.merchantName}
        subtitle={timeText((isReconciled ? clearedAt : null) ?? occurredAt, "M/D/YYYY")}
        enforceSingleLineTitle
        value={<FormattedCurrency value={amount} style={[fonts.fieldValueSelected, { color: colors.basic }]} />}
        valueAlignment={ValueAlignment.Top}
        navArrowMode={NavArrowMode.VisibleWithValue}
        onPress={onPress}
      />
    </View>
  );
}
