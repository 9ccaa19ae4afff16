/*
 * Lists the regions of a country, narrowed by a search text, and closes once one is pressed. The
 * filter runs again on each render, so the list follows the typing directly. The choice itself
 * isn't kept here, because the press that makes it also leaves the screen.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { InfiniteFlatList } from "~/lumbrel/src/vessra/lists/InfiniteFlatList";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { cardCountryTypeToString, type Region, regionsOf } from "./regions";

export type StateRegionSelectorParams = {
  country?: string;
  /** The abbreviation of the one that is chosen, as `onChange` gets it too. */
  initialRegion?: string;
  onChange(region: string): void;
  modal?: boolean;
};

/**
 * An empty search matches every region, as any text includes the empty one. For Oregon with the
 * abbreviation OR, "oreg" matches by name and "OR" by either. Case is ignored in the name only.
 */
const matches =
  (search: string) =>
  ({ name, abbreviation }: Region) =>
    name.toLowerCase().includes(search.toLowerCase()) || abbreviation.includes(search);

/** Lets somebody choose a state or region of a country. */
export function StateRegionSelector({ country = "USA", initialRegion, onChange, modal }: StateRegionSelectorParams) {
  const { goBack } = useCoreNavigation();
  const [search, setSearch] = useState("");

  const renderRegion = ({ item: { name, abbreviation } }: { item: Region }) => {
    // Compared by abbreviation, so a caller that passes a full name as `initialRegion` gets no row
    // marked.
    const isSelected = abbreviation === initialRegion;
    const Title = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
    return (
      <ListItem.Normal
        title={<Title testID="state">{`${name} - ${abbreviation}`}</Title>}
        isSelected={isSelected}
        onPress={() => {
          // The caller gets the abbreviation, not the name, and gets it before the screen goes
          // back.
          onChange(abbreviation);
          goBack();
        }}
      />
    );
  };

  return (
    <View style={styles.screen}>
      <SubPageHeader
        title="Select state/region"
        subtitle={cardCountryTypeToString(country)}
        modal={modal}
        navigationDismiss={goBack}
      />
      <SearchBar searchText={search} onChangeSearchText={setSearch} />
      <InfiniteFlatList
        testID="state list"
        data={regionsOf(country).filter(matches(search))}
        keyExtractor={({ abbreviation }) => abbreviation}
        renderItem={renderRegion}
        ListEmptyComponent={ZeroState.Search}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
