/*
 * Shows the account types as a list, hands the pressed one to the caller and closes. The choice
 * isn't kept here: the caller owns it and passes it in again to have it marked.
 */
import { View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { ListItem } from "~/lumbrel/src";

/**
 * Even a single entry has to be pressed, as nothing is selected beforehand.
 */
const accountTypes = ["Business Checking"];

type AccountTypeSelectorProps = { selectedAccountType?: string; onSelectedAccountType(accountType: string): void };

/** Lets somebody say that theirs is the company's account. */
export function AccountTypeSelector({ selectedAccountType, onSelectedAccountType }: AccountTypeSelectorProps) {
  const { goBack } = useCoreNavigation();
  return (
    <View>
      <SubPageHeader title="Account type" navigationDismiss={goBack} />
      {accountTypes.map((name) => (
        <ListItem.Normal
          key={name}
          title={name}
          isSelected={name === selectedAccountType}
          onPress={() => {
            onSelectedAccountType(name);
            goBack();
          }}
        />
      ))}
    </View>
  );
}
