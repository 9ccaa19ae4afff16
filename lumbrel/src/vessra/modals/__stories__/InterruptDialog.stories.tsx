/*
 * Shows the dialog once with text alone and once with a picture, a caption and two buttons.
 * navigationDismiss does nothing in either story, so closing the dialog changes nothing in the
 * page around it.
 */
import { useRef } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { SentenceButton } from "../../buttons/SentenceButton";
import { AlertIcon } from "../../resources/icons/AlertIcon";
import { ActionList } from "../ActionList";
import { InterruptDialog, type InterruptDialogHandle } from "../InterruptDialog";

export default { title: "Vessra/Interrupt Dialog" };

/**
 * Nothing follows the text in the body, so this is the case in which the text itself keeps the
 * distance to the actions. The button has no handler and the story holds no ref, so a press does
 * not close the dialog.
 */
export const Base = () => (
  <Page>
    <InterruptDialog
      navigationDismiss={() => {}}
      title="Lorem ipsum"
      text="Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat. Duis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur."
      actions={<SentenceButton.Action>Press Me</SentenceButton.Action>}
    />
  </Page>
);

export function WithPictureAndActions() {
  const dialog = useRef<InterruptDialogHandle>(null);
  // Reads the ref when a button is pressed, by which time the dialog is mounted. Both buttons use
  // it, so they differ only in label and look.
  const close = () => void dialog.current?.dismiss();
  return (
    <Page>
      <InterruptDialog
        ref={dialog}
        navigationDismiss={() => {}}
        title="Lock this card?"
        text="Nobody can pay with it until you unlock it again."
        caption="Payments that repeat are refused too."
        image={<AlertIcon size={64} />}
        actions={
          <ActionList
            actions={[
              { label: "Lock card", isDestructive: true, onPress: close },
              { label: "Not now", isNeutral: true, onPress: close },
            ]}
          />
        }
      />
    </Page>
  );
}
