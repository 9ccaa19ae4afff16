import { isEqual } from "es-toolkit";
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import type { PersonModel } from "./person";

export enum PeopleSelectionMode {
  MULTI_SELECTION,
  SINGLE_SELECTION,
}

type Person = Pick<PersonModel, "id" | "displayName"> & Partial<PersonModel>;

type PeopleSelectorProps<Row extends Person> = Omit<
  ComponentProps<typeof ListSelector<Row>>,
  "items" | "sections" | "selectedItems" | "onChange" | "renderRow"
> & {
  people?: readonly Row[];
  /** Taken in place of `people`. */
  sectionList?: readonly Section<Row>[];
  /** The caller holds the choice, and passes back what `onPeopleSelect` is given. */
  selectedPeople?: readonly Row[];
  onPeopleSelect(people: Row[]): void;
  selectionMode?: PeopleSelectionMode;
  /** Saves a choice of several people. */
  onContinuePress?(people: readonly Row[]): void;
  /** Whether there is something to save. Only a caller knows whose choice arrives page by page. */
  hasChanges?: boolean;
  /** It is being saved. */
  isBusy?: boolean;
  title?: string;
  searchText?: string;
  onChangeSearchText?(text: string): void;
  /** The people are still to come, or who of them is chosen: "Save" waits for a choice that differs from that one. */
  loading?: boolean;
  modal?: boolean;
};

const nobody: readonly never[] = [];
const idsOf = (people: readonly Person[]) => new Set(people.map(({ id }) => id));

/** Made once, so that a press draws the pressed row alone. */
function renderPerson(person: Person, isSelected: boolean) {
  const Name = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
  return (
    <ListItem.Normal
      avatar={<Avatar.UserAvatar user={person} />}
      title={
        <Name numberOfLines={1} testID="person">
          {person.displayName}
        </Name>
      }
      isSelected={isSelected}
    />
  );
}

/** The page on which people are picked: one, or several and "Save". */
export function PeopleSelector<Row extends Person>({
  people,
  sectionList,
  selectedPeople = nobody,
  onPeopleSelect,
  selectionMode = PeopleSelectionMode.SINGLE_SELECTION,
  multiSelect = selectionMode === PeopleSelectionMode.MULTI_SELECTION,
  onContinuePress,
  hasChanges,
  isBusy,
  title = "Select people",
  searchText,
  onChangeSearchText,
  loading = false,
  modal: _,
  ...list
}: PeopleSelectorProps<Row>) {
  const { goBack } = useCoreNavigation();
  const [savedIds, setSavedIds] = useState<Set<string>>();
  if (!savedIds && !loading) setSavedIds(idsOf(selectedPeople));
  const isChanged = hasChanges ?? (savedIds && !isEqual(idsOf(selectedPeople), savedIds));

  const saveButton = isBusy ? (
    <LoadingIndicator size="small" style={styles.busy} />
  ) : (
    <NavigationButton.Save disabled={!isChanged} onPress={() => onContinuePress?.(selectedPeople)} />
  );
  return (
    <View style={styles.screen}>
      <SubPageHeader
        title={title}
        navigationDismiss={goBack}
        RightComponent={multiSelect && onContinuePress && saveButton}
      />
      <SearchBar searchText={searchText} onChangeSearchText={onChangeSearchText} testID="select people" />
      {loading ? (
        <LoadingIndicator size="large" />
      ) : (
        <ListSelector<Row>
          testID="select people"
          items={people}
          sections={sectionList}
          selectedItems={selectedPeople}
          multiSelect={multiSelect}
          onChange={onPeopleSelect}
          renderRow={renderPerson}
          ListEmptyComponent={searchText === "" ? null : ZeroState.Search}
          {...list}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, busy: { flexGrow: 0, paddingHorizontal: 16 } });
