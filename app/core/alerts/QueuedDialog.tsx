import type { ComponentProps, Ref } from "react";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { ConfirmationDialog } from "~/lumbrel/src/orvane/patterns/confirmation-dialog/ConfirmationDialog";
import { CriticalAlert, CriticalDecision } from "~/lumbrel/src/orvane/patterns/critical-message/CriticalMessage";
import { InterruptDialog } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import type { QueuedAlert } from "./useAlertsState";

export interface DialogHandle {
  show(): unknown;
  /** Only an interrupt dialog is closed from outside. */
  dismiss?(): unknown;
}

type Props = { alert: QueuedAlert; onEnd(): void; ref: Ref<DialogHandle> & ((handle: DialogHandle | null) => void) };

/** No route bears it: the back key would reach the screen behind. */
function Interruption(props: ComponentProps<typeof InterruptDialog>) {
  useHardwareBackPress(() => true);
  return <InterruptDialog {...props} preventAutoShow />;
}

/** The dialog of one alert. Whichever way it is answered, the caller hears of it first and then the queue. */
export function QueuedDialog({ alert: { type, props }, onEnd, ref }: Props) {
  const ending = (callback?: () => void) => () => {
    try {
      callback?.();
    } finally {
      onEnd();
    }
  };
  switch (type) {
    case "alert":
      return <CriticalAlert {...props} ref={ref} onConfirm={ending(props.onConfirm)} />;
    case "decision":
      return (
        <CriticalDecision
          {...props}
          ref={ref}
          onConfirm={ending(props.onConfirm)}
          onDismiss={ending(props.onDismiss)}
        />
      );
    case "confirmation":
      return (
        <ConfirmationDialog
          {...props}
          ref={ref}
          onConfirm={ending(props.onConfirm)}
          onCancel={ending(props.onCancel)}
          onAdditionalButtonPress={ending(props.onAdditionalButtonPress)}
        />
      );
    case "interruptDialog":
      return (
        <Interruption
          {...props}
          ref={ref}
          navigationDismiss={() => props.navigationDismiss?.()}
          onDismiss={ending(props.onDismiss)}
        />
      );
  }
}
