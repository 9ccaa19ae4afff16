/*
 * Shows the company's list narrowed by the filters it is given, under a header that gives way to
 * the selection header while rows are being selected. Header and list share one selection state:
 * the header gets it as a prop, the list finds it through the provider.
 */
import { StyleSheet, View } from "react-native";
import { MainPageProfileHeader } from "~/app/core/headers";
import { MultiSelectProvider, useMultiSelect } from "~/app/core/screenHooks";
import type { ReimbursementsFilter } from "~/generated/api";
import { ReimbursementsCompanyList } from "./ReimbursementLists";
import { SelectionHeader } from "./SelectionHeader";

/** Those of the company's reimbursements that another page counts. */
export function FilteredReimbursementsScreen({ filters }: { filters: ReimbursementsFilter }) {
  const selection = useMultiSelect();
  return (
    <View style={styles.fill}>
      {selection.multiSelect ? (
        <SelectionHeader selection={selection} />
      ) : (
        <MainPageProfileHeader title="Reimbursements" />
      )}
      <MultiSelectProvider value={selection}>
        <ReimbursementsCompanyList filters={filters} />
      </MultiSelectProvider>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
