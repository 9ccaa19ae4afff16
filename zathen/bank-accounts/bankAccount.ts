import { upperFirst } from "es-toolkit";
import { formatBankAccount, inWords } from "~/app/core/formatting";
import { BankAccountState } from "~/app/core/schemaEnums";
import type { CompanyBankAccountFragment } from "~/generated/api";

export type BankAccount = CompanyBankAccountFragment;

type Names = Pick<BankAccount, "nickname" | "institutionName" | "accountType" | "bankAccountNumberLastFour">;

/** "Checking ••••6789", as far as that is known. */
export function typeAndNumber({ accountType, bankAccountNumberLastFour }: Names): string {
  return [upperFirst(inWords(accountType)), formatBankAccount(bankAccountNumberLastFour)].filter(Boolean).join(" ");
}

export const titleOf = (account: Names): string =>
  account.nickname || account.institutionName || typeAndNumber(account);

/** What the title doesn't say yet. */
export const numberBelowTitle = (account: Names): string =>
  account.nickname || account.institutionName ? typeAndNumber(account) : "";

/** How sentences call an account. */
export const labelOf = ({ nickname, bankAccountNumberLastFour }: Partial<Names>): string =>
  [nickname, formatBankAccount(bankAccountNumberLastFour)].filter(Boolean).join(" ");

type Method = Pick<BankAccount, "verifiedByMethod">;

/** Somebody has typed its numbers, and its bank was asked whose it is. */
export const isLinkedByHand = ({ verifiedByMethod }: Method): boolean =>
  verifiedByMethod === "VERIFIED_METHOD_TYPE_GIACT";

/** Its bank shares nothing of it, also where a small deposit has shown whose it is. */
export const isWithoutConnection = (account: Method): boolean =>
  isLinkedByHand(account) || account.verifiedByMethod === "VERIFIED_METHOD_TYPE_MICRO_DEPOSIT";

const isInQuestion = ({ state }: Pick<BankAccount, "state">): boolean =>
  state === BankAccountState.NEEDS_DOCUMENTS || state === BankAccountState.UNDER_REVIEW;

/** The company can agree to payments from it, and hasn't. */
export const canBeAuthorized = (account: BankAccount): boolean =>
  account.paymentBankAccount?.isAuthorizedForPayments === false && !isInQuestion(account);

export type AccountMark = { kind: "Primary" | "Warning" | "Neutral" | "Error"; text: string };

/** The one thing that matters most about an account. */
export function markOf(account: BankAccount): AccountMark | undefined {
  const { state, accountType, connectionStatus, paymentBankAccount: role } = account;
  if (role?.isPrimary) return { kind: "Primary", text: "Primary" };
  if (state === BankAccountState.NEEDS_DOCUMENTS) return { kind: "Warning", text: "Upload documents" };
  if (state === BankAccountState.UNDER_REVIEW) return { kind: "Neutral", text: "Pending verification" };
  if (role && !role.isAuthorizedForPayments && accountType === "CHECKING") {
    return { kind: "Warning", text: "Needs authorization" };
  }
  if (connectionStatus && connectionStatus !== "CONNECTED") return { kind: "Error", text: "Disconnected" };
  if (!role || state === BankAccountState.IMPORT_PROBLEM) return { kind: "Error", text: "Import problem" };
}

/** Its balance in cents, where it is to be seen in lists. A longer one wouldn't fit. */
export function listedBalance({ bankIntegrationDetail: detail, paymentBankAccount: role }: BankAccount) {
  const { balance, showBalance } = detail ?? {};
  const isShown = showBalance && role?.isAuthorizedForPayments && balance && String(balance).length <= 10;
  return isShown ? balance : undefined;
}
