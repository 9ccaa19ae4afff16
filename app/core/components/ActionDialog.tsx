/*
 * Shows an interrupt dialog as a route, with a divider and a list of actions beneath its content.
 * Pressing an action dismisses the dialog through its ref, while `goBack` is handed to the dialog
 * as its way to leave the route.
 */
import { type ReactNode, useRef } from "react";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ActionList, type SheetAction } from "~/lumbrel/src/vessra/modals/ActionList";
import { InterruptDialog, type InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

type ActionDialogProps = {
  title: string;
  text?: ReactNode;
  image?: ReactNode;
  children?: ReactNode;
  actions: readonly SheetAction[];
};

/** A route's dialog, which closes by each of its buttons. What they do begins when it has gone. */
export function ActionDialog({ actions, ...content }: ActionDialogProps) {
  const { goBack } = useCoreNavigation();
  // Null until the dialog has mounted, hence the optional call in the action list.
  const dialog = useRef<InterruptDialogHandle>(null);
  return (
    <InterruptDialog
      {...content}
      ref={dialog}
      navigationDismiss={goBack}
      actions={
        <>
          <Divider />
          <ActionList actions={actions} onAnyActionPressed={() => dialog.current?.dismiss()} />
        </>
      }
    />
  );
}
