/*
 * Gathers changes to the custom fields and receipts of several purchases, and sends them in one
 * mutation. The data hook supplies the summary and the fields. Changes wait in local state, at
 * most one for each field, until Save. Receipts are uploaded as soon as they are added, but join
 * the purchases only with that same save.
 */
import { cloneElement, useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { type DocumentItem, FormScreen, UnsavedChoices } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { TagSectionHeader } from "~/app/core/tags";
import { JaggedSeparator, LoadingIndicator, NavigationButton, useTheme } from "~/lumbrel/src";
import { NoTransaction } from "../details/NoTransaction";
import { ReceiptField } from "../receipts/ReceiptField";
import { useUploadReceipt } from "../receipts/useUploadReceipt";
import { BulkEditSummary } from "./BulkEditSummary";
import { BulkTagField, type Change } from "./BulkTagField";
import { useBulkTransactionUpdate } from "./useBulkTransactionUpdate";
import { useMultiTransactionDetailsData } from "./useMultiTransactionDetailsData";

/** Receipts that are stored, and on no purchase yet. Each goes by its address there. */
function useStoredReceipts() {
  const { upload, state } = useUploadReceipt();
  const [receipts, setReceipts] = useState<readonly DocumentItem[]>([]);
  return {
    receipts,
    state,
    // The upload is told not to save, because the receipt belongs to no purchase until the form is
    // sent.
    async add() {
      const stored = await upload({ skipSaveOnSuccess: true, isMultiEdit: true });
      // Without a result there is nothing to list, and the earlier receipts stay.
      if (!stored) return;
      const { uploadUrl: id, fileUrl: url, file } = stored;
      // Adds to the list as it is after the wait, since others may have come or gone during the
      // upload. The upload address becomes the `id`, which is what the save sends.
      setReceipts((others) => [...others, { id, url, filename: file?.name, filetype: file?.type }]);
    },
    // Takes it off this list only; nothing is sent to the storage.
    remove: ({ id }: DocumentItem) => setReceipts((all) => all.filter((receipt) => receipt.id !== id)),
  };
}

/** Lets somebody fill in the same fields of several purchases, and add the same receipts. */
export function MultiTransactionDetails({ transactionIds }: { transactionIds: readonly string[] }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { instead, summary, fields } = useMultiTransactionDetailsData(transactionIds);
  // Holds only fields that differ from what was loaded, so an empty list means there is nothing to
  // save.
  const [changes, setChanges] = useState<readonly Change[]>([]);
  const { receipts, state, add, remove } = useStoredReceipts();
  const [update, { loading: isSaving }] = useBulkTransactionUpdate();

  // A progress of 0 is an upload too, hence the comparison with undefined.
  const isUploading = !!state.loading || state.uploadProgress !== undefined;
  const isChanged = changes.length > 0 || receipts.length > 0;
  const changeOf = (tagTypeId: string) => changes.find(({ assignment }) => assignment.tagTypeId === tagTypeId);
  // Drops the field's earlier change before adding the next. With changes to A and B, a new one
  // for A gives B, A; undefined for A leaves B alone.
  const change = (tagTypeId: string, next: Change | undefined) =>
    setChanges((all) => [
      ...all.filter(({ assignment }) => assignment.tagTypeId !== tagTypeId),
      ...(next ? [next] : []),
    ]);

  // Sends the changed fields alone. Without receipts it passes null and not an empty list.
  const save = () =>
    update(
      {
        filters: { transactionIds: [...transactionIds] },
        tagValueAssignments: changes.map(({ assignment }) => assignment),
        receiptUrls: receipts.length ? receipts.map(({ id }) => id) : null,
      },
      {
        // Leaves only after success, as going back gives up the choices held here.
        onSuccess() {
          showToast({ text: "Transactions saved." });
          goBack();
        },
        // What was chosen stays. To send it once more changes nothing that has arrived.
        onFailure: () =>
          showCriticalAlert({
            title: "Error saving transaction",
            message: "Could not save transaction at the time. Please try again later.",
          }),
      },
    );

  const count = summary?.numTransactionsSelected;
  // With 5 selected and 5 uneditable there is nothing to add a receipt to; with 2 uneditable there
  // is. Before the summary arrives, 0 > 0 keeps it false.
  const canEdit = (count ?? 0) > (summary?.uneditableTransactionsCount ?? 0);
  const header = (
    <SubPageHeader
      LeftComponent={<NavigationButton.Back onPress={goBack} />}
      title="Edit transactions"
      subtitle={count ? `${count} Transaction${count === 1 ? "" : "s"} selected` : undefined}
      RightComponent={<NavigationButton.Save disabled={isSaving || isUploading || !isChanged} onPress={save} />}
    />
  );
  // The form goes away during a save, but its choices live in this component and are there again
  // if the save fails. Without a summary the hook's substitute is shown, given its own words for
  // missing data.
  if (isSaving || !summary) {
    return (
      <>
        {header}
        {isSaving ? (
          <LoadingIndicator size="large" />
        ) : (
          cloneElement(instead, { excuse: <NoTransaction what="transaction data" /> })
        )}
      </>
    );
  }
  return (
    <FormScreen header={header} backgroundColor={colors.alternateBackground}>
      {isChanged && <UnsavedChoices />}
      <BulkEditSummary summary={summary} />
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      {canEdit && (
        <ReceiptField
          isMultiEdit
          explanation="A receipt that you add goes to all of these transactions."
          cropDisabled
          receipts={receipts}
          upload={state}
          onAdd={() => void add()}
          onMultiDelete={(_, receipt) => remove(receipt)}
        />
      )}
      {fields.length > 0 && (
        <TagSectionHeader title="Details">
          {fields.map((field) => {
            // The field's tag type identifies both the row and its change, so a row keeps its
            // change whatever the order.
            const { id } = field.tagType;
            return <BulkTagField key={id} field={field} change={changeOf(id)} onChange={(next) => change(id, next)} />;
          })}
        </TagSectionHeader>
      )}
    </FormScreen>
  );
}
