/*
 * Edits the nickname in local state and sends it only on Save. Which of two mutations carries it
 * depends on whether the account has a connection. Success and failure both leave the screen and
 * report by toast.
 */
import { useState } from "react";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { formatBankAccount } from "~/app/core/formatting";
import { useMutation } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { FieldSection, NavigationButton, TextInputField } from "~/lumbrel/src";
import { type BankAccount, isWithoutConnection } from "../bankAccount";
import { EDIT_BANK_ACCOUNT, UPDATE_COMPANY_BANK_CONNECTION } from "./accountMutations";

/**
 * Used both as the field's limit and in the counter below it, so the two can't disagree.
 */
const longest = 50;

/** Gives an account a name of the company's own. */
export function AccountEditNicknameScreen({ account, companyId }: { account: BankAccount; companyId: string }) {
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const [renameOwn, { loading: isRenamingOwn }] = useMutation(EDIT_BANK_ACCOUNT);
  const [renameShared, { loading: isRenamingShared }] = useMutation(UPDATE_COMPANY_BANK_CONNECTION);
  const [typed, setTyped] = useState(account.nickname ?? "");

  // Only spaces count as blank and block saving, but an entirely empty field doesn't: "" is how a
  // nickname is taken away, whereas "   " would be trimmed to the same thing without the user
  // seeing it.
  const isBlank = typed !== "" && typed.trim() === "";
  const isSaving = isRenamingOwn || isRenamingShared;
  // Both mutations are called with the same input, so save needn't know which one it got. Both
  // loading flags feed isSaving for the same reason.
  const rename = isWithoutConnection(account) ? renameOwn : renameShared;
  // Spaces around the name are cut off here and not while typing, so " Rent " is sent as "Rent"
  // but still counts 6 characters on screen.
  const save = () =>
    rename(
      { companyId, bankAccountId: account.id, nickname: typed.trim() },
      {
        onSuccess() {
          goBack();
          showToast({ text: "Nickname updated successfully!" });
        },
        // The screen is left here too, so the user has to open it again for another try.
        onFailure() {
          goBack();
          showToast({ text: "There was an error setting the nickname.", type: ToastType.ERROR });
        },
      },
    );

  return (
    <FormScreen
      header={
        <SubPageHeader
          modal
          title="Edit nickname"
          LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
          RightComponent={
            <NavigationButton.Save disabled={isSaving || isBlank || typed === account.nickname} onPress={save} />
          }
        />
      }
    >
      <FieldSection title={formatBankAccount(account.bankAccountNumberLastFour)}>
        <TextInputField.Hero
          accessibilityLabel="Nickname"
          placeholder="Nickname"
          autoFocus
          maxLength={longest}
          multiline={false}
          helpMessage={`${typed.length}/${longest} characters`}
          hideSeparator
          value={typed}
          onChangeText={setTyped}
        />
      </FieldSection>
    </FormScreen>
  );
}
