import dayjs from "dayjs";
import { formatDay } from "../days";

type Day = string | null | undefined;

/** A statement's first and last day. */
export type StatementDays = { beginDate: Day; endDate: Day };

export function formatDays({ beginDate, endDate }: StatementDays): string {
  const [begin, end] = [formatDay(beginDate, "M/D/YYYY"), formatDay(endDate, "M/D/YYYY")];
  return begin && end ? `${begin} - ${end}` : "";
}

/** From the first second of the first day to the last one of the last day, as its lines are asked for. */
export const rangeOf = ({ beginDate, endDate }: StatementDays) => ({
  beginDate: dayjs(beginDate).startOf("day").unix(),
  endDate: dayjs(endDate).endOf("day").unix(),
});

export function fileNameOf(endDate: Day): string {
  const [, year, month, day] = /^(\d{4})(\d{2})(\d{2})$/.exec(endDate ?? "") ?? [];
  return year ? `CorvenaStatement-${year}-${month}-${day}.pdf` : "CorvenaStatement.pdf";
}
