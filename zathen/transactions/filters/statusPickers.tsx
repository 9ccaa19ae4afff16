/*
 * Offers three status pickers, all drawn by one shared component that is told its rows and its
 * filter key. The component keeps a draft of statuses, not of rows, because a row may stand for
 * two of them: ticks are worked out from the draft, and taps are turned back into statuses. Done
 * hands the whole list over, and Cancel drops it.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { MoreSpacer } from "~/app/core/components";
import { FilterSelector } from "~/app/core/filters";
import { useCoreNavigation } from "~/app/core/navigation";
import { listFilters } from "~/app/core/transactions";
import { ListItem, ListSelector } from "~/lumbrel/src";
import type { PickerParams } from "./filterDraft";

const { reviewStatuses, receiptStatuses, syncStatus } = listFilters.statusLabels;

type Row = { id: string; label: string /** Another status that the row stands for as well. */; alias?: string };

type StatusPickerProps = PickerParams & { title: string; filterKey: listFilters.StatusKey; rows: Row[] };

/** Lets somebody choose any number of statuses. */
function StatusPicker({ title, filterKey, rows, filters, onChange }: StatusPickerProps) {
  const { goBack } = useCoreNavigation();
  const current: readonly string[] = filters[filterKey] ?? [];
  const [statuses, setStatuses] = useState(current);
  const isHeld = ({ id, alias }: Row) => statuses.some((status) => status === id || status === alias);
  const choose = (chosen: readonly Row[]) => {
    // Unticking a row removes its own status and its alias, whichever was held. Statuses without a
    // row aren't named here, so they stay in the draft.
    const dropped = rows.filter((row) => !chosen.includes(row)).flatMap(({ id, alias }) => [id, alias]);
    // A row held through its alias counts as chosen already, so its own status isn't added beside
    // it.
    const added = chosen.filter((row) => !isHeld(row)).map(({ id }) => id);
    setStatuses([...statuses.filter((status) => !dropped.includes(status)), ...added]);
  };
  return (
    <FilterSelector
      title={title}
      onCancelPress={goBack}
      isMultiSelect
      isDoneDisabled={isEqual(statuses, current)}
      onDonePress={() => {
        onChange({ [filterKey]: statuses });
        goBack();
      }}
      onClearFilters={() => setStatuses([])}
    >
      <ListSelector
        items={rows}
        selectedItems={rows.filter(isHeld)}
        onChange={choose}
        renderRow={({ label }, isSelected) => <ListItem.Small zero title={label} isSelected={isSelected} />}
        ListHeaderComponent={MoreSpacer.Standard}
      />
    </FilterSelector>
  );
}

const rowsOf = (labels: { [status: string]: string }): Row[] =>
  Object.entries(labels).map(([id, label]) => ({ id, label }));

type ApprovalParams = PickerParams & { approverType?: string };

/** Who approves in layers asks for what waits for them, everybody else for what waits at all. */
export function TransactionFiltersApprovalStatus({ approverType, ...picker }: ApprovalParams) {
  const leftOut =
    approverType === "LAYERS" ? ["AWAITING_BUDGET_OWNER_APPROVAL", "AWAITING_ADMIN_APPROVAL"] : ["NEEDS_MY_APPROVAL"];
  const [first, ...others] = rowsOf(reviewStatuses).filter(({ id }) => !leftOut.includes(id));
  // The first row that remains also stands for the first status left out. With approverType
  // "MANAGER", a filter holding NEEDS_MY_APPROVAL thus shows as a ticked row instead of staying
  // hidden. This rests on the order of reviewStatuses, whose first remaining entry has to be the
  // one for waiting.
  const rows = [{ ...first!, alias: leftOut[0] }, ...others];
  return <StatusPicker {...picker} title="Approval status" filterKey="reviewStatuses" rows={rows} />;
}

/**
 * The later key wins, so MISSING gets its own wording in this picker.
 */
const receiptRows = rowsOf({ ...receiptStatuses, MISSING: "Lost/missing" });
const syncRows = rowsOf(syncStatus);

export const TransactionFiltersReceiptStatus = (picker: PickerParams) => (
  <StatusPicker {...picker} title="Receipt status" filterKey="receiptStatuses" rows={receiptRows} />
);

export const TransactionFiltersSyncStatus = (picker: PickerParams) => (
  <StatusPicker {...picker} title="Sync status" filterKey="syncStatus" rows={syncRows} />
);
