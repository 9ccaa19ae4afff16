/*
 * Holds the wording for changing roles, and a hook that puts such a question to the user in an
 * interrupt dialog. The hook returns a function that takes the question and a callback, and the
 * callback runs only when the confirming answer is pressed.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { ActionList, Divider } from "~/lumbrel/src";

/**
 * satisfies checks the questions against this type but keeps their exact keys, so a misspelled key
 * fails to compile.
 */
type Question = { title: string; text: string; answer: string };

/** What changes for members whose role changes. */
export const roleQuestions = {
  promote: {
    title: "Promote to owner",
    text: "Selected members will be able to add and remove members, other owners, and their funds.",
    answer: "Promote",
  },
  demote: {
    title: "Demote to member",
    text: "Selected members will no longer be able to add and remove members, other owners, and their funds.",
    answer: "Demote",
  },
} satisfies Record<string, Question>;

/** Runs something when its question was answered so. */
export function useQuestion() {
  const { showInterruptDialog, dismissInterruptDialog } = useShowAlerts();
  // onAnyActionPressed dismisses the dialog whichever answer is pressed, which is why Cancel has
  // an empty handler.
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
