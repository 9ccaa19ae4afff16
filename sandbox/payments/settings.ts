/*
 * Holds the settings for how a company pays: the accounts it can pay into, autodraft and automatic
 * payments. The mutations find the company through `ownCompany`, which refuses before anything is
 * written, and then change the stored objects in place.
 */
import { GraphQLError } from "graphql";
import { isPermitted } from "../company/permissions";
import { programsOf } from "../company/programs";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Store } from "../store";

export function seed(store: Store) {
  store.entity("FundingSource", 1, {
    source: "corvena",
    bankName: "Tidewater Trust",
    bankStreet1: "210 Exchange St",
    bankCity: "Portland",
    bankState: "ME",
    bankZipCode: "04101",
    bankAccountNumber: "000123456789",
    achRoutingNumber: "000000011",
    wireRoutingNumber: "000000022",
    corvenaStreet1: "1 Signal Hill Rd",
    corvenaCity: "Portland",
    corvenaState: "ME",
    corvenaZipCode: "04103",
  });
}

/** The caller's company, when it is the one that they name and they may change how it pays. */
function ownCompany({ user }: Context, id: string) {
  const { company } = user;
  // Either kind of id will do, since `updateAutoPay` passes the company's id and the other
  // mutations its uuid.
  const isNamed = company?.id === id || company?.corvenaUuid === id;
  if (!company || !isNamed || !isPermitted(user, company, "paymentSettingsView"))
    throw new GraphQLError("not_authorized");
  return company;
}

export const fields: Fields = {
  Company: {
    // Without the permission the list is empty, not an error.
    setFundingSources: (company, page, { store, user }) =>
      connection(isPermitted(user, company, "makeOffCyclePayment") ? store.all("FundingSource") : [], page),
    autoPayConfig: ({ autoPayConfig }) => autoPayConfig ?? { active: false, autoPayThreshold: 0, autoPayAmount: 0 },
  },
  Mutation: {
    setAutodraftPreference(_, { input }, context) {
      const company = ownCompany(context, input.companyCorvenaUuid);
      // One secured program is enough to choose the deposit, even if others have none.
      const isSecured = programsOf(company).some(({ creditLineMethod }) => creditLineMethod === "SECURED");
      if (input.autodraftPreference === "DEPOSIT" && !isSecured) throw new GraphQLError("The company has no deposit");
      return {
        billingSettings: Object.assign(company.billingSettings!, { autodraftPreference: input.autodraftPreference }),
      };
    },
    setPayIntoPreference(_, { input }, context) {
      const { billingSettings } = ownCompany(context, input.companyCorvenaUuid);
      return { billingSettings: Object.assign(billingSettings!, { payIntoPreference: input.payIntoPreference }) };
    },
    // Splitting off `companyId` keeps it out of the stored configuration. Settings that the input
    // leaves out keep their former value: sending only a new threshold doesn't touch the amount.
    updateAutoPay(_, { input: { companyId, ...changes } }, context) {
      const company = ownCompany(context, companyId);
      company.autoPayConfig = { ...company.autoPayConfig, ...changes };
      return { autoPayConfig: company.autoPayConfig };
    },
  },
};
