import type { Types } from "~/generated/api";
import { creditOf } from "../books/books";
import { connection, nodesOf } from "../connection";
import type { Fields } from "../features";
import type { Store } from "../store";
import { isPermitted } from "./permissions";

type MaybeCompany = Types["Company"] | null | undefined;

type Seed = [number: number, company: number, name: string, line: Types["CompanyProgram"], creditLimit: number];

/** A secured program lends what was deposited for it, and one without credit what was paid in advance. */
const programs: Seed[] = [
  [1, 1, "Visa", { programCode: "VISA_CREDIT", creditLineMethod: "STANDARD" }, 5_000_000],
  [2, 2, "Mastercard", { programCode: "MASTERCARD_CREDIT", creditLineMethod: "STANDARD" }, 0],
  [3, 3, "Visa", { programCode: "VISA_CREDIT", creditLineMethod: "STANDARD" }, 200_000],
  [4, 1, "Mastercard", { programCode: "MASTERCARD_SECURED", creditLineMethod: "SECURED" }, 0],
];

export function seed(store: Store) {
  for (const [number, companyNumber, name, line, creditLimit] of programs) {
    const company = store.entity("Company", companyNumber);
    const program = store.entity("CompanyProgram", number, {
      ...line,
      company,
      uuid: `program-${number}`,
      networkName: name.toUpperCase(),
      readableNetworkName: name,
      creditInfo: store.entity("CreditInfo", number, { creditLimit }),
    });
    company.companyPrograms = connection([...programsOf(company), program]);
    company.defaultCompanyProgramUuid ??= program.uuid;
  }
}

export const programsOf = (company: MaybeCompany): Types["CompanyProgram"][] => nodesOf(company?.companyPrograms);

/** What lends the money for a card's purchases: the program of its network, or else the company's default. */
export function programOf({ company, brand }: Types["Card"]): Types["CompanyProgram"] | undefined {
  const programs = programsOf(company);
  return (
    programs.find(({ networkName }) => networkName === brand?.toUpperCase()) ??
    programs.find(({ uuid }) => uuid === company?.defaultCompanyProgramUuid)
  );
}

/** What all of a company's programs together still give. */
export const creditLeft = (store: Store, company: MaybeCompany): number =>
  programsOf(company).reduce((sum, program) => sum + creditOf(store, program).availableBalance, 0);

export const fields: Fields = {
  Company: {
    companyPrograms: (company, page) => connection(programsOf(company), page),
    creditLimit: (company, _, { store, user }) =>
      isPermitted(user, company, "viewCompanyCredit")
        ? programsOf(company).reduce((sum, program) => sum + creditOf(store, program).creditLimit, 0)
        : null,
    hasSecuredLine: (company) => programsOf(company).some(({ creditLineMethod }) => creditLineMethod === "SECURED"),
  },
  CompanyProgram: {
    creditInfo(program, _, { store, user }) {
      return isPermitted(user, program.company, "viewCompanyCredit")
        ? { ...program.creditInfo, ...creditOf(store, program) }
        : null;
    },
  },
};
