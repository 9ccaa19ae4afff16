/*
 * Leads from a connection's menu to its deletion: a sheet, a question and, where the bank holds
 * the primary account, a dialog that explains why nothing was deleted. The connection travels
 * along as a screen parameter and isn't loaded again here, so the check for a primary account sees
 * it as it was handed over.
 */
import { ToastType, useShowToast } from "~/app/core/alerts";
import { ActionDialog } from "~/app/core/components";
import { gql, useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet } from "~/lumbrel/src";
import type { Connection } from "./useConnection";

export const DELETE_BANK_CONNECTION = gql<"DeleteBankConnection">`
  mutation DeleteBankConnection($input: DeleteBankConnectionInput!) {
    deleteBankConnection(input: $input) {
      bankConnection {
        connectionId
        connectionGuid
        connectionStatus
      }
    }
  }
`;

/**
 * onDeleted is optional because BankAggregatorMx closes itself first and then opens the delete
 * dialog without it.
 */
type ConnectionProps = {
  connection: Connection;
  /** Closes the page of the connection, which has nothing to show any more. */
  onDeleted?(): void;
};

export function ManageConnectionBottomSheet(props: ConnectionProps) {
  const { goBack } = useCoreNavigation();
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={[
        {
          label: "Delete bank connection",
          isDestructive: true,
          // The props go on unchanged, so that onDeleted reaches the dialog that calls it.
          onPress: () => openScreen("DeleteBankConnectionDialog", props),
        },
      ]}
    />
  );
}

/** Takes a bank away with all its accounts, unless one of them pays by default. */
export function DeleteBankConnectionDialog({ connection, onDeleted }: ConnectionProps) {
  const showToast = useShowToast();
  const [remove] = useMutation(DELETE_BANK_CONNECTION);
  const { connectionId, bankAccounts } = connection;
  const institutionName = connection.institutionName ?? "";
  // Undefined when there is no list of accounts, which counts as having no primary one.
  const containsPrimary = bankAccounts?.some(({ paymentBankAccount }) => paymentBankAccount?.isPrimary);

  function confirm() {
    // Checked on confirming, so the question is asked in either case; the return keeps the
    // mutation from being sent.
    if (containsPrimary) return openScreen("CouldNotBeDisconnectedDialog", { institutionName });
    remove(
      { connectionId: connectionId ?? "" },
      {
        onSuccess() {
          onDeleted?.();
          showToast({ text: `${institutionName} connection successfully deleted.` });
        },
        // onDeleted isn't called here, so the page stays open with the connection that still
        // exists.
        onFailure: () => showToast({ text: `Error deleting ${institutionName} connection.`, type: ToastType.ERROR }),
      },
    );
  }

  return (
    <ActionDialog
      title="Delete bank connection"
      text={
        `Are you sure you want to delete the ${institutionName} connection?\n\n` +
        `All bank accounts associated with ${institutionName} will be deleted. ` +
        "You will no longer be able to make payments from any of these accounts."
      }
      actions={[
        { label: "Delete bank connection", isDestructive: true, onPress: confirm },
        { label: "Cancel", isNeutral: true, onPress() {} },
      ]}
    />
  );
}

/**
 * Only informs: its single button changes nothing, and another primary account has to be chosen
 * elsewhere before deletion is tried again.
 */
export const CouldNotBeDisconnectedDialog = ({ institutionName }: { institutionName: string }) => (
  <ActionDialog
    title={`${institutionName} could not be disconnected`}
    text={
      `${institutionName} could not be disconnected because it contains a bank account that is set as your primary ` +
      `payment account.\n\nTo disconnect ${institutionName} you must first set a different bank account as your ` +
      "primary payment account."
    }
    actions={[{ label: "Dismiss", onPress() {} }]}
  />
);
