/*
 * Registers the statement screens under the company feature. Each is imported when its loader
 * runs, and those opened for a particular statement also get an id made from their parameters.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

/**
 * The begin date tells statements of one program apart, and the uuid tells programs apart that
 * share a begin date: "p1" and "d1" give "p1 d1".
 */
const lineAndTimeOf = ({ beginDate, companyProgramUuid }: { beginDate?: string; companyProgramUuid?: string }) =>
  `${companyProgramUuid} ${beginDate}`;

export const tabScreens = featureScreens("company", {
  Statements: () => import("./Statements").then((file) => file.Statements),
  StatementFilterSelector: () => import("./StatementFilterSelector").then((file) => file.StatementFilterSelector),
  StatementDetailsScreen: {
    load: () => import("./StatementDetailsScreen").then((file) => file.StatementDetailsScreen),
    // One id per statement, so the details of two statements count as different screens.
    getId: ({ selectedStatementId }) => selectedStatementId,
  },
  StatementPaymentsScreen: {
    load: () => import("./StatementPaymentsScreen").then((file) => file.StatementPaymentsScreen),
    getId: lineAndTimeOf,
  },
  StatementAdjustmentsScreen: {
    load: () => import("./StatementAdjustmentsScreen").then((file) => file.StatementAdjustmentsScreen),
    getId: lineAndTimeOf,
  },
  StatementFeesScreen: {
    load: () => import("./StatementFeesScreen").then((file) => file.StatementFeesScreen),
    getId: lineAndTimeOf,
  },
  StatementTransactionsScreen: {
    load: () => import("./StatementTransactionsScreen").then((file) => file.StatementTransactionsScreen),
    getId: lineAndTimeOf,
  },
});

/**
 * Merges these screens into the shared Screens interface, so their names and parameters are known
 * to the types there.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
