/** What somebody came to do with the bank account that their reimbursements go to. */
export enum ModalType {
  BANK_ADD,
  BANK_CHANGE,
}

type Digits = string | null | undefined;

const asterisks = "***";
const dots = "••• ";
const unknown = "---";

const masked = (mask: string) => (accountNumber: Digits) =>
  accountNumber ? `${mask}${accountNumber.slice(-4)}` : undefined;

export const formatBankAccountAsterisks = masked(asterisks);
export const formatBankAccountDots = masked(dots);
/** As the company's own accounts are written. Empty without a number. */
export const formatBankAccount = (accountNumber: Digits): string => masked("••••")(accountNumber) ?? "";

/** For accounts of which the backend tells the last four digits alone. */
const withMask = (mask: string) => (lastFour: Digits) => (lastFour ? `${mask}${lastFour}` : unknown);

export const getBankAccountInfo = withMask(dots);
export const getBankAccountInfoAsterisks = withMask(asterisks);

export const getRoutingNumber = (routingNumber: Digits) => routingNumber || unknown;
