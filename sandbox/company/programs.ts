import type { Types } from "~/generated/api";
import { isPaid, sumOf } from "../budgets/amounts";
import { creditLeft } from "../budgets/credit";
import { connection } from "../connection";
import type { Fields } from "../features";
import type { Entity, Store } from "../store";

export function seed(store: Store) {
  for (const [number, network] of [
    [1, "Visa"],
    [2, "Mastercard"],
  ] as const) {
    store.entity("CompanyProgram", number, {
      uuid: `program-${number}`,
      programCode: `${network.toUpperCase()}_CREDIT`,
      networkName: network.toUpperCase(),
      readableNetworkName: network,
      creditLineMethod: "STANDARD",
      creditInfo: store.entity("CreditInfo", number),
    });
  }
}

/** The company's line of credit, as it stands now. */
function creditOf(store: Store, company: Types["Company"], program: Entity<"CompanyProgram">): Types["CreditInfo"] {
  const purchases = store.all("Transaction").filter((purchase) => purchase.company === company && isPaid(purchase));
  return {
    ...program.creditInfo,
    creditLimit: company.creditLimit,
    availableBalance: creditLeft(store, company),
    pendingBalance: sumOf(purchases, "AUTHORIZATION"),
  };
}

export const fields: Fields = {
  Company: {
    companyPrograms(company, page, { store, user }) {
      const programs = store
        .all("CompanyProgram")
        .filter(({ networkName }) => networkName?.toLowerCase() === company.defaultNetwork);
      const seesCredit = user.companyAdmin || user.budgetOwner || user.primaryRole === "BOOKKEEPER";
      return connection(
        programs.map((program) => ({ ...program, creditInfo: seesCredit ? creditOf(store, company, program) : null })),
        page,
      );
    },
    billingAddress: ({ mailingAddress }) => mailingAddress,
  },
};
