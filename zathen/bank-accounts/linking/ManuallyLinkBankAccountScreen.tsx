/*
 * Collects an account's numbers, names and type in a form and creates the account once all of them
 * are there. useAccountNumbers holds and judges the three number fields, the names live in local
 * state, and the type comes back from a selector screen through a callback. After success the flow
 * closes, and either onGiactNeedsVerified takes over or a toast tells whether the account is new.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { formatBankAccount } from "~/app/core/formatting";
import { gql, useMutation } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { BankAccountState } from "~/app/core/schemaEnums";
import { useCover } from "~/app/core/screenHooks";
import {
  Divider,
  FieldSection,
  FooterButton,
  FooterButtonType,
  LoadingIndicator,
  NavigationButton,
  PickerInputField,
  StyledText,
  TextInputField,
  useTheme,
} from "~/lumbrel/src";
import { hints, type Numbers } from "./accountNumbers";
import { useAccountNumbers } from "./useAccountNumbers";

/**
 * All three fields are needed afterwards: state decides what comes next, id tells a new account
 * from a known one, and the last four digits name it in the toast.
 */
export const CREATE_GIACT_BANK_ACCOUNT_MUTATION = gql<"CreateGiactBankAccount">`
  mutation CreateGiactBankAccount($input: CreateGiactBankAccountInput!) {
    createGiactBankAccount(input: $input) {
      bankAccount {
        id
        bankAccountNumberLastFour
        state
      }
    }
  }
`;

/**
 * The order here is the order on the screen. field is the key under which the value, the message,
 * the verdict and the change handler of a row are found.
 */
const numberFields: { field: keyof Numbers; label: string; placeholder: string }[] = [
  { field: "routing", label: "Routing number", placeholder: "Enter routing number" },
  { field: "account", label: "Account number", placeholder: "Enter account number" },
  { field: "repeated", label: "Re-enter account number", placeholder: "Enter account number" },
];

const nameField = { required: true, maxLength: 30, multiline: false } as const;

/**
 * linkedIds must be gathered before the account is created. A list that already held the new id
 * would make a fresh account read as "linked already".
 */
type ManualLinkProps = {
  companyUuid: string;
  /** The accounts that the company has already: their numbers bring them once more. */
  linkedIds: readonly string[];
  /** Nobody knows yet whose account it is. */
  onGiactNeedsVerified(bankAccountId: string): void;
};

/** Adds one of the company's accounts by its numbers. */
export function ManuallyLinkBankAccountScreen({ companyUuid, linkedIds, onGiactNeedsVerified }: ManualLinkProps) {
  const { colors } = useTheme();
  // Goes on the number fields alone; the names are shown without it.
  const cover = useCover();
  const { APM } = useFeatureAPM();
  const { closeFlow } = useCoreNavigation();
  const showToast = useShowToast();
  const { numbers, messages, isRight, change } = useAccountNumbers();
  const [bankName, setBankName] = useState("");
  const [accountHolderName, setAccountHolderName] = useState("");
  // Undefined until the selector calls back, which keeps Continue disabled. It serves as a
  // condition for submitting and isn't part of the mutation's input.
  const [accountType, setAccountType] = useState<string>();
  const [create, { loading }] = useMutation(CREATE_GIACT_BANK_ACCOUNT_MUTATION);

  const areNumbersRight = isRight.routing && isRight.account && isRight.repeated;
  // trim() makes a name of nothing but spaces count as missing. The names themselves are sent as
  // they were typed.
  const isComplete = areNumbersRight && accountType && bankName.trim() && accountHolderName.trim();

  // The numbers go out as the hook holds them: "0110 0001 5" in the field is sent as "011000015".
  // The repeated number only has to be right and isn't sent. The footer button is disabled during
  // loading, so a second press doesn't create the account twice.
  const submit = () =>
    create(
      {
        companyUuid,
        bankRoutingNumber: numbers.routing,
        bankAccountNumber: numbers.account,
        bankName,
        accountHolderName,
      },
      {
        onSuccess({ data }) {
          const { id = "", state, bankAccountNumberLastFour } = data?.createGiactBankAccount?.bankAccount ?? {};
          // Closed before the next step in both cases, so onGiactNeedsVerified starts with this
          // form already gone.
          closeFlow();
          if (state === BankAccountState.NEEDS_DOCUMENTS) onGiactNeedsVerified(id);
          else {
            const account = `Checking ${formatBankAccount(bankAccountNumberLastFour)}`;
            // The backend answers a known number with the id it had before. The first time, an
            // account ending in 4567 gives "Checking ••••4567 added!"; entered again, its id is in
            // linkedIds and the toast says that it is linked already.
            showToast({ text: linkedIds.includes(id) ? `${account} is linked already.` : `${account} added!` });
          }
          void APM.log.info("Giact Bank Account: Successful link of giact bank account", {
            companyUuid,
            bankAccountId: id,
          });
        },
        // The flow isn't closed here, so what was typed is still there for another try.
        onFailure(error) {
          showToast({ text: "Failed to link bank account.", type: ToastType.ERROR });
          void APM.log.warn("Giact Bank Account: Failed to link of giact bank account", { companyUuid, error });
        },
      },
    );

  return (
    <FormScreen
      header={
        <>
          <SubPageHeader title="Link a bank" LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />} />
          <Divider />
        </>
      }
      backgroundColor={colors.alternateBackground}
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label={loading ? <LoadingIndicator size="small" /> : "Continue"}
          accessibilityLabel="Continue"
          disabled={!isComplete || loading}
          onPress={submit}
        />
      }
    >
      <FieldSection title="Enter bank details">
        <StyledText.BodyMedium style={styles.text}>Only business accounts are valid.</StyledText.BodyMedium>
        {numberFields.map(({ field, label, placeholder }) => {
          // A message that differs from the field's hint is a complaint and gets the error colour.
          // The check mark asks for more, a right number and no complaint, so a field can show
          // neither of the two.
          const isFine = messages[field] === hints[field];
          return (
            <TextInputField.Standard
              key={field}
              required
              label={label}
              placeholder={placeholder}
              keyboardType="number-pad"
              autoCorrect={false}
              autoComplete="off"
              value={numbers[field]}
              style={cover}
              onChangeText={change(field)}
              helpMessage={messages[field]}
              helpMessageColor={isFine ? undefined : colors.textError}
              checkMarkEnabled={isRight[field] && isFine}
            />
          );
        })}
        <TextInputField.Standard
          {...nameField}
          inline
          label="Bank name"
          placeholder="Enter bank name"
          returnKeyType="next"
          value={bankName}
          onChangeText={setBankName}
        />
        <TextInputField.Standard
          {...nameField}
          label="Bank account holder's name"
          placeholder="Enter bank account holder's name"
          returnKeyType="done"
          value={accountHolderName}
          onChangeText={setAccountHolderName}
        />
        <PickerInputField
          label="Account type"
          placeholder="Select"
          value={accountType}
          hideSeparator
          onPress={() =>
            openScreen("AccountTypeSelector", {
              selectedAccountType: accountType,
              onSelectedAccountType: setAccountType,
            })
          }
        />
      </FieldSection>
      <StyledText.CaptionLarge style={styles.text}>
        By submitting your bank details you confirm that you have signing authority or permission to authorize
        transactions on the account.
      </StyledText.CaptionLarge>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 24, paddingVertical: 16 } });
