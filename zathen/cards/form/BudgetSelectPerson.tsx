import { partition } from "es-toolkit";
import { useMemo, useState } from "react";
import { PeopleSelector } from "~/app/core/components";
import { PERSON_FRAGMENT, type PersonModel } from "~/app/core/fragments";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";

export const BUDGET_SELECT_PERSON_QUERY = gql<"BudgetSelectPersonQuery">`
  query BudgetSelectPersonQuery($budgetId: ID!, $cursor: String, $searchText: String) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        budgetPeoplePicker {
          id
          users(first: 25, searchFirstAndLastName: $searchText, after: $cursor, excludeImplied: true) {
            edges {
              inBudget
              node {
                id
                ...PersonFragment
              }
            }
            pageInfo {
              ...PageInfoFragment
            }
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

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
  const { data, loading, ErrorComponent, ...result } = useQuery(BUDGET_SELECT_PERSON_QUERY, {
    variables: { budgetId, searchText },
    context: { useDebounce: true },
  });
  const { edges, pageInfo } =
    (data?.budget && "budgetPeoplePicker" in data.budget && data.budget.budgetPeoplePicker?.users) || {};
  const sections = useMemo(() => {
    const [inside, outside] = partition(edges ?? [], ({ inBudget }) => !!inBudget);
    const peopleIn = (found: typeof inside) => found.flatMap(({ node }) => node ?? []);
    return [
      { key: "In budget", data: peopleIn(inside) },
      { key: "Not in budget", data: peopleIn(outside) },
    ].filter(({ data }) => data.length > 0);
  }, [edges]);
  const [selected, setSelected] = useState(props.selectedPerson);
  const choose = ([person]: PersonModel[]) => {
    if (!person) return;
    setSelected(person);
    props.onComplete(person).then(goBack, () => setSelected(props.selectedPerson));
  };
  return (
    <PeopleSelector<PersonModel>
      {...usePagedList("budget.budgetPeoplePicker.users", pageInfo, result)}
      title={title}
      sectionList={sections}
      selectedPeople={selected ? [selected as PersonModel] : []}
      onPeopleSelect={choose}
      searchText={searchText}
      onChangeSearchText={setSearchText}
      loading={loading && !data}
      {...(ErrorComponent && { ListEmptyComponent: ErrorComponent })}
    />
  );
}
