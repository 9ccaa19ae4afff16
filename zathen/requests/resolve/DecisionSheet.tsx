/*
 * Asks for a last confirmation in a bottom sheet and sends the decision. Pressing the button first
 * fetches the request again; `send` runs only if it is still pending, and reports back through
 * callbacks. Success shows a toast, closes the sheet and then tells the caller, while failure
 * shows an alert and leaves the sheet open.
 */
import { type PropsWithChildren, type ReactElement, type RefObject, useRef } from "react";
import { ScrollView } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  FooterButton,
  FooterButtonType,
  ListItemBlock,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";

export type DecisionProps = {
  approve: boolean;
  /** What the asker reads beside the decision. */
  reply?: string;
  /** It is decided, and the sheet has gone. */
  onConfirm(): void;
};

type Callbacks = { onSuccess(): void; onFailure(): void };

type Asked = { amount: number | null; resolution: string | null };

type DecisionSheetProps = PropsWithChildren<
  DecisionProps & {
    /** As `useRecord` gives it: nothing is decided unseen. */
    request: { record?: Asked; instead: ReactElement; refetch(): Promise<{ data?: Asked }> };
    /**
     * The caller supplies the mutation and must call one of the two callbacks when it ends.
     */
    send(callbacks: Callbacks): void;
    /** "Funds request", as the toast names it. */
    subject: string;
  }
>;

/** Says once more what is about to be decided, and sends it. */
export function DecisionSheet(props: DecisionSheetProps) {
  const { approve, reply, request, children } = props;
  const { record, instead } = request;
  const { goBack } = useCoreNavigation();
  // The back button, a request that has changed and a successful decision all close the sheet
  // through this ref.
  const sheet = useRef<OverlayHandle>(null);
  const decide = useDecision(props, sheet);
  // Without a record the confirming button is not drawn at all, so a failed or running query
  // leaves nothing to press.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirm"
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
      />
      {!record ? (
        instead
      ) : (
        <>
          <ScrollView>
            {children}
            {!!reply && (
              <ListItemBlock.Base
                label="Reply"
                value={
                  <StyledText.BodyMedium numberOfLines={2} testID="reply input">
                    {reply}
                  </StyledText.BodyMedium>
                }
                hideNavArrow
                hideSeparator
              />
            )}
          </ScrollView>
          <FooterButton
            type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
            label={approve ? "Approve" : "Deny"}
            amount={record.amount ?? undefined}
            onPress={decide}
            testID="fund reimbursement confirm"
          />
        </>
      )}
    </BottomSheet>
  );
}

function useDecision(
  { approve, subject, request, send, onConfirm }: DecisionSheetProps,
  sheet: RefObject<OverlayHandle | null>,
) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const isStillSo = useStillSo();
  return async () => {
    // Another approver may have decided, and whoever asked may have taken it back.
    const isStillAwaited = await isStillSo({
      ask: request.refetch,
      // This judges the record just fetched, not the one on screen, which may be out of date.
      isSo: ({ resolution }) => resolution === "PENDING",
      title: "This request has changed",
      leave: () => void sheet.current?.dismiss(),
    });
    // Returning here keeps the mutation from being sent for a request that is already settled.
    if (!isStillAwaited) return;
    send({
      async onSuccess() {
        showToast({ text: `${subject} ${approve ? "approved" : "denied"}.` });
        // `onConfirm` waits until the sheet is gone, so that whatever the caller does next does
        // not happen behind it. It is skipped if the dismissal gives no truthy result or the sheet
        // is no longer mounted.
        if (await sheet.current?.dismiss()) onConfirm();
      },
      // The sheet stays, so the same decision can be tried again; the next press repeats the check
      // first.
      onFailure: () =>
        showCriticalAlert({
          title: "Error updating request",
          message: "Could not update request. Please try again later.",
        }),
    });
  };
}
