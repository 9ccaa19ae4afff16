type Info = {
  mileageRate: number | null;
  mileageRateDefault: number | null;
  mileageRateByRange: { start: number | null; end: number | null; rate: number | null }[] | null;
};

/** What a mile is worth on a day, in thousandths of a dollar. A rate that the company has set counts on each day. */
export function getMileageRate(info: Info | null | undefined, date = new Date()): number {
  const at = Math.floor(date.getTime() / 1000);
  const inForce = info?.mileageRateByRange?.find(({ start, end }) => (start ?? 0) <= at && at <= (end ?? Infinity));
  return info?.mileageRate || inForce?.rate || info?.mileageRateDefault || 0;
}

/** What so many miles are worth, in cents. Hundredths of miles are whole numbers, whose half cents are exact. */
export const worthOf = (miles: string, rate: number): number =>
  Math.round((Math.round(Number(miles) * 100) * rate) / 1000);

/** Miles have two decimals at most. */
export const isMilesText = (text: string): boolean => /^\d*(\.\d{0,2})?$/.test(text);
