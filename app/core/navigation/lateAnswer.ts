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

/** How an answer is told, whatever its screen says and opens. */
type Manner = {
  /** Its asker has gone on: it says what became of the change, and leads nowhere any more. */
  isLate?: boolean;
  /** Somebody has told it already. */
  isSilent?: boolean;
  /** Takes the place of a failure's advice, where another try would help nobody. */
  reason?: string;
};

const usual: Manner = {};
let manner = usual;

export const mannerNow = () => manner;

/** Runs something in such a manner, as does all that awaits it. Nothing else runs at that time. */
export function telling(how: Manner, work: () => void): void {
  const own = { ...manner, ...how };
  manner = own;
  void afterThisTask(() => {
    if (manner === own) manner = usual;
  });
  work();
}

export const mayOpen = (name: string): boolean => !manner.isLate || roleOf(name) === "sheet";

/** Remembers where somebody is who asks for something. Returns what runs whatever the answer brings. */
export function rememberAsker(): (work: () => void) => void {
  const isLateAlready = manner.isLate; // the next step of something whose asker has gone on
  let place: string | undefined;
  queueMicrotask(() => {
    place = screenInFront(); // some forms close as soon as they have asked
  });
  return (work) => {
    const isLate = isLateAlready || screenInFront() !== place;
    telling({ isLate, isSilent: false, reason: undefined }, work);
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
