import { useMemo, useState } from "react";
import type { SelectedMember } from "./memberRow";

const nobody = { isSelecting: false, selected: [] as readonly SelectedMember[] };

export type MemberSelection = ReturnType<typeof useMemberSelection>;

/** Who is selected in the lists of a budget, for something to be done to all of them. */
export function useMemberSelection() {
  const [state, setState] = useState(nobody);
  const changes = useMemo(
    () => ({
      /** Begins with this one, or ends what was begun. */
      toggleSelecting: (member: SelectedMember) =>
        setState(({ isSelecting }) => (isSelecting ? nobody : { isSelecting: true, selected: [member] })),
      toggle: (member: SelectedMember) =>
        setState(({ isSelecting, selected }) => {
          const others = selected.filter(({ allocationId }) => allocationId !== member.allocationId);
          return { isSelecting, selected: others.length < selected.length ? others : [...others, member] };
        }),
      /** Brings what has changed of them since. */
      refresh: (members: readonly SelectedMember[]) =>
        setState((state) => {
          if (!state.selected.length) return state;
          const latest = new Map(members.map((member) => [member.allocationId, member]));
          return { ...state, selected: state.selected.map((one) => latest.get(one.allocationId) ?? one) };
        }),
      stopSelecting: () => setState(nobody),
    }),
    [],
  );
  return useMemo(() => ({ ...state, ...changes }), [state, changes]);
}
