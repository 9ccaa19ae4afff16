/*
 * Asks a question in an interrupt dialog with two buttons, the given answer and a neutral
 * "Cancel". Both are meant to close it through `onAnyActionPressed`, as such a dialog closes only
 * by `dismissInterruptDialog`.
 */
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ActionList } from "~/lumbrel/src/vessra/modals/ActionList";
import { useShowAlerts } from "./alertsContext";

export type Question = { title: string; text: string; answer: string };

/** Runs something when its question was answered so. */
export function useQuestion() {
  const { showInterruptDialog, dismissInterruptDialog } = useShowAlerts();
  // `onAnswer` belongs to the answer button alone; a caller hears nothing of "Cancel".
  return ({ title, text, answer }: Question, onAnswer: () => void) =>
    showInterruptDialog({
      title,
      text,
      actions: (
        <>
          <Divider />
          <ActionList
            onAnyActionPressed={dismissInterruptDialog}
            actions={[
              { label: answer, onPress: onAnswer },
              { label: "Cancel", isNeutral: true, onPress() {} },
            ]}
          />
        </>
      ),
    });
}
