/*
 * Fills the action sheet with the quick actions chosen from one set of data.
 */
import { openScreen } from "../core/navigation/openScreen";
import { ActionMenu } from "./ActionMenu";
import { allActionsFor, quickActionsFor } from "./actionsFor";
import { useActionMenuData } from "./useActionMenuData";
import { useActions } from "./useActions";

/** What somebody does most, one tap away from every tab. */
export function BottomTabActionMenu() {
  const data = useActionMenuData();
  const actions = useActions(data);
  const quickActions = quickActionsFor(data, actions);
  // includes compares by identity, so both selections must hand on the same action objects; copies
  // would all count as left out and bring up the button for more.
  const hasMore = allActionsFor(data, actions).some((action) => !quickActions.includes(action));
  return (
    <ActionMenu
      actions={quickActions}
      loading={data.loading}
      onMoreActionPress={hasMore ? () => openScreen("roleBasedActionsList") : undefined}
    />
  );
}
