import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import type { MultiSelectState } from "../screenHooks/multiSelect";
import { useListSelection } from "../screenHooks/useListSelection";
import { latestTransaction } from "./listedTransactions";
import type { TransactionCellModel } from "./transactionCell";

/** What is selected in a list of transactions. */
export const useTransactionSelection = (
  state: MultiSelectState<TransactionCellModel>,
  sections: readonly Section<unknown>[],
) => useListSelection(state, { hasItems: sections.length > 0, latestOf: latestTransaction });
