import { partition } from "es-toolkit";

type Tab = { id: string; fixedPosition?: number };

const isFixed = ({ fixedPosition }: Tab) => fixedPosition !== undefined;

/** How many tabs the bar has room for. */
export const barSize = 5;

/**
 * The chosen tabs in the chosen order, then the others in theirs, and among them those whose place nobody can change.
 * What was chosen and is no longer there leaves no gap.
 */
export function sortTabs<Sorted extends Tab>(tabs: readonly Sorted[], chosen: readonly string[] = []): Sorted[] {
  const [fixed, movable] = partition(tabs, isFixed);
  const rank = ({ id }: Tab) => (chosen.includes(id) ? chosen.indexOf(id) : chosen.length);
  const sorted = movable.toSorted((one, other) => rank(one) - rank(other));
  for (const tab of fixed) sorted.splice(tab.fixedPosition! - 1, 0, tab);
  return sorted;
}

/** The tabs that somebody can move, as they stand. */
export const movableTabs = <Moved extends Tab>(tabs: readonly Moved[]): Moved[] => tabs.filter((tab) => !isFixed(tab));
