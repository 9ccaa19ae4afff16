import { sumBy } from "es-toolkit";

/** A part of a purchase. The amount is in whole cents, and has the purchase's sign. */
export type Split = {
  id: string;
  amount: number;
  /** Hundredths of a percent, of a part that was given a share in place of an amount. */
  share?: number;
  /** The purchase was divided evenly into so many. */
  evenParts?: number;
  /** It got the cents that the shares don't give to any part. */
  hasRemainder?: boolean;
};

/** In hundredths of a percent. */
const whole = 100_00;

let made = 0;

export function newSplit(amount = 0): Split {
  made += 1;
  return { id: `new split ${made}`, amount };
}

/** What the parts leave of the purchase. */
export const balanceOf = (total: number, splits: readonly Split[]): number =>
  total - sumBy(splits, (one) => one.amount);

/** Whether the parts take more than there is. */
export const isOver = (total: number, balance: number): boolean => (total < 0 ? balance > 0 : balance < 0);

/** In percent. It is exact, so only what shows it may round. */
export function percentageOf(total: number, { amount, share, evenParts }: Split): number {
  if (evenParts) return 100 / evenParts;
  return share === undefined ? (amount / total) * 100 || 0 : share / 100;
}

/** Parts of one size. The last one takes the cents that are left. */
export function splitEvenly(total: number, count: number): Split[] {
  const amount = Math.floor(total / count);
  const left = total - amount * count;
  return Array.from({ length: count }, (_, index) => ({
    ...newSplit(index < count - 1 ? amount : amount + left),
    evenParts: count,
    ...(index === count - 1 && { hasRemainder: left !== 0 }),
  }));
}

/**
 * Gives the parts with a share their amounts, to the nearest cent. When everything is given away, the last of them takes
 * what the rounding left. An amount that somebody has typed stays as it is.
 */
export function withAmounts(total: number, splits: readonly Split[]): Split[] {
  const sized = splits.map(({ hasRemainder, ...split }): Split => {
    const { share } = split;
    return share === undefined ? split : { ...split, amount: Math.floor((total * share) / whole + 0.5) };
  });
  const given = sumBy(sized, ({ share, amount }) => (share === undefined ? amount * whole : total * share));
  const last = sized.findLast(({ share }) => share);
  const remainder = balanceOf(total, sized);
  if (last && remainder && given === total * whole) {
    last.amount += remainder;
    last.hasRemainder = true;
  }
  return sized;
}

/** What each part without an amount would get of the rest, or how much too much the parts take; in percent. */
export function suggestedPercentage(total: number, splits: readonly Split[]): number {
  const empty = splits.filter(({ amount }) => !amount).length;
  if (empty === splits.length) return 0;
  const rest = 100 - sumBy(splits, (split) => percentageOf(total, split));
  return Math.round((rest / (empty || 1)) * 100) / 100 || 0;
}
