import { useEffect, useState } from "react";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { useScreenReturn } from "./screenFocus";

type ToDoList = {
  /** How much waits, once it is known. */
  count: number | null | undefined;
  loading: boolean;
  reload(): Promise<unknown>;
};

/**
 * Brings a to-do list up to date for whoever comes to it, and leaves it when nothing is left. Who has just emptied it
 * stays, and sees that it is empty.
 */
export function useLeaveWhenDone({ count, loading, reload }: ToDoList, removeItem?: () => void) {
  const { goBack } = useCoreNavigation();
  const [isArriving, setArriving] = useState(true);
  useScreenReturn(() => void reload().then(() => setArriving(true)));
  useEffect(() => {
    if (!isArriving || loading || count == null) return;
    setArriving(false);
    if (count > 0) return;
    goBack();
    removeItem?.();
  }, [isArriving, loading, count, goBack, removeItem]);
}
