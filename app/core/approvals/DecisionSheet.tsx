import { createContext, type PropsWithChildren, type ReactNode, use, useRef } from "react";
import { ScrollView } from "react-native";
import { FooterButton, type FooterButtonProps } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { useShowAlerts } from "../alerts";
import type { RequestError } from "../graphql/RequestError";
import { type Seen, useStillSo } from "../graphql/useStillSo";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

const CloseContext = createContext<OverlayHandle["dismiss"]>(async () => false);

type DecisionSheetProps = PropsWithChildren<{
  /** Null where the content brings its own. */
  title?: string | null;
  /** Leads back without a decision. */
  Back?: typeof NavigationButton.Back;
  /** A `DecisionButton`, or a `ConfirmButton`. It stays away until there is something to decide on. */
  button?: ReactNode;
}>;

/**
 * Says once more what somebody is about to do, before they do it:
 *
 *     if (!record) return <DecisionSheet>{instead}</DecisionSheet>;
 *     return <DecisionSheet button={<DecisionButton ... />}>{what it does}</DecisionSheet>;
 */
export function DecisionSheet({
  title = "Confirm",
  Back = NavigationButton.Back,
  button,
  children,
}: DecisionSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = async () => (await sheet.current?.dismiss()) ?? false;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title={title ?? undefined}
        LeftComponent={<Back testID="back button" onPress={() => void close()} />}
      />
      {button ? <ScrollView>{children}</ScrollView> : children}
      <CloseContext value={close}>{button}</CloseContext>
    </BottomSheet>
  );
}

type Look = Pick<FooterButtonProps, "label" | "amount" | "type" | "testID">;

/** For a form that sends by itself what was confirmed. */
export function ConfirmButton({ onConfirm, ...look }: Look & { onConfirm(): void }) {
  const close = use(CloseContext);
  // Only the press that has closed the sheet counts.
  const confirm = async () => {
    if (await close()) onConfirm();
  };
  return <FooterButton {...look} onPress={() => void confirm()} />;
}

type DecisionButtonProps<Now> = Look & {
  /** What somebody decides by. It is looked at once more, and nothing is sent when it has changed. */
  seen: Seen<Now>;
  /** Promises what to tell of it. */
  send(): Promise<string>;
  failure(error: RequestError): { title: string; message: string };
  /** It is decided, and the sheet has gone. */
  onDecided?(): void;
};

/** Sends the decision. After a failure the sheet stays, for another try. */
export function DecisionButton<Now>({ seen, send, failure, onDecided, ...look }: DecisionButtonProps<Now>) {
  const close = use(CloseContext);
  const isStillSo = useStillSo();
  const { showToast, showCriticalAlert } = useShowAlerts();

  async function decide() {
    const leave = () => void close().then(seen.leave);
    const isAsSeen = () => isStillSo({ ...seen, leave });
    if (!(await isAsSeen())) return;
    try {
      showToast({ text: await send() });
    } catch (error) {
      const reason = error as RequestError;
      // A colleague may have decided after the look, while this decision was on its way.
      if (!reason.networkError && !(await isAsSeen())) return;
      const { title, message } = failure(reason);
      return showCriticalAlert({ title, message: reason.explanation ?? message });
    }
    await close();
    onDecided?.();
  }
  return <FooterButton {...look} onPress={() => void decide()} />;
}
