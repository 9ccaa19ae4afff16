/*
 * Lists the people of a budget in searchable sections and lets one be chosen. People who don't
 * pass `hasPhysicalCard` stay visible but disabled, with the reason below their name. The search
 * text goes to `useBudgetPeople`, whose sections are sorted here before they are shown.
 */
import { orderBy } from "es-toolkit";
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { Avatar, ListItem, ListSelector, SearchBar, ZeroState } from "~/lumbrel/src";
import { useBudgetPeople } from "./useBudgetPeople";

type Person = ReturnType<typeof useBudgetPeople>["sections"][number]["data"][number];

type PhysicalCardOwnerOnlySelectScreenProps = {
  budgetId: string;
  selectedPerson?: Person;
  /** Closes the page too, if it is to close. */
  onComplete(person: Person): void;
  /**
   * True unless given; it only affects the header.
   */
  asModal?: boolean;
};

const hasPhysicalCard = ({ permittedActions }: Person) => !!permittedActions?.haveVirtualCard;

/**
 * Lower case keeps capitals from affecting the order. Somebody without a name sorts as empty text,
 * ahead of the others in their group.
 */
const nameOf = ({ displayName }: Person) => displayName?.toLowerCase() ?? "";

const renderPerson = (person: Person, isSelected: boolean) => (
  <ListItem.Normal
    avatar={<Avatar.UserAvatar user={person} />}
    title={person.displayName}
    subtitle={hasPhysicalCard(person) ? undefined : "Member without a physical card cannot be assigned."}
    disabled={!hasPhysicalCard(person)}
    isSelected={isSelected}
    zero
    testID="person"
  />
);

/** Lets somebody choose one of those people of a budget who have a physical card. */
export function PhysicalCardOwnerOnlySelectScreen(props: PhysicalCardOwnerOnlySelectScreenProps) {
  const { budgetId, onComplete, asModal = true } = props;
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  const { sections, list, instead } = useBudgetPeople(budgetId, searchText);
  const [selected, setSelected] = useState(props.selectedPerson ? [props.selectedPerson] : []);
  // Sorts within each section and leaves the sections in their order. Descending puts true before
  // false, so an eligible "b" comes before an ineligible "A", and names decide among equals.
  const ordered = useMemo(
    () => sections.map(({ key, data }) => ({ key, data: orderBy(data, [hasPhysicalCard, nameOf], ["desc", "asc"]) })),
    [sections],
  );
  const choose = ([person]: Person[]) => {
    // The copy has the same content but is a new array. React would skip the render for the same
    // one, and the list could go on showing the refused press.
    if (!person || !hasPhysicalCard(person)) return setSelected([...selected]); // the press is undone
    setSelected([person]);
    // Unlike `BudgetSelectPerson`, this page neither waits for a promise nor goes back by itself
    // after a choice.
    onComplete(person);
  };
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Card Owner" modal={asModal} navigationDismiss={goBack} />
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="search people" />
      <ListSelector<Person>
        {...list}
        testID="search people"
        sections={ordered}
        multiSelect={false}
        selectedItems={selected}
        onChange={choose}
        renderRow={renderPerson}
        ListEmptyComponent={instead ?? (searchText ? ZeroState.Search : null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
