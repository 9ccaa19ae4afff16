/*
 * One fixed user, an admin of the company Acme, with null for what is left empty. The type
 * annotation makes tsc fail once StartupUser requires a field that is missing here.
 */
import type { StartupUser } from "~/app/user/startupQuery";

export const signedInUser: StartupUser = {
  id: "user",
  firstName: "Ada",
  userUuid: "user-uuid",
  email: "ada@corvena.test",
  displayName: "Ada",
  primaryRole: "ADMIN",
  companyAdmin: true,
  budgetOwner: null,
  budgetCount: null,
  transactions: null,
  permittedActions: null,
  company: {
    id: "company",
    corvenaUuid: "company-uuid",
    name: "Acme",
    dealSource: null,
    isOnCustomAgreement: null,
    billPayInfo: null,
    defaultBudget: null,
    reimbursementsInfo: null,
    rewardsPolicy: null,
    frozenReason: null,
    permittedActions: null,
  },
};
