import { GraphQLError } from "graphql";
import type { Arguments } from "~/generated/api";
import { primaryAccountOf } from "../bankAccounts/bankAccounts";
import { settledDebtOf } from "../books/books";
import { now } from "../clock";
import { type Entity, perSandbox, type Store } from "../store";
import { programsOf } from "./programs";

type Input = NonNullable<Arguments["Mutation.updateCompanyWithAddresses"]["input"]["companyBillingParams"]>;
type Company = Entity<"Company">;

/** When a company got its present cycle, if that was since the demo began. Nothing is billed for days before. */
export const cycleStart = perSandbox(() => new Map<string, number>());

const cycles = ["daily", "weekly", "semimonthly", "monthly", "net25"];

/** Changes what is given. A cycle can change once nothing that has settled is owed. */
export function changeBilling(store: Store, company: Company, { isAutodraft, ...cycle }: Input) {
  const settings = company.billingSettings!;
  if (isAutodraft && !settings.isAutodraft && !primaryAccountOf(store, company)) {
    throw new GraphQLError("Automatic payments need a primary bank account");
  }
  if (isAutodraft != null) settings.isAutodraft = isAutodraft;
  const { billingFrequency: frequency } = cycle;
  if (frequency == null) return;
  if (!cycles.includes(frequency) || settings.billingFrequency === "prepay") {
    throw new GraphQLError(`The company can't be billed ${frequency}`);
  }
  if (programsOf(company).some((program) => settledDebtOf(store, program) > 0)) {
    throw new GraphQLError("The balance must be paid before the billing cycle changes");
  }
  Object.assign(settings, cycle);
  cycleStart(store).set(company.id, now());
}
