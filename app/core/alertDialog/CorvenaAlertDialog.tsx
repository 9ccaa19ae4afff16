/*
 * Shows an alert's content and buttons, and lets each question be answered once. A press marks the
 * current route params as answered, waits for the dialog to close and then runs the button's
 * callback. The back key takes the same path with the last button. When the dialog has closed, the
 * mark decides between leaving the route and showing a newer question.
 */
import { useRoute } from "@react-navigation/native";
import { Fragment, type ReactNode, useRef } from "react";
import { StyleSheet } from "react-native";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { InterruptDialog, type InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { alertButtons } from "./alertButtons";
import type { CorvenaAlertParams } from "./CorvenaAlert";

const looks = { destructive: SentenceButton.Danger, default: SentenceButton.Action, cancel: SentenceButton.Neutral };

/** The body of the route that `CorvenaAlert` opens. */
export function CorvenaAlertDialog({ title, message, buttons }: CorvenaAlertParams) {
  const dialog = useRef<InterruptDialogHandle>(null);
  // The identity of this object stands for the question: new params on the open route make a new
  // one, which counts as unanswered even if its words are the same.
  const { params: asked } = useRoute();
  const answered = useRef<object>(undefined);
  const { goBack } = useCoreNavigation();
  const shown = alertButtons(buttons);

  async function answer(onPress?: () => void) {
    // A second press during the closing animation ends here, as the mark is set before the wait.
    if (answered.current === asked) return;
    answered.current = asked;
    // The callback comes after the wait, so that a screen or alert it opens isn't caught up in
    // this dialog's closing.
    await dialog.current?.dismiss();
    onPress?.();
  }

  /** An alert that came while the one before it was closing still has to be read. */
  const leave = () => (answered.current === asked ? goBack() : dialog.current?.show());

  // Whoever goes back wants out, but never what can't be undone.
  useHardwareBackPress(() => {
    // The list is never empty, as alertButtons falls back to Ok, so there is a last entry to read.
    const { style, onPress } = shown.at(-1)!;
    if (style !== "destructive") void answer(onPress);
    // The key counts as handled even when nothing was answered; otherwise it would go on to close
    // the route.
    return true;
  });

  return (
    <InterruptDialog
      ref={dialog}
      title={title}
      text={typeof message === "function" ? <Message content={message} /> : message}
      navigationDismiss={leave}
      actions={shown.map(({ text, style, onPress }) => {
        const Button = looks[style];
        return (
          <Fragment key={text}>
            <Divider />
            <Button onPress={() => answer(onPress)}>{text}</Button>
          </Fragment>
        );
      })}
    />
  );
}

/** Some messages have links in them, and hold state of their own. */
function Message({ content }: { content: () => ReactNode }) {
  // Called while this component renders, so hooks inside the content belong to it and not to the
  // dialog.
  const shown = content();
  return typeof shown === "string" ? <Text.BodyStandard style={styles.centred}>{shown}</Text.BodyStandard> : shown;
}

const styles = StyleSheet.create({ centred: { textAlign: "center" } });
