import type { StatementType } from "~/generated/api";
import {
  DAILY_BILLING_CYCLE,
  MONTHLY_BILLING_CYCLE,
  NET25_BILLING_CYCLE,
  PREPAY_BILLING_CYCLE,
  TWICE_MONTHLY_BILLING_CYCLE,
  WEEKLY_BILLING_CYCLE,
} from "../settings/billingCycles";

export const typeNames: { [type in StatementType]: string } = {
  MONTHLY: "Monthly",
  SEMIMONTHLY: "Semi-monthly",
  WEEKLY: "Weekly",
};

const typesOfCycles: { [frequency: string]: StatementType } = {
  [PREPAY_BILLING_CYCLE]: "MONTHLY",
  [NET25_BILLING_CYCLE]: "MONTHLY",
  [DAILY_BILLING_CYCLE]: "MONTHLY",
  [MONTHLY_BILLING_CYCLE]: "MONTHLY",
  [WEEKLY_BILLING_CYCLE]: "WEEKLY",
  [TWICE_MONTHLY_BILLING_CYCLE]: "SEMIMONTHLY",
};

/** The statements that a company gets now. Nothing, so that all are shown, for a cycle that nobody here knows. */
export const typeOfCycle = (billingFrequency: string | null | undefined): StatementType | undefined =>
  typesOfCycles[billingFrequency ?? ""];
