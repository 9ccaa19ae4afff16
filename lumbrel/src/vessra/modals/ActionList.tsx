import { Fragment, useRef } from "react";
import { SentenceButton } from "../buttons/SentenceButton";
import { Divider } from "../misc/Divider";

export interface SheetAction {
  /** No other action of the list has the same. */
  label: string;
  onPress(): void;
  /** Holds against `isNeutral`. */
  isDestructive?: boolean;
  isNeutral?: boolean;
  disabled?: boolean;
}

type Props = {
  actions: readonly SheetAction[];
  /** Runs before the pressed action, which waits for its promise. */
  onAnyActionPressed?(): unknown;
};

function buttonOf({ isDestructive, isNeutral }: SheetAction) {
  if (isDestructive) return SentenceButton.Danger;
  return isNeutral ? SentenceButton.Neutral : SentenceButton.Action;
}

/** A column of buttons. */
export function ActionList({ actions, onAnyActionPressed }: Props) {
  const isRunning = useRef(false);

  async function run(action: SheetAction) {
    if (isRunning.current) return; // an impatient second press must not pay twice
    isRunning.current = true;
    try {
      await onAnyActionPressed?.();
    } finally {
      isRunning.current = false;
    }
    action.onPress();
  }

  return actions.map((action, index) => {
    const ActionButton = buttonOf(action);
    return (
      <Fragment key={action.label}>
        {index > 0 && <Divider />}
        <ActionButton disabled={action.disabled} onPress={() => void run(action)}>
          {action.label}
        </ActionButton>
      </Fragment>
    );
  });
}
