/*
 * Puts the address search on a screen of its own, under a header. Search options pass straight
 * through, while both result callbacks are wrapped so that a result first leaves the screen and
 * then reaches the caller.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { AddressAutocomplete, type AddressAutocompleteProps } from "./AddressAutocomplete";

export type AddressAutocompleteParams = AddressAutocompleteProps & { title?: string };

/** Searches for an address. The screen has gone back before its caller is told. */
export function AddressAutocompleteScreen({
  title = "Street Address",
  onChange,
  onChangeForReimbursement,
  ...search
}: AddressAutocompleteParams) {
  const { goBack } = useCoreNavigation();
  return (
    <View style={[styles.screen, { backgroundColor: useTheme().colors.background }]}>
      <SubPageHeader title={title} navigationDismiss={goBack} />
      <AddressAutocomplete
        {...search}
        onChange={(address) => {
          // If the caller opened another screen from its callback, going back afterwards would act
          // on that one.
          goBack();
          onChange?.(address);
        }}
        onChangeForReimbursement={(stop) => {
          goBack();
          onChangeForReimbursement?.(stop);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
