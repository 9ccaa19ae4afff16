/*
 * Fills a store with the banks and accounts of three demo companies. Connections are laid down
 * first, then the accounts, which find their bank by company number and `connectionId`. The tables
 * say only what differs from the defaults in `seed`, because each row is spread over them last.
 */
import type { Types } from "~/generated/api";
import type { Store } from "../store";
import { logoOf } from "./banks";

type Connection = Types["BankConnection"];
type Role = Types["PaymentBankAccount"];

/** Each company's banks. What was added by hand lies in the one without a `connectionId`. */
const connections: { [company: number]: Connection[] } = {
  1: [
    { connectionId: "quillgate-1", institutionName: "Quillgate Bank", connectionStatus: "CONNECTED" },
    { connectionId: "marram-1", institutionName: "Marram Credit Union", connectionStatus: "DISCONNECTED" },
    { connectionType: "MANUAL", connectionStatus: "CONNECTED" },
  ],
  2: [{ connectionId: "quillgate-2", institutionName: "Quillgate Bank", connectionStatus: "CONNECTED" }],
  3: [{ connectionId: "marram-3", institutionName: "Marram Credit Union", connectionStatus: "CONNECTED" }],
};

/**
 * A primary role is authorized as well, since `canPay` asks for that. Each company has one such
 * account: 4821, 3092 and 7415.
 */
const primary: Role = { isPrimary: true, isAuthorizedForPayments: true };
const authorized: Role = { isPrimary: false, isAuthorizedForPayments: true };
const notAuthorized: Role = { isPrimary: false, isAuthorizedForPayments: false };

type Account = Types["BankAccount"] & { isHidden?: boolean };
/**
 * A null `connectionId` means added by hand, and a null role means that the account gets no
 * `PaymentBankAccount`.
 */
type Seed = [company: number, connectionId: string | null, lastFour: string, role: Role | null, account: Account];

/**
 * The order matters: a row's place gives the account its number, and the first row alone shows its
 * balance. A row put in the middle renumbers all that follow, so new ones belong at the end.
 */
const accounts: Seed[] = [
  [1, "quillgate-1", "4821", primary, { nickname: "Operating", accountType: "CHECKING", balance: 8_245_310 }],
  [1, "quillgate-1", "7730", authorized, { nickname: "Reserve", accountType: "SAVINGS", balance: 21_600_000 }],
  [1, "quillgate-1", "1907", notAuthorized, { accountType: "CHECKING", balance: 412_055 }],
  [1, "quillgate-1", "2264", authorized, { nickname: "Old studio", accountType: "CHECKING", isHidden: true }],
  [1, "marram-1", "3356", authorized, { accountType: "CHECKING", connectionStatus: "DISCONNECTED" }],
  [1, "marram-1", "9048", null, { accountType: "CHECKING", state: "IMPORT_PROBLEM" }],
  [1, null, "6012", authorized, { nickname: "Film fund", accountType: "CHECKING" }],
  [1, null, "5583", notAuthorized, { accountType: "CHECKING", state: "NEEDS_DOCUMENTS" }],
  [1, null, "8119", notAuthorized, { accountType: "SAVINGS", state: "UNDER_REVIEW" }],
  [2, "quillgate-2", "3092", primary, { nickname: "Till", accountType: "CHECKING", balance: 960_480 }],
  [3, "marram-3", "7415", primary, { accountType: "CHECKING", balance: 3_127 }],
];

export function seed(store: Store) {
  // Keys of an object come back as strings, hence `Number`. Company 2 gets the partner id
  // "70410002", and the third bank of company 1 the guid "connection-1-3".
  for (const [number, banks] of Object.entries(connections)) {
    store.entity("Company", Number(number), {
      bankInfo: store.entity("BankInfo", Number(number), { partnerCompanyId: String(70_410_000 + Number(number)) }),
      bankConnections: banks.map((bank, index) => ({
        connectionType: "MX",
        connectionGuid: `connection-${number}-${index + 1}`,
        institutionSmallLogoUrl: bank.institutionName && logoOf(bank.institutionName),
        ...bank,
      })),
    });
  }
  // `isHidden` is taken out here so that the spread below doesn't put it on the account itself.
  for (const [index, [company, connectionId, lastFour, role, { isHidden = false, ...account }]] of accounts.entries()) {
    // The connection made by hand has no `connectionId`, which counts as null and so matches the
    // null in the row. It has no institution name either, so these accounts get none.
    const bank = connections[company]!.find((one) => (one.connectionId ?? null) === connectionId);
    // A row without a state is COMPLETED and verified. A row that names one, such as 5583 with
    // NEEDS_DOCUMENTS, overrides the default and is not verified.
    const bankAccount = store.entity("BankAccount", index + 1, {
      company: store.entity("Company", company),
      institutionName: bank?.institutionName,
      bankRoutingNumber: "000000000",
      bankAccountNumberLastFour: lastFour,
      state: "COMPLETED",
      isVerified: !account.state,
      verifiedByMethod: connectionId ? null : "VERIFIED_METHOD_TYPE_GIACT",
      bankIntegrationDetail: { connectionId, isHidden, showBalance: index === 0, balance: account.balance },
      ...account,
    });
    // Roles share the number of their account, so the sixth is left out for 9048. The shared role
    // constants are copied below, because changing one company's primary must not touch another's.
    if (!role) continue;
    bankAccount.paymentBankAccount = store.entity("PaymentBankAccount", index + 1, { ...role, bankAccount });
  }
}
