import type { PaymentBankAccountsQuery } from "~/generated/api";
import type { BankAccount } from "../bankAccount";

type Company = NonNullable<NonNullable<PaymentBankAccountsQuery["currentUser"]>["company"]>;
export type BankConnection = NonNullable<Company["bankConnections"]>[number];

export type ConnectionSection = {
  key: string;
  guid?: string | null;
  label?: string | null;
  logo?: string | null;
  isManual: boolean;
  isConnected: boolean;
  /** What the widget knows the connection by. */
  connectionId?: string | null;
  data: BankAccount[];
};

/** One section for each bank. Disabled accounts are left to the bank's own page, where they can be enabled again. */
export function sectionsOf(connections: readonly BankConnection[]): ConnectionSection[] {
  const sections = new Map<string, ConnectionSection>();
  for (const bank of connections) {
    const key = bank.connectionId || "Manual";
    if (sections.has(key) || !bank.bankAccounts) continue;
    sections.set(key, {
      key,
      guid: bank.connectionGuid,
      label: bank.institutionName,
      logo: bank.institutionSmallLogoUrl,
      isManual: bank.connectionType === "MANUAL",
      isConnected: bank.connectionStatus === "CONNECTED",
      connectionId: bank.bankAccounts[0]?.bankIntegrationDetail?.connectionId,
      data: bank.bankAccounts.filter(({ bankIntegrationDetail: detail }) => !detail?.isHidden),
    });
  }
  return [...sections.values()];
}
