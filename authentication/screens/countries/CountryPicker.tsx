import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";

type CountryRow = { id: string; name: string; dialPrefix?: string };

type CountryPickerProps<Row extends CountryRow> = {
  title: string;
  countries: Row[];
  selectedId?: string;
  onSelect(country: Row): void;
  goBack(): void;
};

/** A searchable list of countries; choosing one leads back. */
export function CountryPicker<Row extends CountryRow>(props: CountryPickerProps<Row>) {
  const { title, countries, selectedId, onSelect, goBack } = props;
  const [search, setSearch] = useState("");
  const found = countries.filter(
    ({ name, dialPrefix }) => name.toLowerCase().includes(search.toLowerCase()) || dialPrefix?.includes(search),
  );
  return (
    <View style={styles.screen}>
      <SubPageHeader title={title} LeftComponent={<NavigationButton.Back onPress={goBack} />} />
      <SearchBar searchText={search} onChangeSearchText={setSearch} />
      <ListSelector
        items={found}
        selectedItems={countries.filter(({ id }) => id === selectedId)}
        multiSelect={false}
        renderRow={({ name, dialPrefix = "" }, isSelected) => (
          <ListItem.Normal title={`${name} ${dialPrefix}`} isSelected={isSelected} zero />
        )}
        onChange={([country]) => {
          if (country) onSelect(country);
          goBack();
        }}
        ListEmptyComponent={ZeroState.Search}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
