/*
 * Closes billing cycles into statements and shows these to those who may view them. A stored
 * statement holds only its company, program, kind and days; its sums are worked out from the books
 * when they are read. The aftermath closes the past cycles of a new sandbox, and passTime goes on
 * from the latest statement of each company. The GraphQL fields and the PDF take their sums from
 * the same function, so they agree.
 */
import type { Types } from "~/generated/api";
import { sumOf } from "../books/books";
import { daysFrom, dayText, startOfDayIn } from "../clock";
import { isPermitted } from "../company/permissions";
import { programsOf } from "../company/programs";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Feature, Fields } from "../features";
import { groupBy } from "../groupBy";
import { keepFile, readAddress } from "../storage/storage";
import type { Store } from "../store";
import { type Cycle, cyclesSince, pastCycles } from "./cycles";
import { linesBetween, settledDebt } from "./lines";
import { pdfOfStatement } from "./pdf";

type Statement = Types["Statement"];

/**
 * Eight digits, such as 20260131, sort by date both as text and as numbers, which lastDays and the
 * order of allStatements rely on.
 */
const compact = (date: Date) => dayText(date).replaceAll("-", "");
/**
 * Gives midnight in the machine's time zone, as only the calendar day matters here; amountsOf
 * turns it into a moment in the company's zone.
 */
const dateOf = (day: string) => new Date(+day.slice(0, 4), +day.slice(4, 6) - 1, +day.slice(6));

/** A day as people write it: 12/20/2026. */
export const american = (day: string): string => dateOf(day).toLocaleDateString("en-US");

/** The day on which the next cycle begins. */
export const dayAfter = (endDate: string): Date => daysFrom(dateOf(endDate), 1);

/**
 * A cycle runs up to but not including its next day: one from January 1 to February 1 is stored as
 * 20260101 to 20260131. Each program gets a statement, even with nothing on it; statementsOf
 * leaves those out later.
 */
function close(store: Store, company: Types["Company"], { begin, next, type }: Cycle) {
  const days = { beginDate: compact(begin), endDate: compact(daysFrom(next, -1)) };
  for (const companyProgram of programsOf(company)) store.add("Statement", { company, companyProgram, type, ...days });
}

export function aftermath(store: Store) {
  for (const company of store.all("Company")) {
    for (const cycle of pastCycles(store, company)) close(store, company, cycle);
  }
}

/**
 * A company without statements isn't in this map, so passTime closes nothing for it.
 */
const lastDays = (store: Store) =>
  new Map(
    [...groupBy(store.all("Statement"), ({ company }) => company)].map(([company, own]) => [
      company,
      own
        .map(({ endDate }) => endDate!)
        .sort()
        .at(-1)!,
    ]),
  );

/** Closes the cycles that have ended since the latest statement. */
export function passTime(store: Store) {
  for (const [company, lastDay] of store.reckon(lastDays)) {
    // Starting on the day after the last end leaves neither a gap nor an overlap. If no cycle has
    // ended since, the list is empty.
    for (const cycle of cyclesSince(store, company!, dayAfter(lastDay))) close(store, company!, cycle);
  }
}

/**
 * The begin is included and the end is not. Since the end of one statement is the same moment as
 * the begin of the next, its balance is the next one's previousBalance.
 */
function amountsOf(store: Store, { company, companyProgram, beginDate, endDate }: Statement) {
  const startOf = (day: Date) => startOfDayIn(company!.timezone!, dayText(day));
  const begin = startOf(dateOf(beginDate!));
  const end = startOf(dayAfter(endDate!));
  const lines = linesBetween(store, companyProgram!, begin, end);
  return {
    previousBalance: settledDebt(store, companyProgram!, begin),
    paymentsSum: sumOf(lines("payments"), "owed"),
    adjustmentsSum: sumOf(lines("adjustments"), "owed"),
    feesSum: sumOf(lines("fees"), "owed"),
    transactionsSum: sumOf(lines("transactions"), "owed"),
    balance: settledDebt(store, companyProgram!, end),
  };
}

/** Nobody gets a statement of nothing, as for the time before a program. */
const statementsOf = (store: Store, company: Types["Company"]) =>
  store
    .all("Statement")
    .filter((statement) => statement.company === company && Object.values(amountsOf(store, statement)).some(Boolean));

type Amount = keyof ReturnType<typeof amountsOf>;
/**
 * Each field works out all six sums and picks its own.
 */
const amount =
  (name: Amount) =>
  (statement: Statement, _: unknown, { store }: { store: Store }) =>
    amountsOf(store, statement)[name];

export const fields: Fields = {
  Company: {
    allStatements(company, { filter, ...page }, context) {
      const found = statementsOf(context.store, company).filter(({ type }) => !filter || type === filter);
      // Negating the end day puts the newest first. Statements of the same day are ordered by
      // program and then by id, so that pages don't shift.
      const rankOf = ({ endDate, companyProgram, id }: Statement) => [-endDate!, companyProgram!.id!, id!];
      return connection(found.filter(visibilityFor(context)), page, rankOf);
    },
    // A kind is offered only if at least one of its statements has an amount other than zero.
    statementInformation: (company, _, { store }) => ({
      statementFilters: [...new Set(statementsOf(store, company).map(({ type }) => type))],
    }),
    statementPaymentsByRange(company, { startDate, endDate }, { store, user }) {
      // Without the permission the list is empty, rather than an error.
      if (!isPermitted(user, company, "statementView")) return [];
      // The caller's endDate is part of the range but linesBetween excludes its end, hence the
      // added second. The index keeps payments of the same second apart; as it counts from
      // startDate, a payment's id can differ between ranges.
      return programsOf(company)
        .flatMap((companyProgram) =>
          linesBetween(
            store,
            companyProgram,
            startDate,
            endDate + 1,
          )("payments").map(({ at, owed, name }, index) => ({
            id: btoa(`StatementPayment:${companyProgram.uuid}:${at}:${index}`),
            companyProgram,
            amount: owed,
            executedDatetime: at,
            readableType: name ?? "Credit",
          })),
        )
        .sort((one, other) => other.executedDatetime - one.executedDatetime);
    },
  },
  Statement: {
    previousBalance: amount("previousBalance"),
    paymentsSum: amount("paymentsSum"),
    adjustmentsSum: amount("adjustmentsSum"),
    feesSum: amount("feesSum"),
    transactionsSum: amount("transactionsSum"),
    balance: amount("balance"),
    // Each read makes the PDF anew from the sums of that moment and stores it before giving out
    // its address.
    statementDownloadUrl(statement, _, context) {
      const { company, companyProgram, beginDate, endDate } = statement;
      const period = `${american(beginDate!)} - ${american(endDate!)}`;
      const content = pdfOfStatement(statement, period, amountsOf(context.store, statement));
      const name = `${company?.name} ${companyProgram?.readableNetworkName} statement ${dayText(dateOf(endDate!))}.pdf`;
      return readAddress(context, keepFile(context.store, name, { content, type: "application/pdf" }));
    },
  },
};

/**
 * The alerts and statementPaymentsByRange ask for this same permission.
 */
export const visible: Feature["visible"] = {
  Statement: ({ company }, { user }) => isPermitted(user, company, "statementView"),
};
