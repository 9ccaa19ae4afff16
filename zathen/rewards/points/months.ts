import dayjs from "dayjs";
import { useMemo } from "react";

/** The bounds of the last month, and of this one's days, as queries want them. */
function monthsAround(month: string) {
  const first = dayjs(`${month}-01`);
  const last = first.endOf("month");
  return {
    startAt: first.subtract(1, "month").toISOString(),
    endBefore: first.subtract(1, "millisecond").toISOString(),
    // The backend counts in plain days: these name them whatever the phone's time zone.
    datetimeStart: `${first.format("YYYY-MM-DD")}T00:00:00.000Z`,
    datetimeEnd: `${last.format("YYYY-MM-DD")}T23:59:59.999Z`,
  };
}

/** They stay the same until a new month begins, also on a page that is open for weeks. */
export function useRewardMonths() {
  const month = dayjs().format("YYYY-MM");
  return useMemo(() => monthsAround(month), [month]);
}

export const startOfNextMonth = () => dayjs().add(1, "month").startOf("month");
