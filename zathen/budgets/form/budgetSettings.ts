import { largestAmount } from "~/app/core/formatting";
import type {
  BudgetShareFundsOptions,
  BudgetTransferFundsOptions,
  PeriodInterval,
  UpdateBudgetInput,
} from "~/generated/api";
import { raisedIn } from "./allowance";
import { isDailyOrWeekly, nextResetMonth, resetsByCalendar } from "./intervals";
import type { ParentChoice, ParentGroup } from "./parentGroup";

/** What happens when a budget has cost as much as it was meant to. */
export type TargetOptionTypes =
  "TARGET_OPTION_DECLINE" | "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT" | "TARGET_OPTION_ALLOW_OVERSPEND";

/** A budget's settings, as they are or as somebody wants them. Amounts are cents. */
export type Settings = {
  name: string;
  description: string;
  hasTarget: boolean;
  option: TargetOptionTypes | undefined;
  target: number;
  buffer: number;
  /** What each later period has. */
  futureTarget: number;
  futureBuffer: number;
  interval: PeriodInterval;
  /** The chosen month of the next reset, 0 for January. */
  month?: number;
  /** Whether people's funds begin anew with the budget from now on; undefined as long as nobody was asked. */
  resetsFunds?: boolean;
  parent: ParentChoice;
  expiresAt: number;
  shareFunds: BudgetShareFundsOptions;
  transferFunds: BudgetTransferFundsOptions;
  autoAddUsers: boolean;
};

/** How long a purpose can be. */
export const purposeLimit = 255;

/** What somebody has changed. */
export type Edits = Partial<Settings>;

/** What is known of the budget besides its settings. */
export type EditedBudget = {
  budgetId: string;
  periodId: string;
  isGroup: boolean;
  /** Whoever edits it has to ask for a higher limit. */
  asksForMore: boolean;
  /** Of the period: what was spent, and what people still have. */
  assignedAndSpent: number;
  lastDay: string | null;
};

const allowsOverspend = ({ hasTarget, option }: Settings) => hasTarget && option === "TARGET_OPTION_ALLOW_OVERSPEND";

/** Nothing declines: there is no target, or it only raises alerts. */
export const isLimitless = (settings: Settings) => !settings.hasTarget || allowsOverspend(settings);

/** The settings with all that follows from the edits. What was typed itself always counts. */
export function withEdits(saved: Settings, edits: Edits, { isGroup }: Pick<EditedBudget, "isGroup">): Settings {
  const next = { ...saved, ...edits };
  if (edits.option && edits.option !== "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT") {
    Object.assign(next, { buffer: 0, futureBuffer: 0 });
  } else if (edits.buffer !== undefined) {
    // A group's running period keeps its buffer.
    Object.assign(next, { futureBuffer: edits.buffer, buffer: isGroup ? saved.buffer : edits.buffer });
  }
  // Who begins to have a target, or to begin anew, has no later amounts yet.
  const begins = (isLimitless(saved) && !isLimitless(next)) || (saved.interval === "NONE" && next.interval !== "NONE");
  if (begins) {
    next.futureTarget = edits.futureTarget ?? next.target;
    next.futureBuffer = next.buffer;
  }
  if (!next.hasTarget) next.target = 0;
  if (allowsOverspend(next) && !allowsOverspend(saved)) next.shareFunds = "DO_NOT_SHARE";
  return next;
}

export const monthOf = (settings: Settings, saved: Settings, budget: EditedBudget, group?: ParentGroup) => {
  const { interval, month, parent } = settings;
  if (parent.id && group?.lastDay) return nextResetMonth(interval, group.lastDay);
  return month ?? nextResetMonth(interval, interval === saved.interval ? budget.lastDay : null);
};

// An amount that the backend has failed to tell is NaN, and the same as long as nobody types another one.
const sameAs = (one: Settings, other: Settings, ...names: (keyof Settings)[]) =>
  names.every((name) => Object.is(one[name], other[name]));

/** What is to be sent: only what was changed, so that nothing else moves. */
export function changesOf(
  settings: Settings,
  saved: Settings,
  budget: EditedBudget,
  group?: ParentGroup,
): Omit<UpdateBudgetInput, "id"> {
  const { name, description, target, buffer, futureTarget, futureBuffer, interval, parent } = settings;
  const isSame = (...names: (keyof Settings)[]) => sameAs(settings, saved, ...names);
  const [limitless, wasLimitless] = [isLimitless(settings), isLimitless(saved)];
  const isInOtherGroup = parent.id !== saved.parent.id;
  const isCarryOver = !!parent.id && interval === "NONE";
  const wasCarryOver = !!saved.parent.id && saved.interval === "NONE";
  const month = monthOf(settings, saved, budget, group);
  const input: Omit<UpdateBudgetInput, "id"> = {};
  if (!isSame("name")) input.name = name;
  if (!isSame("description")) input.description = description;
  if (!isSame("target", "buffer") || limitless !== wasLimitless) {
    Object.assign(input, { budgetPeriodId: budget.periodId, softGoal: target, hardLimit: target + buffer });
  }
  const laterAmounts = isDailyOrWeekly(interval)
    ? { funderAmount: futureTarget }
    : { recurringGoal: futureTarget, recurringLimit: futureTarget + futureBuffer };
  const changesLater =
    !isSame("futureTarget", "futureBuffer") || (wasLimitless && !limitless) || saved.interval === "NONE";
  if (interval !== "NONE" && !limitless && changesLater) Object.assign(input, laterAmounts);
  if (limitless !== wasLimitless) input.limitless = limitless;
  const goal = allowsOverspend(settings) ? target : 0;
  if (limitless && (!wasLimitless || goal !== saved.target)) input.limitlessGoal = goal;
  if (!isSame("expiresAt")) input.expiresAt = settings.expiresAt || null;
  if (!isSame("shareFunds")) input.shareFunds = settings.shareFunds;
  if (!isSame("transferFunds")) input.transferFundsOptions = settings.transferFunds;
  if (!isSame("autoAddUsers")) input.autoAddUsers = settings.autoAddUsers;
  if (!isSame("interval") && !isCarryOver) input.periodInterval = interval;
  if (isCarryOver !== wasCarryOver) input.isCarryOver = isCarryOver;
  if (isInOtherGroup) input.parentBudgetId = parent.id || null;
  const movesReset = !isSame("interval") || settings.month !== undefined || (isInOtherGroup && !!parent.id);
  if (movesReset && month !== undefined) input.nextPeriodStartMonth = month + 1;
  if (!isSame("interval") && settings.resetsFunds !== undefined) input.setUserFundsRecurring = settings.resetsFunds;
  return input;
}

/** What is sent together: a new target with the buffer that was known. */
const together: (keyof Settings)[][] = [
  ["hasTarget", "option", "target", "buffer"],
  ["futureTarget", "futureBuffer"],
];

/** The settings whose place the changes take. A colleague may have changed them meanwhile. */
export function replacedBy(settings: Settings, saved: Settings): (keyof Settings)[] {
  const changed = (Object.keys(settings) as (keyof Settings)[]).filter((name) => !sameAs(settings, saved, name));
  return [...changed, ...together.filter((names) => names.some((name) => changed.includes(name))).flat()];
}

/** A target below what the period has cost and promised already can't be kept. */
export function isTargetInvalid({ target, buffer, option }: Settings, { assignedAndSpent }: EditedBudget): boolean {
  if (target <= 0) return true;
  return option !== "TARGET_OPTION_ALLOW_OVERSPEND" && target + buffer < assignedAndSpent;
}

/** What the group has for this budget: what is left of it, and what the budget takes of it already. */
export function roomFor(saved: Settings, parent: ParentChoice, group: ParentGroup) {
  const isIn = parent.id === saved.parent.id && !isLimitless(saved);
  return {
    now: group.room.now + (isIn ? saved.target + saved.buffer : 0),
    later: group.room.later + (isIn && saved.interval !== "NONE" ? saved.futureTarget + saved.futureBuffer : 0),
  };
}

/** Amounts are checked where they were changed: a name can be mended in a budget that has cost too much. */
export function canSaveSettings(
  settings: Settings,
  saved: Settings,
  budget: EditedBudget,
  group?: ParentGroup,
): boolean {
  const input = changesOf(settings, saved, budget, group);
  if (!Object.keys(input).length || !settings.name.trim()) return false;
  if (settings.description.length > purposeLimit) return false;
  const amounts = [settings.target + settings.buffer, settings.futureTarget + settings.futureBuffer];
  if (Math.max(...amounts) > largestAmount) return false;
  if (settings.parent.id && !group) return false;
  if (budget.asksForMore && (isLimitless(settings) || Object.values(raisedIn(settings, saved)).some(Boolean)))
    return false;
  const changesMoney = ["softGoal", "recurringGoal", "funderAmount", "limitless", "limitlessGoal"].some(
    (name) => name in input,
  );
  if (!changesMoney && !("parentBudgetId" in input)) return true;
  if (group && !group.isLimitless && isLimitless(settings)) return false;
  if (settings.hasTarget && (!settings.option || isTargetInvalid(settings, budget))) return false;
  if (!group) return true;
  const room = roomFor(saved, settings.parent, group);
  const recurs = resetsByCalendar(settings.interval);
  return (
    settings.target + settings.buffer <= room.now &&
    (!recurs || settings.futureTarget + settings.futureBuffer <= room.later)
  );
}
