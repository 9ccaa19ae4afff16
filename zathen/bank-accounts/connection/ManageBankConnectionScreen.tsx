/*
 * Lists the accounts of one bank connection, each with a switch that enables or disables it. Until
 * the query has brought the connection, the list shows the query's placeholder and the menu is
 * off. Rows save their own switch through useSettingSwitch, while the menu leads to deletion and
 * takes goBack along, so that this page closes once its bank is gone.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { formatBankAccount } from "~/app/core/formatting";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import {
  FieldSection,
  InfiniteFlatList,
  NavigationButton,
  StyledText,
  Tag,
  ToggleInputField,
  ZeroState,
} from "~/lumbrel/src";
import { useSettingSwitch } from "../account/useSettingSwitch";
import type { BankAccount } from "../bankAccount";
import { useConnection } from "./useConnection";

/** All accounts of a bank. Disabled ones are found here alone. */
export function ManageBankConnectionScreen(props: { connectionGuid: string; companyId: string }) {
  const { goBack } = useCoreNavigation();
  const { connection, instead } = useConnection(props.connectionGuid);
  // Empty while there is no connection and also when a bank has no accounts; the list tells the
  // two apart by the connection itself.
  const accounts = connection?.bankAccounts ?? [];
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title="Manage connection"
        subtitle={connection?.institutionName ?? ""}
        navigationDismiss={goBack}
        RightComponent={
          <NavigationButton.More
            disabled={!connection}
            onPress={() => connection && openScreen("ManageConnectionBottomSheet", { connection, onDeleted: goBack })}
          />
        }
      />
      <InfiniteFlatList
        data={accounts}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <EditAccountItem account={item} companyId={props.companyId} />}
        ListHeaderComponent={
          accounts.length ? (
            <>
              <StyledText.BodySmall style={styles.text}>
                Enable the accounts you'd like to use to make payments in {customText.appNameVerbose}.
              </StyledText.BodySmall>
              <FieldSection title="Valid Payment Accounts" isSubsection />
            </>
          ) : undefined
        }
        ListEmptyComponent={connection ? ZeroState.BankAccount : instead}
      />
    </View>
  );
}

/** An account that can be used for payments or not. */
function EditAccountItem({ account, companyId }: { account: BankAccount; companyId: string }) {
  // While an account is primary its switch doesn't move, so the account that pays by default can't
  // be disabled here.
  const isPrimary = Boolean(account.paymentBankAccount?.isPrimary);
  // The saved field is the opposite of what the switch shows. An enabled account has isHidden
  // false and value true; a press sends isHidden true, and the switch goes off.
  const {
    isOn: isHidden,
    toggle,
    isSaving,
  } = useSettingSwitch("isHidden", account, companyId, {
    // This isHidden is the value in the backend's answer and hides the outer one, which is what
    // the switch shows.
    said: (isHidden) => `Successfully ${isHidden ? "disabled" : "enabled"} your account.`,
    failed: "Failed to update your account.",
  });
  return (
    <ToggleInputField
      label={account.nickname || "Checking account"}
      helpMessage={
        <View style={styles.note}>
          <StyledText.BodySmall>{formatBankAccount(account.bankAccountNumberLastFour)}</StyledText.BodySmall>
          {isPrimary && <Tag.Primary text="Primary" />}
        </View>
      }
      value={!isHidden}
      inactive={isPrimary || isSaving}
      onToggle={toggle}
      hideSeparator // the list draws one
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  text: { paddingHorizontal: 24, paddingTop: 16 },
  note: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 24, paddingBottom: 16 },
});
