import type { StartupUser } from "~/app/user/startupQuery";

export const signedInUser: StartupUser = {
  id: "user",
  userUuid: "user-uuid",
  email: "ada@corvena.test",
  displayName: "Ada",
  primaryRole: "ADMIN",
  companyAdmin: true,
  budgetOwner: null,
  company: {
    id: "company",
    corvenaUuid: "company-uuid",
    name: "Acme",
    dealSource: null,
    frozenReason: null,
    permittedActions: null,
  },
};
