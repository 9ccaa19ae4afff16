/*
 * Confirms and carries out the removal of a bank account, and holds the message shown when a
 * primary account stands in the way. After a successful removal the caller's onDeleted runs first
 * and the dialog closes second; after a failure the dialog closes alone.
 */
import { useRef } from "react";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { ActionDialog } from "~/app/core/components";
import { useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { Divider, InterruptDialog, SentenceButton } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import type { BankAccount } from "../bankAccount";
import { RETIRE_BANK_ACCOUNT } from "./accountMutations";

/**
 * The caller decides through onDeleted what happens to the page that showed the account; the
 * dialog only closes itself.
 */
type DeleteProps = { account: BankAccount; companyId: string; onDeleted(): void };

/** Takes an account away that was added by hand. It stays open meanwhile, so that nobody asks twice. */
export function DeleteBankAccountDialog({ account, companyId, onDeleted }: DeleteProps) {
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  // Lets the code below dismiss the dialog through its own handle instead of calling goBack
  // directly.
  const dialog = useRef<InterruptDialogHandle>(null);
  // While the request runs, loading disables both buttons, so it can be neither sent twice nor
  // cancelled halfway.
  const [retire, { loading }] = useMutation(RETIRE_BANK_ACCOUNT);
  const close = () => dialog.current?.dismiss();

  // A primary account never gets as far as the request: the explanation opens instead. The options
  // sheet already leaves deletion out for such accounts, so this covers other ways into the
  // dialog.
  function remove() {
    if (account.paymentBankAccount?.isPrimary) return openScreen("DeletePrimaryAccountErrorDialog", { isDelete: true });
    retire(
      { companyId, bankAccountId: account.id },
      {
        onSuccess() {
          showToast({ text: "Account deleted successfully." });
          onDeleted(); // before the page below finds out that the account is gone
          void close();
        },
        // Skips onDeleted because the account still exists and its page remains valid. The dialog
        // closes all the same, so another try starts again from the options.
        onFailure() {
          showToast({ text: "Error deleting account. Please try again.", type: ToastType.ERROR });
          void close();
        },
      },
    );
  }

  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Delete bank account"
      text={
        "Are you sure you want to delete this bank account?\n\n" +
        "You will no longer be able to make payments using this bank account."
      }
      actions={
        <>
          <Divider />
          <SentenceButton.Danger disabled={loading} onPress={remove}>
            Yes, delete
          </SentenceButton.Danger>
          <Divider />
          <SentenceButton.Neutral disabled={loading} onPress={() => void close()}>
            Cancel
          </SentenceButton.Neutral>
        </>
      }
    />
  );
}

/** Says what must come before the account that pays by default can go. */
export const DeletePrimaryAccountErrorDialog = ({ isDelete = false }: { isDelete?: boolean }) => (
  <ActionDialog
    title="Select a primary account"
    image={<Picture name="button_push_red" width={160} height={160} />}
    text={
      "This account is currently selected as your primary account.\n\n" +
      `Before ${isDelete ? "deleting" : "hiding"} it, you’ll need to choose another account to set as your primary ` +
      "account.\n\nYour primary account is your default payment method for auto-drafted payments."
    }
    actions={[{ label: "Okay", onPress() {} }]}
  />
);
