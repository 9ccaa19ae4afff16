import type { ComponentType, ReactElement } from "react";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { InfiniteSectionList, type InfiniteSectionListProps } from "~/lumbrel/src/vessra/lists/InfiniteSectionList";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { useScrollToTopSectionList } from "../screenHooks/bottomTabs";
import { BudgetGroupHeader } from "./BudgetGroupHeader";

type BudgetSectionListProps<Budget> = Omit<InfiniteSectionListProps<Budget>, "ListEmptyComponent"> & {
  loading: boolean;
  /** Says why there is nothing to show. */
  ErrorComponent?: ComponentType;
  searchText: string;
  /** Shown when nothing was searched for, and there is nothing. */
  nothingYet: ReactElement;
};

export const groupHeading = ({ section }: { section: Section<unknown> }) =>
  section.key ? <BudgetGroupHeader title={section.key} /> : null;

/** Budgets under the names of their groups, page by page. */
export function BudgetSectionList<Budget>({
  loading,
  ErrorComponent,
  searchText,
  nothingYet,
  ...list
}: BudgetSectionListProps<Budget>) {
  const scrollable = useScrollToTopSectionList();
  const empty = ErrorComponent ?? (searchText ? <ZeroState.Search /> : nothingYet);
  return (
    <InfiniteSectionList
      ref={scrollable}
      renderSectionHeader={groupHeading}
      ListEmptyComponent={loading ? <LoadingIndicator size="large" /> : empty}
      {...list}
    />
  );
}
