import { useCoreNavigation } from "~/app/core/navigation";
import { PeopleSelector, type PersonModel } from "~/app/core/people";
import { usePeopleSearch } from "./usePeopleSearch";

type SelectPersonScreenProps = {
  title?: string;
  selectedPerson?: PersonModel | null;
  /** Their ids. */
  excludedPeople?: readonly string[];
  /** Gets nobody when the chosen person was pressed again. */
  onSaveSelection(person?: PersonModel): void;
};

/** Lets somebody choose one person, or take their choice back. */
export function SelectPersonScreen(props: SelectPersonScreenProps) {
  const { title = "Select person", selectedPerson, excludedPeople, onSaveSelection } = props;
  const { goBack } = useCoreNavigation();
  return (
    <PeopleSelector<PersonModel>
      {...usePeopleSearch(excludedPeople)}
      title={title}
      selectedPeople={selectedPerson ? [selectedPerson] : undefined}
      onPeopleSelect={([person]) => {
        goBack();
        onSaveSelection(person?.id === selectedPerson?.id ? undefined : person);
      }}
    />
  );
}
