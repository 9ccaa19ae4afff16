/*
 * Shows a bottom sheet of bulk actions for the rows selected in a budget's list. An effect opens
 * and closes it along with isSelecting, and closing the sheet ends the selection in turn. The
 * selection is split into groups such as owners and members, and each action works on the group it
 * suits. Permissions decide which actions exist, and a short list is shown until more are asked
 * for.
 */
import { useEffect, useRef, useState } from "react";
import { BottomSlideSheet } from "~/app/core/components";
import { openScreen } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import { ActionList, type SheetAction } from "~/lumbrel/src";
import type { MemberSelection } from "../manager/useMemberSelection";
import type { BudgetToActOn } from "./useBudgetActionsData";
import { useBulkChanges } from "./useBulkChanges";

type MembersActionSheetProps = {
  budget: BudgetToActOn | undefined;
  periodId?: string;
  selection: MemberSelection;
  /** Who acts: a frozen person is told why nothing happens. */
  caller?: { frozen: boolean | null } | null;
  setLayoutHeight(height: number): void;
};

type SheetHandle = { open(): void; close(): Promise<void> };

/** What can be done to everybody who is selected. The list behind it can still be used until there is more to choose. */
export function MembersActionSheet({ budget, periodId, selection, caller, setLayoutHeight }: MembersActionSheetProps) {
  const { isSelecting, selected, stopSelecting } = selection;
  const sheet = useRef<SheetHandle>(null);
  const [showsMore, setShowsMore] = useState(false);
  // Also runs on mount, where it closes a sheet that was never opened if nothing is being
  // selected.
  useEffect(() => {
    if (isSelecting) sheet.current?.open();
    else void sheet.current?.close();
  }, [isSelecting]);

  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const changes = useBulkChanges(budget?.id ?? "");
  const can = budget?.permittedActions;
  // Cards can be selected beside people, but roles and the sharing of funds concern people alone.
  const people = selected.filter(({ isCard }) => !isCard);
  const owners = people.filter(({ role }) => role === "MANAGER");
  const members = people.filter(({ role }) => role !== "MANAGER");
  const editable = selected.filter(({ isSharingFunds, isFrozen }) => !isSharingFunds && !isFrozen);
  const limited = people.filter(({ isSharingFunds }) => !isSharingFunds);
  // Selecting 2 of 2 owners makes this true, 2 of 3 false. A missing count is read as 0, so any
  // selected owner then blocks demotion and removal; with no owner selected it stays false.
  const leavesNoOwner = owners.length > 0 && owners.length >= (budget?.budgetOwnersCount ?? 0);

  /** Takes the rows along: they are forgotten when the sheet closes. */
  const entry = (label: string, rows: typeof selected, act: (rows: typeof selected) => void): SheetAction => ({
    label,
    disabled: !rows.length,
    onPress() {
      void sheet.current?.close();
      unlessRestricted(caller, () => act(rows));
    },
  });

  // A list of one or none, so that it can be spread into both the short and the full list and be
  // counted below.
  const assign =
    can?.updateAllocations && periodId
      ? [
          entry(`Assign funds (${editable.length})`, editable, (rows) =>
            openScreen("bulkAssignFunds", { periodId, selected: rows }),
          ),
        ]
      : [];
  const cancel = { label: "Cancel", isNeutral: true, onPress: () => void sheet.current?.close() };
  // Carries the same label as the entry above but only folds the list back, leaving the sheet open
  // and the selection intact.
  const fewer = { label: "Cancel", isNeutral: true, onPress: () => setShowsMore(false) };
  const more = { label: "More options...", isNeutral: true, onPress: () => setShowsMore(true) };
  const remove = entry("Remove from budget", selected, changes.remove);
  // Demotion is given no rows when no owner would remain, which disables it through entry. Removal
  // keeps its rows, so the same condition is added to its disabled flag.
  const all = [
    ...assign,
    ...(can?.changeRoles
      ? [
          entry("Demote to member", leavesNoOwner ? [] : owners, changes.demote),
          entry("Promote to owner", members, changes.promote),
        ]
      : []),
    ...(can?.updateAllocations && budget?.shareFunds === "SHARE_MANUALLY"
      ? [entry(`Allow full access to funds (${limited.length})`, limited, changes.share)]
      : []),
    ...(can?.removeBudgetUser ? [{ ...remove, isDestructive: true, disabled: leavesNoOwner || remove.disabled }] : []),
    fewer,
  ];
  // The 1 accounts for the Cancel entry that ends the full list. With only an assign action all
  // has 2 entries, and 2 > 2 offers nothing more; with removal as well, 3 > 2 does. One selected
  // card is enough to hold back the further actions.
  const hasMore = people.length === selected.length && all.length > assign.length + 1;
  return (
    <BottomSlideSheet
      ref={sheet}
      adjustToContentHeight
      withOverlay={showsMore}
      threshold={40}
      setLayoutHeight={setLayoutHeight}
      onClose={() => {
        setShowsMore(false);
        stopSelecting();
      }}
    >
      <ActionList actions={showsMore ? all : [...assign, hasMore ? more : cancel]} />
    </BottomSlideSheet>
  );
}
