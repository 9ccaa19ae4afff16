/*
 * Derives the alerts about new statements: one for each recent statement and each administrator
 * who may view it.
 */
import { alertOf } from "../alerts/alerts";
import { daysAgo, toSeconds } from "../clock";
import { isPermitted } from "../company/permissions";
import type { Feature } from "../features";
import { american, dayAfter } from "./statements";

/** A new statement is news for so many days. */
const newsworthyDays = 30;

/** Administrators hear of each new statement. */
export const derived: Feature["derived"] = {
  Alert: (store) =>
    store.all("Statement").flatMap((statement) => {
      const { id: statement_id, company, companyProgram, beginDate, endDate } = statement;
      // The news dates from the day after the cycle's end: a statement that ends on 20260131
      // counts from February 1.
      const at = toSeconds(dayAfter(endDate!));
      if (at < daysAgo(store, newsworthyDays)) return [];
      const info = {
        statement_id,
        program_name: companyProgram?.readableNetworkName,
        cycle_start: american(beginDate!),
        cycle_end: american(endDate!),
      };
      // This goes through the users of all companies, and companyAdmin names no company, so the
      // permission check is what ties a user to this one.
      return store
        .all("User")
        .filter((user) => user.companyAdmin && isPermitted(user, company, "statementView"))
        .map((user) => alertOf("STATEMENT_GENERATED", statement, { user, at, info }));
    }),
};
