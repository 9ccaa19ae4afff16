/*
 * Lists the administrators of the signed-in user's company in a bottom sheet. The query brings
 * them page by page, the paging is handed to the sheet, and the sheet draws the rows.
 */
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { PeopleBottomSheet } from "./PeopleBottomSheet";

export const ADMIN_LIST_QUERY = gql<"AdminListQuery">`
  query AdminListQuery($first: Int = 25, $cursor: String) {
    currentUser {
      id
      company {
        id
        users(role: "administrator", first: $first, after: $cursor) {
          edges {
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
  ${PERSON_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** Who runs the company's account, and can help whoever has no budget or card. */
export function AdminsListBottomSheet() {
  const { data, instead, ...result } = useQuery(ADMIN_LIST_QUERY);
  // Until the company is there both are undefined. The people then stay undefined too, which makes
  // the sheet show the replacement instead of an empty list.
  const { edges, pageInfo } = data?.currentUser?.company?.users ?? {};
  const paging = usePagedList("currentUser.company.users", pageInfo, result);
  const people = edges?.map(({ node }) => node).filter(isDefined);
  return <PeopleBottomSheet title="Admins" {...{ people, instead, paging }} />;
}
