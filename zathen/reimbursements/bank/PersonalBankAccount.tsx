/*
 * Shows one of three things from a single query: the linked account, an offer to link one, or
 * nothing. A linked account leads to a sheet with two actions, which change or remove it; the
 * offer leads straight into the linking flow. Both ways into the flow start at BankAccountTypeForm
 * and differ in modalType, which travels through its steps.
 */
import { StyleSheet, View } from "react-native";
import { getBankAccountInfoAsterisks, getRoutingNumber, ModalType } from "~/app/core/formatting";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { Divider, FieldSection, SelectionField, SentenceButton, StyledText, Text } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

export const PERSONAL_BANK_ACCOUNT_QUERY = gql<"PersonalBankAccountQuery">`
  query PersonalBankAccountQuery {
    currentUser {
      id
      activeReimbursementBankAccount {
        id
        isActive
        lastFour
        routingNumber
      }
      company {
        id
        reimbursementsInfo {
          id
          active
          achIsActive
          achIsFrozen
        }
      }
    }
  }
`;

/** On one's own profile: the account to which reimbursements are paid, or the offer to link one. */
export function PersonalBankAccount() {
  const { data } = useQuery(PERSONAL_BANK_ACCOUNT_QUERY, {
    // Without them there seems to be no account yet.
    needs: ["activeReimbursementBankAccount", "isActive", "lastFour"],
  });
  // While there is no answer, or no user in it, the empty objects here and below leave each field
  // undefined, so the component falls through to null.
  const { activeReimbursementBankAccount: account, company } = data?.currentUser ?? {};
  const { active, achIsActive, achIsFrozen } = company?.reimbursementsInfo ?? {};
  // An account that is no longer active counts as none, even though its digits are still in the
  // answer.
  const lastFour = account?.isActive ? account.lastFour : undefined;
  // This comes before the company is looked at: a linked account stays visible, and can be changed
  // or removed, even if the company's bank payments are frozen.
  if (lastFour) return <LinkedAccount lastFour={lastFour} routingNumber={account?.routingNumber} />;
  // The offer needs all three company conditions, so nobody is invited to link an account while
  // achIsActive is false or achIsFrozen is true.
  return data && active && achIsActive && !achIsFrozen ? <LinkingOffer /> : null;
}

type LinkedAccountProps = { lastFour: string; routingNumber?: string | null };

/**
 * The last four digits are handed to the flow with BANK_CHANGE, because BankNotInUSADialog offers
 * to delete the account only if it gets both.
 */
function LinkedAccount({ lastFour, routingNumber }: LinkedAccountProps) {
  const actions = [
    {
      label: "Change bank account",
      onPress: () =>
        openScreen("LinkBankFlow", {
          screen: "BankAccountTypeForm",
          params: { modalType: ModalType.BANK_CHANGE, userActiveBankAccountLastFour: lastFour },
        }),
    },
    { label: "Remove", isDestructive: true, onPress: () => openScreen("RemoveBankAccountDialog") },
  ];
  return (
    <>
      <FieldSection
        title="Bank account"
        RightComponent={
          <SentenceButton.Action isSmall onPress={() => openScreen("ButtonBottomSheet", { actions })}>
            Edit
          </SentenceButton.Action>
        }
      >
        <SelectionField locked label="Routing number" value={getRoutingNumber(routingNumber)} hideSeparator />
        <Divider />
        <SelectionField locked label="Account number" value={getBankAccountInfoAsterisks(lastFour)} hideSeparator />
      </FieldSection>
      <Text.Caption style={styles.caption}>Reimbursements will be deposited into this account.</Text.Caption>
    </>
  );
}

/**
 * BANK_ADD goes without last four digits, as there is no account that could be replaced or
 * removed.
 */
const link = () =>
  openScreen("LinkBankFlow", { screen: "BankAccountTypeForm", params: { modalType: ModalType.BANK_ADD } });

const LinkingOffer = () => (
  <FieldSection title="Bank account">
    <View style={styles.offer}>
      <Picture name="plug_link" width={88} height={72} />
      <StyledText.BodyMedium style={styles.words}>
        Link your personal bank account to receive reimbursements once approved.
      </StyledText.BodyMedium>
    </View>
    <Divider />
    <SentenceButton.Action onPress={link} testID="link bank account">
      Link bank account
    </SentenceButton.Action>
  </FieldSection>
);

const styles = StyleSheet.create({
  caption: { paddingHorizontal: 24, paddingTop: 8 },
  offer: { flexDirection: "row", alignItems: "center", gap: 16, padding: 24 },
  words: { flex: 1 },
});
