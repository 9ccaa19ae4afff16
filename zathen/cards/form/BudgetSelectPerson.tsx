import { useState } from "react";
import { useCoreNavigation } from "~/app/core/navigation";
import { PeopleSelector, type PersonModel } from "~/app/core/people";
import { useBudgetPeople } from "./useBudgetPeople";

type BudgetSelectPersonProps = {
  budgetId: string;
  title?: string;
  selectedPerson?: Pick<PersonModel, "id" | "displayName">;
  /** The page closes when the promise resolves, and stays when it is rejected. */
  onComplete(person: PersonModel): Promise<unknown>;
};

/** Lets somebody choose one person: of a budget, or of those beside it. */
export function BudgetSelectPerson({ budgetId, title = "Select person", ...props }: BudgetSelectPersonProps) {
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  const { sections, list, instead } = useBudgetPeople(budgetId, searchText);
  const [selected, setSelected] = useState(props.selectedPerson);
  const choose = ([person]: PersonModel[]) => {
    if (!person) return;
    setSelected(person);
    props.onComplete(person).then(goBack, () => setSelected(props.selectedPerson));
  };
  return (
    <PeopleSelector<PersonModel>
      {...list}
      title={title}
      sectionList={sections}
      selectedPeople={selected ? [selected as PersonModel] : []}
      onPeopleSelect={choose}
      searchText={searchText}
      onChangeSearchText={setSearchText}
      {...(instead && { ListEmptyComponent: instead })}
    />
  );
}
