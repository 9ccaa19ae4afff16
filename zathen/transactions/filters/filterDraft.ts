import type { TransactionFilters } from "~/generated/api";

/** What every picker gets: the filters as they are being put together, and what to tell of a choice. */
export type PickerParams = {
  filters: TransactionFilters;
  /** Is given the chosen filter alone; nothing in place of its value takes it away. */
  onChange(changes: TransactionFilters): void;
};
