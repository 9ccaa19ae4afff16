import { ScrollView, StyleSheet } from "react-native";
import type { TransactionFilters } from "~/generated/api";
import { Chip } from "~/lumbrel/src/vessra/misc/Chip";
import type { chipsOf } from "./listFilters";

type FilterChipsProps = { chips: ReturnType<typeof chipsOf>; setFilters(filters: TransactionFilters): void };

/** What a list is filtered by. Each filter can be taken away by itself. */
export const FilterChips = ({ chips, setFilters }: FilterChipsProps) =>
  chips.length > 0 && (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
      keyboardShouldPersistTaps="handled"
    >
      {chips.map(({ title, value, id, rest }) => (
        <Chip key={title + id} value={`${title}: ${value}`} canDelete onDeletePress={() => setFilters(rest)} />
      ))}
    </ScrollView>
  );

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
});
