import { gql, useQuery } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { PeopleBottomSheet } from "./PeopleBottomSheet";

export const EXEMPT_USERS_LIST_QUERY = gql<"ExemptUsersListQuery">`
  query ExemptUsersListQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      __typename
      id
      ... on Budget {
        policy {
          id
          exemptUsers(budgetId: $budgetId) {
            id
            ...PersonFragment
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
`;

/** Whose cards don't freeze, whatever their purchases lack. */
export function ExemptUsersListBottomSheet({ budgetId }: { budgetId: string }) {
  const { data, loading, ErrorComponent } = useQuery(EXEMPT_USERS_LIST_QUERY, { variables: { budgetId } });
  const people = (data?.budget?.__typename === "Budget" && data.budget.policy?.exemptUsers) || [];
  return <PeopleBottomSheet title="Exempt users" {...{ people, loading, ErrorComponent }} />;
}
