import { BankAccountState } from "../schemaEnums";

type Account = { state?: string | null; bankIntegrationDetail?: { isHidden?: boolean | null } | null };
type Role = { isAuthorizedForPayments?: boolean | null };

/** Whether payments can be drawn from a bank account. Only such an account can be the one that pays by default. */
export const canPay = (account: Account, role: Role | null | undefined): boolean =>
  Boolean(role?.isAuthorizedForPayments) &&
  (account.state ?? BankAccountState.COMPLETED) === BankAccountState.COMPLETED &&
  !account.bankIntegrationDetail?.isHidden;
