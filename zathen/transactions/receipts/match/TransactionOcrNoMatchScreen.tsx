/*
 * Shows one receipt as unmatched and offers three ways on: pick a purchase from the list, upload
 * the receipt again, or cancel. Picking opens the details screen with this file and the chosen id,
 * marked as matched by hand, and passes this screen's goBack along as onClosed.
 */
import { StyleSheet, View } from "react-native";
import { TransactionListVariant } from "~/app/core/appEnums";
import type { PickerFile } from "~/app/core/filePicker";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ShareUtils, ShortcutType, unfiledReceipts } from "~/app/core/sharedIn";
import { Divider, FooterButton, JaggedSeparator, NavigationButton, useTheme } from "~/lumbrel/src";
import { YourTransactions } from "../../lists/TransactionLists";
import { useLeaveReceipts } from "../useLeaveReceipts";
import { ReceiptResult } from "./ReceiptResult";

/** Lets somebody say themselves whose purchase a receipt is, which the phone hasn't found out. */
export function TransactionOcrNoMatchScreen({ file }: { file: PickerFile }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // The hook takes a list because the share screen leaves with several files; here it is always
  // the one.
  const leave = useLeaveReceipts([file], goBack);

  async function replace() {
    // A falsy answer ends the replacement here, so this receipt stays unfiled and the screen stays
    // open.
    if (!(await ShareUtils.triggerShortcut(ShortcutType.ADD_RECEIPT, true))) return;
    // Comes after the shortcut has answered. The other order would settle the old file even when
    // nothing replaces it.
    unfiledReceipts.settle([file]);
    goBack();
  }
  return (
    <View style={[styles.screen, { backgroundColor: colors.alternateBackground }]}>
      <SubPageHeader title="No match found" LeftComponent={<NavigationButton.Cancel onPress={leave} />} />
      <ReceiptResult
        file={file}
        isFound={false}
        title="We couldn't find a match"
        text="Choose a recent transaction or try uploading your receipt again."
      />
      <JaggedSeparator />
      <View style={[styles.screen, { backgroundColor: colors.background }]}>
        <YourTransactions
          variant={TransactionListVariant.ShareSheet}
          hideSearch
          goBackOnSelect={false}
          onSingleSelectCallback={({ id: transactionId }) =>
            openScreen("transactionOcrDetails", { transactionId, file, manuallyMatched: true, onClosed: goBack })
          }
        />
      </View>
      <Divider />
      <FooterButton type="neutral" label="Re-upload receipt" onPress={replace} />
    </View>
  );
}

/**
 * Serves the outer view and the one around the list, so the list gets the height that the header,
 * result and footer leave over.
 */
const styles = StyleSheet.create({ screen: { flex: 1 } });
