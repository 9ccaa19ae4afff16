import type { Types } from "~/generated/api";
import { creditOf } from "../books/books";
import { connection, nodesOf } from "../connection";
import type { Fields } from "../features";
import type { Store } from "../store";

type MaybeCompany = Types["Company"] | null | undefined;

/** The network of each company's cards, and the credit that it gives. */
const networks: [company: number, name: string, creditLimit: number][] = [
  [1, "Visa", 5_000_000],
  [2, "Mastercard", 500_000],
  [3, "Visa", 200_000],
];

export function seed(store: Store) {
  for (const [number, name, creditLimit] of networks) {
    const program = store.entity("CompanyProgram", number, {
      uuid: `program-${number}`,
      programCode: `${name.toUpperCase()}_CREDIT`,
      networkName: name.toUpperCase(),
      readableNetworkName: name,
      creditLineMethod: "STANDARD",
      creditInfo: store.entity("CreditInfo", number, { creditLimit }),
    });
    store.entity("Company", number, {
      companyPrograms: connection([program]),
      defaultCompanyProgramUuid: program.uuid,
    });
  }
}

export const programsOf = (company: MaybeCompany): Types["CompanyProgram"][] => nodesOf(company?.companyPrograms);

/** The one that pays where none is named. */
export const defaultProgramOf = (company: MaybeCompany): Types["CompanyProgram"] | undefined =>
  programsOf(company).find(({ uuid }) => uuid === company?.defaultCompanyProgramUuid);

/** What all of a company's programs together still give. */
export const creditLeft = (store: Store, company: MaybeCompany): number =>
  programsOf(company).reduce((sum, program) => sum + creditOf(store, program).availableBalance, 0);

export const fields: Fields = {
  Company: {
    companyPrograms: (company, page) => connection(programsOf(company), page),
    creditLimit: (company, _, { store }) =>
      programsOf(company).reduce((sum, program) => sum + creditOf(store, program).creditLimit, 0),
    billingAddress: ({ mailingAddress }) => mailingAddress,
  },
  CompanyProgram: {
    creditInfo(program, _, { store, user }) {
      const seesCredit = user.companyAdmin || user.budgetOwner || user.primaryRole === "BOOKKEEPER";
      return seesCredit ? { ...program.creditInfo, ...creditOf(store, program) } : null;
    },
  },
};
