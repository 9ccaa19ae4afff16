import { type PropsWithChildren, type ReactElement, type RefObject, useRef } from "react";
import { ScrollView } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useOneAtATime } from "~/app/core/screenHooks";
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

type DecisionSheetProps = PropsWithChildren<
  DecisionProps & {
    /** Of the request, once it is known: nothing is decided unseen. */
    amount: number | undefined;
    /** What to show until then. */
    instead: ReactElement;
    send(callbacks: Callbacks): void;
    /** "Funds request", as the toast names it. */
    subject: string;
  }
>;

/** Says once more what is about to be decided, and sends it. */
export function DecisionSheet(props: DecisionSheetProps) {
  const { approve, reply, amount, instead, children } = props;
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const { decide, isDeciding } = useDecision(props, sheet);
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirm"
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
      />
      {amount === undefined ? (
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
            amount={amount}
            disabled={isDeciding}
            onPress={decide}
            testID="fund reimbursement confirm"
          />
        </>
      )}
    </BottomSheet>
  );
}

function useDecision(
  { approve, subject, send, onConfirm }: DecisionSheetProps,
  sheet: RefObject<OverlayHandle | null>,
) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { begin, end, isRunning } = useOneAtATime();
  const decide = () => {
    if (!begin()) return;
    send({
      async onSuccess() {
        showToast({ text: `${subject} ${approve ? "approved" : "denied"}.` });
        if (await sheet.current?.dismiss()) onConfirm();
      },
      onFailure() {
        end();
        showCriticalAlert({
          title: "Error updating request",
          message: "Could not update request. Please try again later.",
        });
      },
    });
  };
  return { decide, isDeciding: isRunning };
}
