/*
 * Describes to the shared EntriesFilterSelector how the company's people are loaded, read and
 * labelled. usersIn turns a page of the query into options, and the caller's setter receives the
 * chosen ones. The query needs no variables of this screen's own.
 */
import type { InsightsUsersSelectorQuery } from "~/generated/api";
import { gql, PAGE_INFO_FRAGMENT } from "../graphql";
import { EntriesFilterSelector, type FoundEntries } from "./EntriesFilterSelector";
import type { InsightsUserOption } from "./filterOptions";

/**
 * A page has 20 people unless $first says otherwise.
 */
export const INSIGHTS_USERS_SELECTOR_QUERY = gql<"InsightsUsersSelectorQuery">`
  query InsightsUsersSelectorQuery($cursor: String, $first: Int = 20, $searchText: String) {
    currentUser {
      id
      company {
        id
        users(after: $cursor, first: $first, search: $searchText) {
          edges {
            node {
              id
              displayName
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

/**
 * Somebody without a display name stays in the list with an empty label, as the id still
 * identifies them. Only edges without a node are left out.
 */
const usersIn = (data: InsightsUsersSelectorQuery | undefined): FoundEntries<InsightsUserOption> => {
  const { edges = [], pageInfo } = data?.currentUser?.company?.users ?? {};
  return {
    items: edges.flatMap(({ node }) => (node ? { id: node.id, displayName: node.displayName ?? "" } : [])),
    pageInfo,
  };
};

/**
 * Gives the label of a row, and is never null thanks to the fallback in usersIn.
 */
const textOf = ({ displayName }: InsightsUserOption) => displayName;

type InsightsUsersSelectorParams = {
  currentUsers: readonly InsightsUserOption[];
  setCurrentUsers(users: InsightsUserOption[]): void;
};

/** Filters by people. */
export const InsightsUsersSelector = ({ currentUsers, setCurrentUsers }: InsightsUsersSelectorParams) => (
  <EntriesFilterSelector
    title="Users"
    noun="users"
    query={INSIGHTS_USERS_SELECTOR_QUERY}
    path="currentUser.company.users"
    entriesIn={usersIn}
    textOf={textOf}
    current={currentUsers}
    onDone={setCurrentUsers}
    rowTestID="user"
  />
);
