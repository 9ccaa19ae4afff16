import { SubPageHeader } from "~/app/core/headers";
import type { MultiSelectState } from "~/app/core/screenHooks";
import { formatUsCurrency, NavigationButton } from "~/lumbrel/src";

/** Selects all that goes together, and then offers the opposite. */
export function SelectAllButton({ selection, disabled }: { selection: MultiSelectState; disabled?: boolean }) {
  const { selectAll, setSelectAll, setUnselectAll } = selection;
  return selectAll ? (
    <NavigationButton.Unselect onPress={() => setUnselectAll(true)} />
  ) : (
    <NavigationButton.SelectAll disabled={disabled} onPress={() => setSelectAll(true)} />
  );
}

/** Takes the page's header's place while reimbursements are being selected. */
export function SelectionHeader({ selection }: { selection: MultiSelectState }) {
  const { numSelected, subHeader, setMultiSelect } = selection;
  return (
    <SubPageHeader
      title={`${numSelected} selected`}
      subtitle={`Total ${subHeader || formatUsCurrency(0)}`}
      LeftComponent={<NavigationButton.Cancel onPress={() => setMultiSelect(false)} />}
      // What goes together is known by the first one.
      RightComponent={<SelectAllButton selection={selection} disabled={numSelected === 0} />}
    />
  );
}
