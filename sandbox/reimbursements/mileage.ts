import type { Types } from "~/generated/api";

type Info = Types["ReimbursementsInfo"] | null | undefined;

/** What a mile is worth on a day, in thousandths of a dollar. */
function rateOn(info: Info, at: number): number {
  const inForce = info?.mileageRateByRange?.find(({ start, end }) => start! <= at && at <= end!);
  return info?.mileageRate || inForce?.rate || info?.mileageRateDefault || 0;
}

/** What a trip is worth, in cents. Hundredths of miles are whole numbers, whose half cents are exact. */
export const worthOf = (miles: number, info: Info, at: number): number =>
  Math.round((Math.round(miles * 100) * rateOn(info, at)) / 1000);
