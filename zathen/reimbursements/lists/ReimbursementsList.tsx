/*
 * Draws reimbursements by day with search, paging and pull to refresh, and runs the selection over
 * them. The rows come from `useReimbursementsData` through `list`, the selection state from the
 * context, where a header outside the list reads and writes it too. Rows report through `toggle`
 * and `toggleSelecting`; the header's buttons arrive as the flags `selectAll` and `unselectAll`,
 * which effects turn into calls of `select`. The menu at the bottom acts on what is selected.
 */
import { memo, useCallback, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useLatestRow } from "~/app/core/graphql";
import { useListSelection, useMultiSelectContext, useScrollToTopSectionList } from "~/app/core/screenHooks";
import type { ReimbursementCellFragment } from "~/generated/api";
import { InfiniteSectionList, SearchBar, useThemeImages, ZeroState } from "~/lumbrel/src";
import { bulkDeedOf, isFitting, withAllFitting } from "../bulkDeeds";
import { ReimbursementCell } from "./ReimbursementCell";
import { ReimbursementMultiSelectMenu } from "./ReimbursementMultiSelectMenu";
import type { ReimbursementsData } from "./useReimbursementsData";

type Reimbursement = ReimbursementCellFragment;

type RowProps = {
  listed: Reimbursement;
  currentUserId: string;
  selected?: readonly Reimbursement[];
  isSelecting: boolean;
  onChecked(reimbursement: Reimbursement): void;
  onLongPress?(reimbursement: Reimbursement): void;
};

/** A row that can't join the selection can't be touched meanwhile. */
function Row({ listed, selected = [], isSelecting, onLongPress, ...cell }: RowProps) {
  const reimbursement = useLatestRow(listed);
  // Compared by id, since the latest state of a row can be another object than the one that was
  // selected.
  const checked = selected.some(({ id }) => id === reimbursement.id);
  return (
    <ReimbursementCell
      {...cell}
      reimbursement={reimbursement}
      isSelecting={isSelecting}
      checked={checked}
      disabled={isSelecting && !checked && !isFitting(reimbursement, selected)}
      onLongPress={isSelecting || bulkDeedOf(reimbursement) ? onLongPress : undefined}
    />
  );
}

type ReimbursementsListProps = {
  list: ReimbursementsData;
  /**
   * Takes away the menu and the long press, yet the selection state is read all the same, so a
   * provider is needed around the list even then.
   */
  disableMultiSelect?: boolean;
  /** They are the reader's own. */
  shouldZeroStateAddressUser?: boolean;
  hideSearch?: boolean;
};

const keyOf = ({ id }: Reimbursement) => id;

/** Reimbursements by days. Several can be selected, and the `MultiSelectProvider` around the list holds them. */
export const ReimbursementsList = memo(function ReimbursementsList({
  list,
  disableMultiSelect = false,
  shouldZeroStateAddressUser = true,
  hideSearch,
}: ReimbursementsListProps) {
  const { reimbursements, sections, currentUserId, searchText, setSearchText, instead } = list;
  const state = useMultiSelectContext<Reimbursement>();
  // One loaded row with a bulk deed is enough for a header to offer selecting.
  const hasItems = !disableMultiSelect && reimbursements.some((one) => bulkDeedOf(one) !== undefined);
  const selection = useListSelection<Reimbursement>(state, { hasItems, isFitting });
  const { isOn, selected, select, toggle, toggleSelecting } = selection;

  const { selectAll, unselectAll, setSelectAll, setUnselectAll } = state;
  // The selection together with the loaded rows that fit it. If 2 are selected and 3 more fit, it
  // holds 5, and `selectAll` then selects these; rows of pages not yet loaded stay out.
  const all = isOn ? withAllFitting(selected, reimbursements) : [];
  // Runs when the flag changes, not with each selection: otherwise a row unchecked while the flag
  // is still up would be selected again at once. When the last effect raises the flag because all
  // are selected already, the lengths are equal and nothing happens.
  useEffect(() => {
    if (selectAll && all.length > selected.length) select(all);
  }, [selectAll]);
  // The flag is a signal for one time. It is lowered here, so that the next press can raise it
  // again.
  useEffect(() => {
    if (!unselectAll) return;
    select([]);
    setUnselectAll(false);
  }, [unselectAll]);
  // The header offers the one or the other.
  useEffect(() => setSelectAll(selected.length > 0 && all.length === selected.length), [selected, reimbursements]);

  // `selected` is handed on, and counts as a dependency, only while selecting is on, so that
  // outside of it a new selection array doesn't draw the rows again. `toggle` goes in without a
  // function around it, as the memoised cell needs.
  const renderItem = useCallback(
    ({ item }: { item: Reimbursement }) => (
      <Row
        listed={item}
        currentUserId={currentUserId}
        isSelecting={isOn}
        selected={isOn ? selected : undefined}
        onChecked={toggle}
        onLongPress={disableMultiSelect ? undefined : toggleSelecting}
      />
    ),
    [currentUserId, isOn, isOn && selected, toggle, toggleSelecting, disableMultiSelect],
  );
  // A search without results and a list without reimbursements get different words. `instead`
  // takes precedence over both as long as the list isn't known.
  const Nothing = searchText ? <ZeroState.Search /> : <NothingYet isOwn={shouldZeroStateAddressUser} />;
  return (
    <View style={styles.fill}>
      {!hideSearch && (
        <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="your reimbursements" />
      )}
      <InfiniteSectionList
        ref={useScrollToTopSectionList()}
        useVessraStyle
        sections={sections}
        keyExtractor={keyOf}
        renderItem={renderItem}
        onEndReached={list.onEndReached}
        fetchingNextPage={list.fetchingNextPage}
        onRefresh={list.onRefresh}
        refreshing={list.refreshing}
        contentContainerStyle={{ paddingBottom: selection.coveredHeight }}
        ListEmptyComponent={instead ?? Nothing}
        testID="reimbursements"
      />
      {!disableMultiSelect && (
        <ReimbursementMultiSelectMenu
          ref={state.bottomSheetRef}
          selectedReimbursements={selected}
          setLayoutHeight={state.setMultiSelectMenuHeight}
          onClose={() => state.setMultiSelect(false)}
        />
      )}
    </View>
  );
});

function NothingYet({ isOwn }: { isOwn: boolean }) {
  const { reimbursementsList: texts } = customText.core;
  return (
    <ZeroState.Custom
      image={useThemeImages().zeroState.reimbursements}
      title={isOwn ? "You don't have any reimbursements yet" : "There are no reimbursements yet"}
      subText={isOwn ? texts.zeroStateSubTextForUser : texts.zeroStateSubTextForOtherUser}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
