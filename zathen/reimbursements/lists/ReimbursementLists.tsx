/*
 * Holds four lists of reimbursements that differ in where the rows are looked up: under the
 * company, the reader, another user or an allocation. Each gives a query and the `path` to its
 * connection to `useReimbursementsData`, and draws the result with `ReimbursementsList`. The
 * company's and the reader's own take the selection state from a provider around them; the other
 * two go through `ToRead`, which brings a state and turns selecting off.
 */
import { gql } from "~/app/core/graphql";
import { MultiSelectProvider, useMultiSelect } from "~/app/core/screenHooks";
import type { ReimbursementsFilter } from "~/generated/api";
import { REIMBURSEMENTS_LIST_FRAGMENT } from "../reimbursementCell";
import { ReimbursementsList } from "./ReimbursementsList";
import { type ReimbursementsData, useReimbursementsData } from "./useReimbursementsData";

/**
 * What is typed into the search arrives within `$filter`, beside the filters of the screen. A page
 * holds 50 rows unless `$first` says otherwise.
 */
export const REIMBURSEMENTS_LIST_COMPANY_QUERY = gql<"ReimbursementsListCompanyQuery">`
  query ReimbursementsListCompanyQuery($first: Int = 50, $filter: ReimbursementsFilter, $cursor: String) {
    currentUser {
      id
      company {
        id
        reimbursements(first: $first, filter: $filter, after: $cursor) {
          ...ReimbursementsListFragment
        }
      }
    }
  }
  ${REIMBURSEMENTS_LIST_FRAGMENT}
`;

export const REIMBURSEMENTS_LIST_USER_QUERY = gql<"ReimbursementsListUserQuery">`
  query ReimbursementsListUserQuery($first: Int = 50, $filter: ReimbursementsFilter, $cursor: String) {
    currentUser {
      id
      reimbursements(first: $first, filter: $filter, after: $cursor) {
        ...ReimbursementsListFragment
      }
    }
  }
  ${REIMBURSEMENTS_LIST_FRAGMENT}
`;

/**
 * `currentUser` is asked for beside the other user because `useReimbursementsData` takes the
 * reader's id from it. Without it the rows couldn't tell the reader's own denied reimbursement
 * from somebody else's.
 */
export const REIMBURSEMENTS_TAB_QUERY = gql<"ReimbursementsTabQuery">`
  query ReimbursementsTabQuery($first: Int = 50, $filter: ReimbursementsFilter, $cursor: String, $userId: ID!) {
    user: node(id: $userId) {
      id
      ... on User {
        reimbursements(first: $first, filter: $filter, after: $cursor) {
          ...ReimbursementsListFragment
        }
      }
    }
    currentUser {
      id
    }
  }
  ${REIMBURSEMENTS_LIST_FRAGMENT}
`;

/**
 * Takes `$search` as a variable of its own where the other queries take a filter.
 * `useReimbursementsData` sends the typed text both ways, so either shape can be searched.
 */
export const REIMBURSEMENTS_LIST_SELECTED_USER_QUERY = gql<"ReimbursementsListSelectedUserQuery">`
  query ReimbursementsListSelectedUserQuery($first: Int = 50, $search: String, $cursor: String, $allocationId: ID!) {
    allocation: node(id: $allocationId) {
      id
      ... on UserAllocation {
        reimbursements(first: $first, search: $search, after: $cursor) {
          ...ReimbursementsListFragment
        }
      }
    }
    currentUser {
      id
    }
  }
  ${REIMBURSEMENTS_LIST_FRAGMENT}
`;

/** One's own. */
export function ReimbursementsUserList() {
  const list = useReimbursementsData({ query: REIMBURSEMENTS_LIST_USER_QUERY, path: "currentUser.reimbursements" });
  return <ReimbursementsList list={list} />;
}

/** All of the company that somebody may see. */
export function ReimbursementsCompanyList({ filters }: { filters?: ReimbursementsFilter }) {
  const path = "currentUser.company.reimbursements";
  // Leave `search` out of `filters`: they are spread after the typed text and would override it.
  const list = useReimbursementsData({ query: REIMBURSEMENTS_LIST_COMPANY_QUERY, path, filter: filters });
  return <ReimbursementsList list={list} shouldZeroStateAddressUser={false} />;
}

/** What a colleague has asked for, on their profile. */
export function UserReimbursements({ userId }: { userId: string }) {
  // `user` is the alias that the query gives to `node`: the path follows the names in the answer.
  const path = "user.reimbursements";
  return <ToRead list={useReimbursementsData({ query: REIMBURSEMENTS_TAB_QUERY, path, variables: { userId } })} />;
}

/** What the person with this part of a budget has asked for from the budget. */
export function ReimbursementsSelectedUserList({ allocationId }: { allocationId: string }) {
  const list = useReimbursementsData({
    query: REIMBURSEMENTS_LIST_SELECTED_USER_QUERY,
    path: "allocation.reimbursements",
    variables: { allocationId },
  });
  return <ToRead list={list} />;
}

/** Nothing can be done to several of them at once. */
const ToRead = ({ list }: { list: ReimbursementsData }) => (
  <MultiSelectProvider value={useMultiSelect()}>
    <ReimbursementsList list={list} disableMultiSelect shouldZeroStateAddressUser={false} />
  </MultiSelectProvider>
);
