import type { NavigationState, PartialState } from "@react-navigation/native";
import { afterThisTask } from "~/platform/afterThisTask";
import { navigationRef } from "./navigationRef";
import { roleOf } from "./screenRoles";

type Route = (NavigationState | PartialState<NavigationState>)["routes"][number];

/** The innermost screen that is in front within this one, such as a flow's last step. */
export function frontOf(route: Route): Route {
  const { routes, index = routes?.length } = route.state ?? {};
  const inside = routes?.[index!] ?? routes?.at(-1);
  return inside ? frontOf(inside) : route;
}

/** Sheets and alerts belong to the screen that they lie on. */
function screenInFront(): string | undefined {
  const screen = navigationRef.current?.getRootState()?.routes.findLast(({ name }) => roleOf(name) !== "sheet");
  return screen && frontOf(screen).key;
}

/** True while what a late answer brings about runs, and what awaits it. Nothing else does at that time. */
let isLate = false;

/** An answer that comes when its asker has gone on says what became of the change. It leads nowhere any more. */
export const mayOpen = (name: string): boolean => !isLate || roleOf(name) === "sheet";

/** Its words would else seem to be about what somebody does now. */
export const dated = (words: string): string => (isLate ? `Earlier: ${words}` : words);

/** Remembers where somebody is who asks for something. Returns what runs whatever the answer brings. */
export function rememberAsker(): (work: () => void) => void {
  const isLateAlready = isLate; // the next step of something whose asker has gone on
  let place: string | undefined;
  queueMicrotask(() => {
    place = screenInFront(); // some forms close as soon as they have asked
  });
  return (work) => {
    isLate = isLateAlready || screenInFront() !== place;
    if (isLate) {
      void afterThisTask(() => {
        isLate = false;
      });
    }
    work();
  };
}

/**
 * For what takes its time between an answer and what follows from it, such as a sheet that closes first: that is late, too,
 * once somebody has gone on.
 */
export function inTime<Value>(pause: Promise<Value>): Promise<Value> {
  const answerAsker = rememberAsker();
  return new Promise((resolve, reject) => {
    pause.then(
      (value) => answerAsker(() => resolve(value)),
      (error) => answerAsker(() => reject(error)),
    );
  });
}
