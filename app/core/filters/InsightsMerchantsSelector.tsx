/*
 * Describes to the shared EntriesFilterSelector how merchants are loaded, read and labelled. The
 * backend gives bare names, which merchantsIn turns into options with an id. The caller owns the
 * chosen merchants and can narrow the list to those of certain people.
 */
import type { InsightsMerchantsSelectorQuery } from "~/generated/api";
import { gql, PAGE_INFO_FRAGMENT } from "../graphql";
import { EntriesFilterSelector, type FoundEntries } from "./EntriesFilterSelector";
import type { InsightsMerchantOption } from "./filterOptions";

/**
 * The search text goes to startsWith, so "cop" finds Copper Gull Coffee and "coffee" doesn't. The
 * node itself is the name here, hence the alias and no fields below it.
 */
export const INSIGHTS_MERCHANTS_SELECTOR_QUERY = gql<"InsightsMerchantsSelectorQuery">`
  query InsightsMerchantsSelectorQuery($cursor: String, $first: Int = 20, $searchText: String, $userId: [ID]) {
    currentUser {
      id
      company {
        id
        merchantNames(
          after: $cursor
          first: $first
          merchantTypes: [TRANSACTION]
          startsWith: $searchText
          userId: $userId
        ) {
          edges {
            merchantName: node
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

const merchantsIn = (data: InsightsMerchantsSelectorQuery | undefined): FoundEntries<InsightsMerchantOption> => {
  const { edges = [], pageInfo } = data?.currentUser?.company?.merchantNames ?? {};
  // The name serves as the id as well, so two merchants with the same name are one and the same to
  // a selection. Null and empty names are dropped, since neither could identify a row.
  return { items: edges.flatMap(({ merchantName: name }) => (name ? { id: name, name } : [])), pageInfo };
};

const textOf = ({ name }: InsightsMerchantOption) => name;

type InsightsMerchantsSelectorParams = {
  currentMerchants: readonly InsightsMerchantOption[];
  setCurrentMerchants(merchants: InsightsMerchantOption[]): void;
  /** Only where these people have bought. */
  userId?: string[];
};

/** Filters by where something was bought. */
export const InsightsMerchantsSelector = (props: InsightsMerchantsSelectorParams) => (
  <EntriesFilterSelector
    title="Merchants"
    noun="merchants"
    query={INSIGHTS_MERCHANTS_SELECTOR_QUERY}
    variables={{ userId: props.userId }}
    path="currentUser.company.merchantNames"
    entriesIn={merchantsIn}
    textOf={textOf}
    current={props.currentMerchants}
    onDone={props.setCurrentMerchants}
    rowTestID="merchant"
  />
);
