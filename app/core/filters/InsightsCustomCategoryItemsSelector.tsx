/*
 * Lets the values of one custom category be chosen, through the shared EntriesFilterSelector. The
 * category's id goes into the query and its name into the title and the noun. itemsIn turns the
 * answer into plain options, and the caller's setter receives those that were chosen.
 */
import type { InsightsCustomCategoryItemsSelectorQuery } from "~/generated/api";
import { gql, PAGE_INFO_FRAGMENT } from "../graphql";
import { EntriesFilterSelector, type FoundEntries } from "./EntriesFilterSelector";
import type { InsightsCustomCategoryItem, InsightsCustomCategoryOption } from "./filterOptions";

/**
 * `node` can return objects of many types, so tagValues has to be asked for inside a fragment on
 * TagType. The alias tagType is what itemsIn and the `path` prop go by.
 */
export const INSIGHTS_CUSTOM_CATEGORY_ITEMS_SELECTOR_QUERY = gql<"InsightsCustomCategoryItemsSelectorQuery">`
  query InsightsCustomCategoryItemsSelectorQuery(
    $tagTypeId: ID!
    $cursor: String
    $first: Int = 25
    $searchText: String
  ) {
    tagType: node(id: $tagTypeId) {
      id
      ... on TagType {
        tagValues(after: $cursor, first: $first, search: $searchText) {
          edges {
            node {
              id
              value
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

const itemsIn = (
  data: InsightsCustomCategoryItemsSelectorQuery | undefined,
): FoundEntries<InsightsCustomCategoryItem> => {
  // The check of __typename narrows the union, so that tagValues can be read. It gives false for
  // another type or without data, which is why `||` stands here: `??` would let false through.
  const { edges = [], pageInfo } = (data?.tagType?.__typename === "TagType" && data.tagType.tagValues) || {};
  return { items: edges.flatMap(({ node }) => (node ? { id: node.id, value: node.value ?? "" } : [])), pageInfo };
};

/**
 * A value that came as null has become "" in itemsIn, so this is a string in every case.
 */
const textOf = ({ value }: InsightsCustomCategoryItem) => value;

type InsightsCustomCategoryItemsSelectorParams = {
  /**
   * The id and the name are all that is needed, so a caller can do without the rest of the option.
   */
  currentCustomCategory: Pick<InsightsCustomCategoryOption, "id" | "name">;
  currentCustomCategoryItems: readonly InsightsCustomCategoryItem[];
  setCurrentCustomCategoryItems(items: InsightsCustomCategoryItem[]): void;
};

/** Filters by what was chosen for a custom field. */
export const InsightsCustomCategoryItemsSelector = ({
  currentCustomCategory: { id, name },
  ...props
}: InsightsCustomCategoryItemsSelectorParams) => (
  <EntriesFilterSelector
    title={`${name} items`}
    noun={`${name} items`}
    query={INSIGHTS_CUSTOM_CATEGORY_ITEMS_SELECTOR_QUERY}
    variables={{ tagTypeId: id }}
    path="tagType.tagValues"
    entriesIn={itemsIn}
    textOf={textOf}
    current={props.currentCustomCategoryItems}
    onDone={props.setCurrentCustomCategoryItems}
    rowTestID="category item"
  />
);
