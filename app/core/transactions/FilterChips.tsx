import { ScrollView, StyleSheet } from "react-native";
import { Chip } from "~/lumbrel/src/vessra/misc/Chip";

type FilterChip<Filters> = {
  /** Not needed where the value speaks for itself. */
  title?: string;
  value: string;
  id?: string;
  /** The filters without this one. */
  rest: Filters;
};

type FilterChipsProps<Filters> = { chips: readonly FilterChip<Filters>[]; setFilters(filters: Filters): void };

/** What a list is filtered by. Each filter can be taken away by itself. */
export const FilterChips = <Filters,>({ chips, setFilters }: FilterChipsProps<Filters>) =>
  chips.length > 0 && (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
      keyboardShouldPersistTaps="handled"
    >
      {chips.map(({ title, value, id, rest }) => (
        <Chip
          key={`${title} ${id}`}
          value={title ? `${title}: ${value}` : value}
          canDelete
          onDeletePress={() => setFilters(rest)}
        />
      ))}
    </ScrollView>
  );

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
});
