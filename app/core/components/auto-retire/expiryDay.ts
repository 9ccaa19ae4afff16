import dayjs from "dayjs";

export const expiryDay = (expiresAt: number) => dayjs.unix(expiresAt).format("M/D/YYYY");

/** When on that day. Where it was chosen, far from here, another hour may have been its end. */
export function expiryHour(expiresAt: number | null | undefined): string {
  const at = expiresAt ? dayjs.unix(expiresAt) : undefined;
  const isDaysEnd = !at || at.isSame(at.endOf("day"), "minute");
  return isDaysEnd ? "Expires end of day selected" : `Expires at ${at.format("h:mm A")}`;
}
