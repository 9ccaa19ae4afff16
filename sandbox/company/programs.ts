import type { Types } from "~/generated/api";
import { isPaid, sumOf } from "../budgets/amounts";
import { creditLeft } from "../budgets/credit";
import { connection } from "../connection";
import type { Fields } from "../features";
import type { Store } from "../store";
import { billingOf } from "./billing";

/** The network of each company's cards. */
const networks: [company: number, name: string][] = [
  [1, "Visa"],
  [2, "Mastercard"],
  [3, "Visa"],
];

export function seed(store: Store) {
  for (const [number, name] of networks) {
    const program = store.entity("CompanyProgram", number, {
      uuid: `program-${number}`,
      programCode: `${name.toUpperCase()}_CREDIT`,
      networkName: name.toUpperCase(),
      readableNetworkName: name,
      creditLineMethod: "STANDARD",
      creditInfo: store.entity("CreditInfo", number),
    });
    store.entity("Company", number, { defaultCompanyProgramUuid: program.uuid });
  }
}

/** A company's line of credit, as it stands now. */
function creditOf(store: Store, company: Types["Company"]): Types["CreditInfo"] {
  const purchases = store.all("Transaction").filter((purchase) => purchase.company === company && isPaid(purchase));
  return {
    creditLimit: company.creditLimit,
    availableBalance: creditLeft(store, company),
    pendingBalance: sumOf(purchases, "AUTHORIZATION"),
  };
}

export const fields: Fields = {
  Company: {
    companyPrograms(company, page, context) {
      const { store, user } = context;
      const seesCredit = user.companyAdmin || user.budgetOwner || user.primaryRole === "BOOKKEEPER";
      const programs = store
        .all("CompanyProgram")
        .filter(({ uuid }) => uuid === company.defaultCompanyProgramUuid)
        .map((program) => ({
          ...program,
          creditInfo: seesCredit ? { ...program.creditInfo, ...creditOf(store, company) } : null,
          billingInfo: billingOf(context, company),
        }));
      return connection(programs, page);
    },
    billingAddress: ({ mailingAddress }) => mailingAddress,
  },
};
