/*
 * Renders one bank account as a pressable row, with its balance inside the subtitle. Pressing it
 * hands the account and the company to one function, which picks the destination from the
 * account's state.
 */
import { memo } from "react";
import { openScreen } from "~/app/core/navigation";
import { BankAccountState } from "~/app/core/schemaEnums";
import { ListItem, NavArrowMode } from "~/lumbrel/src";
import { AccountSubtitle } from "../AccountSubtitle";
import { type BankAccount, listedBalance, titleOf } from "../bankAccount";

/** An account that lacks papers leads to where they are sent, and each other one to its details. */
function open({ id, state }: BankAccount, companyId: string) {
  if (state !== BankAccountState.NEEDS_DOCUMENTS) return openScreen("AccountDetailsScreen", { accountId: id });
  // The upload screen is a step inside this navigator, so it is named as a nested screen, and the
  // account's id travels as bankId, the param that its route takes its id from.
  openScreen("LinkManualBankAccountNavigator", {
    screen: "UploadBankDocumentsScreen",
    params: { companyId, bankId: id },
  });
}

type RowProps = { account: BankAccount; companyId: string };

/**
 * memo compares the two props by identity, so an account object changed in place would leave the
 * row as it was.
 */
export const BankAccountsRowItem = memo(({ account, companyId }: RowProps) => (
  <ListItem.Normal
    title={titleOf(account)}
    subtitle={<AccountSubtitle account={account} balance={listedBalance(account)} />}
    navArrowMode={NavArrowMode.Visible}
    onPress={() => open(account, companyId)}
  />
));
