/*
 * Starts the linking of a bank and handles what goes wrong on the way. The information sheet leads
 * either to the widget, which is handed importAccounts for syncing, or past it to the form for an
 * account's numbers. Loading the widget and syncing can each be repeated once from a dialog, and
 * `isRepeated` tells that dialog that this is the second failure. The form travels to the sheets
 * and dialogs as a function, or as undefined for whoever may not use it.
 */
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { gql, useMutation } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";

export const SYNC_BANK_CONNECTIONS_MUTATION = gql<"SyncBankConnections">`
  mutation SyncBankConnections($input: SyncBankConnectionsInput!) {
    syncBankConnections(input: $input) {
      actingOnCompany
      clientMutationId
    }
  }
`;

/** How one visit of the widget has ended. */
export enum LinkingStatus {
  None = "none",
  Success = "success",
  Error = "error",
}

const linked = { text: "Bank account successfully linked." };
const notLinked = { text: "There was an issue syncing your account.", type: ToastType.ERROR };
const spanName = "MX widget time to create conenction: Time for successful mx bank connection and sync";

/** What the widget is opened for: a bank that works no more, or a new one. */
type Broken = { connectionId?: string | null; guid?: string | null };
type Linking = {
  /**
   * Goes to the sync, the logs and the document upload, whereas `companyUuid` goes to the form for
   * account numbers.
   */
  companyId: string;
  companyUuid: string;
  canAddByHand: boolean;
  /** The accounts that there are. */
  linkedIds: readonly string[];
};

/** The ways to link a bank: by the bank's own window or, for whoever may do so, by the account's numbers. */
export function useLinkBank({ companyId, companyUuid, canAddByHand, linkedIds }: Linking) {
  const { APM } = useFeatureAPM();
  const showToast = useShowToast();
  const [sync] = useMutation(SYNC_BANK_CONNECTIONS_MUTATION);

  const addByHand = () =>
    openScreen("LinkManualBankAccountNavigator", {
      screen: "ManuallyLinkBankAccountScreen",
      params: {
        companyUuid,
        linkedIds,
        onGiactNeedsVerified: (bankId) =>
          openScreen("LinkManualBankAccountNavigator", {
            screen: "UploadBankDocumentsScreen",
            params: { companyId, bankId },
          }),
      },
    });
  const openManualGiactForm = canAddByHand ? addByHand : undefined;

  /** Imports a bank's accounts. Tells whether they are there; when they aren't, somebody has been told. */
  const importAccounts = (connectionGuid: string, isRepeated = false) =>
    new Promise<boolean>((resolve) =>
      sync(
        { companyId, connectionGuid, sync: true },
        {
          onSuccess() {
            void APM.log.info("MX widget: Successful sync of MX bank connection", { connectionGuid, companyId });
            resolve(true);
          },
          onFailure({ isUnanswered }) {
            void APM.log.warn("MX widget: Failed to sync MX bank connection", { connectionGuid, companyId });
            // A failure resolves as well instead of rejecting, so callers need only look at the
            // boolean.
            resolve(false);
            if (isUnanswered) return; // the accounts may be there
            openScreen("ErrorConnectingAccountSheet", {
              failed: isRepeated,
              // Runs the same import with `isRepeated` set. If that fails too, the sheet opens
              // with `failed` and no toast follows; if it works, the toast for success comes from
              // here.
              tryAgain: async () => (await importAccounts(connectionGuid, true)) && showToast(linked),
              openManualGiactForm,
            });
            if (!isRepeated) showToast(notLinked);
          },
        },
      ),
    );

  function openMxWidget(broken: Broken = {}, isRepeated = false) {
    const span = APM.startSpan(spanName);
    // The span is awaited only here, so the widget opens without waiting for the tracing.
    const end = async (connectionFailed: boolean) => APM.stopSpan(await span, { companyId, connectionFailed });
    openScreen("BankAggregatorMx", {
      companyId,
      connectionId: broken.connectionId ?? undefined,
      connectionGuid: broken.guid ?? undefined,
      syncBankConnectionMutation: importAccounts,
      onClose(status) {
        // Closing with `None` also counts as failed in the span, but brings no message.
        void end(status !== LinkingStatus.Success);
        if (status === LinkingStatus.Success) showToast(linked);
        if (status === LinkingStatus.Error) showToast(notLinked);
      },
      onWidgetFailure() {
        void end(true);
        openScreen("ErrorLoadingMXDialog", {
          widgetFailedState: isRepeated,
          // Opens the widget anew for the same bank. With `isRepeated` set, the next failure
          // brings the dialog that offers no further try.
          closeWidgetFailure: () => openMxWidget(broken, true),
          openManualGiactForm,
        });
      },
    });
  }

  const openInformation = () =>
    openScreen("MxWidgetInformationSheet", { openMxWidget: () => openMxWidget(), openManualGiactForm });
  // The wrapper keeps `isRepeated` out of callers' hands; the one in openInformation likewise
  // keeps a button's press event from arriving as `broken`.
  return { openInformation, openMxWidget: (broken: Broken) => openMxWidget(broken) };
}
