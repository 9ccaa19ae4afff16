/*
 * Loads the values of one custom field and arranges them in the sections that a selector shows.
 * The query's page, the values remembered on the phone, the suggestions and the current choice are
 * merged in a memo, and each value appears once, in the first section that claims it. The sections
 * then also answer where a chosen value stood. Separately, a remembered value can be looked up to
 * see whether it has been deleted.
 */
import { uniqBy } from "es-toolkit";
import { useMemo } from "react";
import type { CustomTagSelectorQuery } from "~/generated/api";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { gql } from "../graphql/gql";
import { usePagedList } from "../graphql/pagedList";
import { PAGE_INFO_FRAGMENT } from "../graphql/pageInfo";
import { useLazyQuery } from "../graphql/useLazyQuery";
import { useQuery } from "../graphql/useQuery";
import { DEFAULT_TAG_VALUES_FRAGMENT } from "./defaultTagValues";
import { useRecentTagValuesData } from "./recentTags";
import { TagCellFragmentToModel, type TagValueModel } from "./tagFieldModels";

export const TAG_CELL_FRAGMENT = gql<"TagCellFragment">`
  fragment TagCellFragment on TagValue {
    id
    value
  }
`;

export const CUSTOM_TAG_SELECTOR_QUERY = gql<"CustomTagSelectorQuery">`
  query CustomTagSelectorQuery(
    $tagTypeId: ID!
    $tagId: ID
    $budgetId: ID
    $cursor: String
    $first: Int = 100
    $searchText: String
  ) {
    currentUser {
      id
      unhandledAlertsCount
      ...DefaultTagValuesFragment
    }
    tagType: node(id: $tagTypeId) {
      id
      ... on TagType {
        name
        description
        multiSelect
        allowCustomValues
        tagValues(first: $first, after: $cursor, search: $searchText, budgetId: $budgetId, tagId: $tagId) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...TagCellFragment
            }
          }
        }
      }
    }
  }
  ${DEFAULT_TAG_VALUES_FRAGMENT}
  ${TAG_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

export const CHECK_TAG_VALUE = gql<"CheckTagValue">`
  query CheckTagValue($tagValueId: ID!) {
    tagValue: node(id: $tagValueId) {
      id
      ... on TagValue {
        deleted
      }
    }
  }
`;

/** Where in the selector a value stood. */
export type TagSection = "recent" | "suggested" | "other";

const headings = { recent: "Recent", suggested: "Suggested", other: "Other" } satisfies Record<TagSection, string>;

/**
 * A node can be of any type, so the name of the type is checked before its fields are read.
 */
function tagTypeOf(data: CustomTagSelectorQuery | undefined) {
  return data?.tagType?.__typename === "TagType" ? data.tagType : undefined;
}

/**
 * The arrays are dependencies of the memo below, so a caller that builds new ones on each render
 * has the sections computed anew each time.
 */
type Request = {
  tagTypeId: string;
  tagId?: string;
  budgetId?: string;
  searchText: string;
  suggested: readonly TagValueModel[];
  current: readonly TagValueModel[];
};

/** A field's values: those found, or without a search first those that somebody is likely to want. */
export function useCustomTagSelectorData({ searchText, suggested, current, ...field }: Request) {
  const { tagTypeId, budgetId, tagId } = field;
  // The tag's id goes along only when there is a budget; without one, neither variable is sent.
  const { data, previousData, instead, ...result } = useQuery(CUSTOM_TAG_SELECTOR_QUERY, {
    variables: { tagTypeId, searchText, ...(budgetId && { budgetId, tagId }) },
  });
  const found = tagTypeOf(data)?.tagValues;
  const list = usePagedList("tagType.tagValues", found?.pageInfo, result);
  const { recentTagValues, addRecentTagValue, removeRecentTagValue } = useRecentTagValuesData();
  const recent = recentTagValues[tagTypeId];

  const sections = useMemo(() => {
    const values = (found?.edges ?? []).flatMap(({ node }) => (node ? TagCellFragmentToModel(node) : []));
    // A search shows its results alone, as one section without a heading. That section is there
    // even when nothing was found.
    if (searchText) return [{ section: "other" as const, key: undefined, data: values }];
    const recentValues = (recent ?? []).map(({ tagValue }) => tagValue);
    // A value that was chosen may be on a later page. Some callers know it by its id alone.
    const others = [...current.filter(({ value }) => value), ...values];
    // Shared by the three calls of notSeen, which makes their order matter.
    const seen = new Set<string>();
    const notSeen = (rows: readonly TagValueModel[]) =>
      uniqBy(rows, ({ id }) => id).filter(({ id }) => !seen.has(id) && seen.add(id));
    // The order of these properties decides both which section keeps a value and how the sections
    // are listed. With A recent, A and B suggested, and B and C on the page, the result is A under
    // recent, B under suggested and C under other.
    const parts = { recent: notSeen(recentValues), suggested: notSeen(suggested), other: notSeen(others) };
    // A heading would tell nothing if all values stood in the last section, so it is left out
    // then.
    const isPlain = !parts.recent.length && !parts.suggested.length;
    return (Object.keys(parts) as TagSection[])
      .filter((section) => parts[section].length > 0)
      .map((section) => ({ section, key: isPlain ? undefined : headings[section], data: parts[section] }));
  }, [found, searchText, recent, suggested, current]) satisfies (Section<TagValueModel> & { section: TagSection })[];

  const [checkTagValue] = useLazyQuery(CHECK_TAG_VALUE);
  const defaults = data?.currentUser?.defaultTagValues;
  return {
    /** While another search is on its way, the field is still known. */
    tagType: tagTypeOf(data ?? previousData),
    sections,
    // During a search each value counts as other, even one that is also recent or suggested,
    // because the sections hold nothing else then. So does a value that isn't listed.
    sectionOf: (value: TagValueModel): TagSection =>
      sections.find(({ data }) => data.some(({ id }) => id === value.id))?.section ?? "other",
    defaultIds: useMemo(
      () => new Set((defaults ?? []).flatMap(({ tagValues }) => (tagValues ?? []).map(({ id }) => id))),
      [defaults],
    ),
    /** As long as the values aren't known. */
    instead: found ? undefined : instead,
    list,
    addRecentTagValue,
    removeRecentTagValue,
    /** Nothing when nobody could tell. */
    async isDeleted({ id }: TagValueModel): Promise<boolean | undefined> {
      const { data } = await checkTagValue({ variables: { tagValueId: id } });
      const value = data?.tagValue?.__typename === "TagValue" ? data.tagValue : undefined;
      // Keeps three outcomes apart: true, false and undefined. No data, a node of another type and
      // a null all become undefined, which a caller mustn't take for still valid.
      return value?.deleted ?? undefined;
    },
  };
}
