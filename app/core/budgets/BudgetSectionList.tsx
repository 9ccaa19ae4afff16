import type { ReactElement } from "react";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { InfiniteSectionList, type InfiniteSectionListProps } from "~/lumbrel/src/vessra/lists/InfiniteSectionList";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { useScrollToTopSectionList } from "../screenHooks/bottomTabs";
import { BudgetGroupHeader } from "./BudgetGroupHeader";

type BudgetSectionListProps<Budget> = Omit<InfiniteSectionListProps<Budget>, "ListEmptyComponent"> & {
  /** As long as the budgets aren't known. */
  instead?: ReactElement;
  searchText: string;
  /** Shown when nothing was searched for, and there is nothing. */
  nothingYet: ReactElement;
};

export const groupHeading = ({ section }: { section: Section<unknown> }) =>
  section.key ? <BudgetGroupHeader title={section.key} /> : null;

/** Budgets under the names of their groups, page by page. */
export function BudgetSectionList<Budget>({
  instead,
  searchText,
  nothingYet,
  ...list
}: BudgetSectionListProps<Budget>) {
  const scrollable = useScrollToTopSectionList();
  return (
    <InfiniteSectionList
      ref={scrollable}
      renderSectionHeader={groupHeading}
      ListEmptyComponent={instead ?? (searchText ? <ZeroState.Search /> : nothingYet)}
      {...list}
    />
  );
}
