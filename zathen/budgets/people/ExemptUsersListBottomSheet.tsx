/*
 * Lists the people whom a budget's policy exempts, in a bottom sheet.
 */
import { gql, useRecord } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { PeopleBottomSheet } from "./PeopleBottomSheet";

export const EXEMPT_USERS_LIST_QUERY = gql<"ExemptUsersListQuery">`
  query ExemptUsersListQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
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
  const { record: budget, instead } = useRecord(EXEMPT_USERS_LIST_QUERY, "Budget", { variables: { budgetId } });
  // The query asks for the exempt users as one plain list without pages, so no paging is passed.
  // Without a policy the people are undefined.
  return <PeopleBottomSheet title="Exempt users" people={budget?.policy?.exemptUsers} instead={instead} />;
}
