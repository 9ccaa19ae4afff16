import dayjs from "dayjs";
import { useCallback, useEffect, useState } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { localBudgetHistoryFilters } from "~/app/core/records";
import { BUDGET_EVENT_NAMES_TO_QUERY, type EventTypeOption } from "./eventNames";

/** What somebody wants to see of a budget's history. */
export type HistoryFilters = {
  /** Both or none. */
  startDate?: Date;
  endDate?: Date;
  eventType?: EventTypeOption;
  spender?: { id: string; displayName: string | null };
};

/** A budget's history, or a card's or a person's part of it. */
export type HistoryOf = { budgetId: string; cardId?: string; userId?: string };

/** Each part has filters of its own: one that names a person would empty another one's history. */
export const recordOf = ({ budgetId, cardId, userId }: HistoryOf) =>
  [budgetId, cardId ?? userId].filter(Boolean).join(" ");

export const dateRangeText = ({ startDate, endDate }: HistoryFilters): string | undefined =>
  startDate && endDate && `${dayjs(startDate).format("D MMM YYYY")} – ${dayjs(endDate).format("D MMM YYYY")}`;

/** What each filter is called, with the filters that are left without it. */
export function chipsOf(filters: HistoryFilters): { id: string; value: string; rest: HistoryFilters }[] {
  const { eventType, spender, startDate, endDate } = filters;
  const chips = [
    { id: "dates", value: dateRangeText(filters), rest: { eventType, spender } },
    { id: "kind", value: eventType?.label, rest: { startDate, endDate, spender } },
    { id: "person", value: spender && (spender.displayName ?? ""), rest: { startDate, endDate, eventType } },
  ];
  return chips.flatMap(({ value, ...chip }) => (value === undefined ? [] : [{ ...chip, value }]));
}

/** Whole days where the phone is. */
export const variablesOf = ({ budgetId, cardId, userId }: HistoryOf, filters: HistoryFilters) => ({
  budgetId,
  cardId,
  userId: filters.spender?.id ?? userId,
  eventNames: [...(filters.eventType?.events ?? BUDGET_EVENT_NAMES_TO_QUERY)],
  startTime: filters.startDate && dayjs(filters.startDate).startOf("day").unix(),
  endTime: filters.endDate && dayjs(filters.endDate).endOf("day").unix(),
});

type Stored = { [name in keyof HistoryFilters]?: unknown };

const dateOf = (stored: unknown) => (stored ? new Date(stored as string) : undefined);

/** Dates are stored as texts. A range without one of its ends is none. */
function restored({ startDate, endDate, eventType, spender }: Stored): HistoryFilters {
  const range = startDate && endDate ? { startDate: dateOf(startDate), endDate: dateOf(endDate) } : {};
  return {
    ...range,
    eventType: (eventType as EventTypeOption | null) ?? undefined,
    spender: (spender as HistoryFilters["spender"] | null) ?? undefined,
  };
}

/** The filters that somebody chose last, until they choose others. Undefined until they are read. */
export function useHistoryFilters(record: string) {
  const { APM } = useFeatureAPM();
  const [filters, setFilters] = useState<HistoryFilters>();
  useEffect(() => {
    localBudgetHistoryFilters.get(record).then(
      (stored) => setFilters((chosen) => chosen ?? restored(stored ?? {})),
      () => setFilters((chosen) => chosen ?? {}),
    );
  }, [record]);
  const choose = useCallback(
    (next: HistoryFilters) => {
      setFilters(next);
      localBudgetHistoryFilters
        .set(record, chipsOf(next).length ? next : undefined)
        .catch((error) => APM.log.error("Filters could not be stored", { error }));
    },
    [record, APM],
  );
  return [filters, choose] as const;
}
