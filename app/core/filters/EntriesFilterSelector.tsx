import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { isEqual } from "es-toolkit";
import { type ComponentProps, useCallback, useMemo, useState } from "react";
import type { PageInfoFragment } from "~/generated/api";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { usePagedList, useQuery } from "../graphql";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { FilterSelector } from "./FilterSelector";

type ListProps<Entry extends { id: string }> = ComponentProps<typeof ListSelector<Entry>>;

/** A page of entries, as an answer has it. */
export type FoundEntries<Entry extends { id: string }> = Pick<ListProps<Entry>, "items" | "sections"> & {
  pageInfo: PageInfoFragment | null | undefined;
};

type Props<Entry extends { id: string }, Data, Variables extends OperationVariables> = Pick<
  ListProps<Entry>,
  "renderSectionHeader"
> & {
  title: string;
  /** What there may be none of, such as "cards". */
  noun: string;
  /** Asks for the entries. It gets the text that is searched for as `searchText`. */
  query: TypedDocumentNode<Data, Variables>;
  variables?: Omit<Variables, "searchText">;
  /** Where the list is in the answer. */
  path: string;
  /** This, `textOf` and `subtitleOf` must keep their identity between renders. */
  entriesIn(data: Data | undefined): FoundEntries<Entry>;
  textOf(entry: Entry): string;
  subtitleOf?(entry: Entry): string;
  /** The choice as the caller holds it. */
  current: readonly Entry[];
  onDone(chosen: Entry[]): void;
  /** Names a row for tests, and a chosen one with " selected" after it. */
  rowTestID: string;
};

/** Filters by any number of entries of a list that the backend searches. Only "Done" hands them over. */
export function EntriesFilterSelector<Entry extends { id: string }, Data, Variables extends OperationVariables>({
  title,
  noun,
  query,
  variables,
  path,
  entriesIn,
  textOf,
  subtitleOf,
  current,
  onDone,
  rowTestID,
  renderSectionHeader,
}: Props<Entry, Data, Variables>) {
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  const { data, instead, ...result } = useQuery(query, {
    variables: { ...variables, searchText } as unknown as Variables,
  });
  const { items, sections, pageInfo } = useMemo(() => entriesIn(data), [entriesIn, data]);
  const paging = usePagedList(path, pageInfo, result);
  const [selected, setSelected] = useState<readonly Entry[]>(current);
  const renderRow = useCallback(
    (entry: Entry, isSelected: boolean) => {
      const Label = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
      return (
        <ListItem.Normal
          title={<Label testID={isSelected ? `${rowTestID} selected` : rowTestID}>{textOf(entry)}</Label>}
          subtitle={subtitleOf?.(entry)}
          isSelected={isSelected}
        />
      );
    },
    [textOf, subtitleOf, rowTestID],
  );
  return (
    <FilterSelector
      title={title}
      onCancelPress={goBack}
      isMultiSelect
      isDoneDisabled={isEqual(selected, current)}
      onDonePress={() => {
        onDone([...selected]);
        goBack();
      }}
      isClearDisabled={selected.length === 0}
      onClearFilters={() => setSelected([])}
    >
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} />
      <ListSelector<Entry>
        {...paging}
        items={items}
        sections={sections}
        renderSectionHeader={renderSectionHeader}
        selectedItems={selected}
        allowUnselect
        onChange={setSelected}
        renderRow={renderRow}
        ListEmptyComponent={data ? <ZeroState.Filters value={noun} /> : instead}
      />
    </FilterSelector>
  );
}
