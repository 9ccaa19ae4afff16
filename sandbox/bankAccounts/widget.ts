/*
 * The app's side of linking a bank. `bankIntegrations` prepares a visit and returns its address;
 * when somebody signs in on the widget's pages, a member is recorded under the visit's guid;
 * `syncBankConnections` then imports by that guid. The two halves meet only in the maps of
 * `widgetOf`, so a sync before the sign-in finds no member and fails.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { isPermitted } from "../company/permissions";
import type { Fields } from "../features";
import type { Store } from "../store";
import { banks, logoOf } from "./banks";
import { addressOf, widgetOf } from "./widgetPages";

type Company = Types["Company"];

export const fields: Fields = {
  Company: {
    bankIntegrations(company, { connectionUuid }, { store, user, origin }) {
      if (!isPermitted(user, company, "connectBankAccount")) return null;
      // The test for `connectionUuid` matters: without it, an undefined one would equal the
      // missing `connectionId` of the connection made by hand.
      const known = company.bankConnections?.find((bank) => connectionUuid && bank.connectionId === connectionUuid);
      const address = crypto.randomUUID();
      // A known connection keeps its guid and bank, so the visit skips the choice of a bank.
      // Otherwise the guid is made from the address.
      widgetOf(store).fresh.set(address, {
        company,
        bank: known?.institutionName ?? undefined,
        guid: known?.connectionGuid ?? `connection-${address}`,
        isRepair: Boolean(known),
      });
      return { widgetUrl: addressOf(origin, address) };
    },
  },
  Mutation: {
    syncBankConnections(_, { input }, { store, user }) {
      const { company } = user;
      const isOwn = company?.id === input.companyId && isPermitted(user, company, "connectBankAccount");
      if (!isOwn) throw new GraphQLError("not_authorized");
      const member = widgetOf(store).members.get(input.connectionGuid);
      // A guid that belongs to another company's member is refused just like an unknown one.
      if (member?.company !== company) throw new GraphQLError(`No bank has shared ${input.connectionGuid}`);
      // The try is counted before it is judged. With `failedImports: 1` the first sync gives 1 <=
      // 1 and throws, the second gives 2 and imports; with infinity none gets through.
      member.imports += 1;
      if (member.imports <= (banks[member.bank]?.failedImports ?? 0)) throw new GraphQLError("The bank doesn't answer");
      importBank(store, company!, input.connectionGuid, member.bank);
      return { actingOnCompany: company!.id };
    },
  },
};

/**
 * Brings a connection's accounts, or its word that it works again. A bank that is linked once more renews its connection,
 * and brings what is missing there.
 */
function importBank(store: Store, company: Company, connectionGuid: string, institutionName: string) {
  const same = company.bankConnections?.find((bank) => bank.connectionGuid === connectionGuid);
  // Signing in to the same bank through a new visit brings a new guid, so the bank's name is the
  // second way to find its connection.
  const known = same ?? company.bankConnections?.find((bank) => bank.institutionName === institutionName);
  // A known id is kept, since the accounts are joined by it. A new one is derived from the guid:
  // "connection-abc" becomes "bank-abc".
  const connectionId = known?.connectionId ?? connectionGuid.replace("connection-", "bank-");
  const connection: Types["BankConnection"] = {
    connectionType: "MX",
    institutionName,
    institutionSmallLogoUrl: logoOf(institutionName),
    ...known,
    connectionGuid,
    connectionId,
    connectionStatus: "CONNECTED",
  };
  // A renewed connection keeps its place in the list, and a new one goes to the front.
  company.bankConnections = known
    ? company.bankConnections!.map((bank) => (bank === known ? connection : bank))
    : [connection, ...(company.bankConnections ?? [])];
  const accounts = store
    .all("BankAccount")
    .filter((one) => one.company === company && one.bankIntegrationDetail?.connectionId === connectionId);
  for (const account of accounts) account.connectionStatus = null;
  // A repaired connection that still has accounts only needed its status back. A new link goes on
  // and adds what is missing.
  if (same && accounts.length) return;
  for (const shared of banks[institutionName]?.accounts ?? []) {
    const { bankAccountNumberLastFour: lastFour } = shared;
    // The last four digits tell accounts apart. If 6604 was retired, linking Tidewell Bank again
    // adds it and leaves 2218 alone.
    if (accounts.some((account) => account.bankAccountNumberLastFour === lastFour)) continue;
    const bankAccount = store.add("BankAccount", {
      company,
      institutionName,
      state: "COMPLETED",
      isVerified: true,
      bankIntegrationDetail: { connectionId, isHidden: false, showBalance: false, balance: shared.balance },
      ...shared,
    });
    const role = { bankAccount, isPrimary: false, isAuthorizedForPayments: false };
    bankAccount.paymentBankAccount = store.add("PaymentBankAccount", role);
  }
}
