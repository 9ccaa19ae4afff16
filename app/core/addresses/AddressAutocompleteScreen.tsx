import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { AddressAutocomplete, type AddressAutocompleteProps } from "./AddressAutocomplete";

export type AddressAutocompleteParams = AddressAutocompleteProps & {
  title?: string;
  /** For a feature whose screens go back in a way of their own. */
  navBack?(): void;
};

/** Searches for an address. The screen has gone back before its caller is told. */
export function AddressAutocompleteScreen({
  title = "Street Address",
  navBack,
  onChange,
  onChangeForReimbursement,
  ...search
}: AddressAutocompleteParams) {
  const { goBack } = useCoreNavigation();
  const close = navBack ?? goBack;
  return (
    <View style={[styles.screen, { backgroundColor: useTheme().colors.background }]}>
      <SubPageHeader title={title} navigationDismiss={close} />
      <AddressAutocomplete
        {...search}
        onChange={(address) => {
          close();
          onChange?.(address);
        }}
        onChangeForReimbursement={(stop) => {
          close();
          onChangeForReimbursement?.(stop);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
