/*
 * Lets somebody pick a company and a purchase for a batch of shared files, and sends them all
 * there. useShareCompany holds the company and has the purchase dropped when one is picked, while
 * useSending holds the files still to go. "Add receipt" works only with a company, a purchase and
 * files at hand, and not during a switch or a send. When all have arrived, the transactions tab
 * opens with the purchase's details on top.
 */
import { useState } from "react";
import { View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { TransactionListVariant } from "~/app/core/appEnums";
import { CompanySwitcher } from "~/app/core/companySwitcher";
import { DocumentList, DocumentListVariant, FormScreen } from "~/app/core/components";
import { localPath, type PickerFile } from "~/app/core/filePicker";
import { useClient } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openInTab, openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { TransactionCellModel } from "~/app/core/transactions";
import { FooterButton, ListItemBlock, NavigationButton, useVessraTheme } from "~/lumbrel/src";
import { useReceiptUpload } from "../receiptUpload";
import { useLeaveReceipts } from "../useLeaveReceipts";
import { useReceiptToast } from "../useReceiptToast";
import { ShareSheetSelectedTransactionCell } from "./ShareSheetSelectedTransactionCell";
import { useShareCompany } from "./useShareCompany";

/**
 * The local path is the id as well as the url, so files of the same name stay apart as long as
 * their paths differ.
 */
const itemOf = (file: PickerFile) => ({
  id: localPath(file),
  url: localPath(file),
  filename: file.name,
  filetype: file.type,
});

/** Files that came together, for somebody to say whose receipts they are. */
export function ShareSheetScreen({ documents }: { documents: readonly PickerFile[] }) {
  const { spacing } = useVessraTheme();
  const { goBack } = useCoreNavigation();
  // Keeps the whole cell model and not just the id, because the row below draws the merchant, date
  // and amount from it.
  const [transaction, choose] = useState<TransactionCellModel>();
  // A purchase belongs to one company, so the choice can't outlive a change of company.
  const company = useShareCompany(() => choose(undefined));
  const { waiting, isSending, send } = useSending(documents);

  // Gets the waiting files and not the documents, so files that have already arrived are no
  // concern when leaving. companyId is set whenever hasSwitched is, as a switch begins with a
  // chosen id.
  const leave = useLeaveReceipts(waiting, () => {
    // The tabs still show the company from which somebody came here.
    if (company.hasSwitched) void CompanySwitcher.switchCompanies({ companyId: company.companyId! });
    else goBack();
  });
  const chooseTransaction = () =>
    openScreen("transactions", {
      variant: TransactionListVariant.ShareSheet,
      selectedItem: transaction,
      onSingleSelectCallback: choose,
    });
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={`Share to ${customText.appNameVerbose}`}
          LeftComponent={<NavigationButton.Cancel disabled={isSending} onPress={leave} />}
        />
      }
      footer={
        <FooterButton
          type="action"
          label="Add receipt"
          disabled={!company.companyId || company.isSwitching || !transaction || !waiting.length || isSending}
          onPress={() => void send(transaction!.id)}
        />
      }
    >
      {company.instead ?? (
        <ListItemBlock.Base
          label="Company"
          value={company.name}
          hideNavArrow={!company.selectCompany}
          onPress={isSending ? undefined : company.selectCompany}
        />
      )}
      <ShareSheetSelectedTransactionCell
        label="Transaction"
        transaction={transaction}
        onPress={chooseTransaction}
        testID="selected transaction"
      />
      <View style={{ padding: spacing.largeMargin }}>
        <DocumentList
          items={waiting.map(itemOf)}
          variant={DocumentListVariant.ShareSheet}
          loading={isSending}
          cropDisabled
          deleteDisabled
          shareDisabled
        />
      </View>
    </FormScreen>
  );
}

/** Sends all files at once. Those that don't arrive stay, and are the only ones to be sent again. */
function useSending(documents: readonly PickerFile[]) {
  const ostrelClient = useClient();
  const flow = useReceiptUpload();
  const tellAdded = useReceiptToast();
  // Starts as all documents and only shrinks from there; a later change of the prop isn't taken
  // up.
  const [waiting, setWaiting] = useState(documents);
  const [isSending, setSending] = useState(false);

  async function send(id: string) {
    setSending(true);
    // All uploads start before the first is awaited. allSettled doesn't reject, so one failure
    // doesn't cut the others short, and its results keep the order of the files.
    const uploads = waiting.map((file) => flow.upload({ ostrelClient, id, file, progressHandler() {} }));
    const results = await Promise.allSettled(uploads);
    setSending(false);
    const failures = results.filter((result) => result.status === "rejected");
    // results[i] belongs to waiting[i]: if the second of tea, taxi and lunch is rejected, only
    // taxi stays.
    setWaiting(waiting.filter((_, index) => results[index]!.status === "rejected"));
    // One alert shows the first failure's reason, however many files failed.
    if (failures[0]) return flow.displayUploadErrorAlert(failures[0].reason);
    if (results.some((result) => result.status === "fulfilled" && !result.value)) return; // the session has ended

    // waiting is still the list from when this send began, whatever setWaiting was given. After
    // two of three files arrived, sending the last one reports 1.
    tellAdded(id, waiting.length);
    openInTab("TransactionsTab", ["transactions"]);
    openScreen("transactionDetails", { transactionId: id });
  }
  return { waiting, isSending, send };
}
