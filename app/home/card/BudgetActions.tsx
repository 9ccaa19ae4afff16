/*
 * Offers tiles for the budget behind somebody's card, such as asking for funds or switching to
 * another budget. BudgetActions turns permissions and counts into ways, each a function or false,
 * and Tiles draws those that are functions, so it can serve other callers with other tiles.
 * Requests for funds or a higher limit pass through the check for restricted holders, while the
 * other tiles open their screens directly.
 */
import { StyleSheet, View } from "react-native";
import { QuickActionButton } from "~/lumbrel/src/orvane/patterns/quick-action-button/QuickActionButton";
import { ToastType } from "~/lumbrel/src/vessra/modals/Toast";
import { CustomerSupport } from "../../configuration/registries";
import { useShowAlerts } from "../../core/alerts";
import { useActivateBudget } from "../../core/cards/useActivateBudget";
import { openScreen } from "../../core/navigation/openScreen";
import { useRestrictedPermissions } from "../../core/permissions/restrictedPermissions";
import type { CardHolder } from "./cardWidgetQuery";

type Tile = keyof typeof QuickActionButton;
/**
 * A way can be false as well as absent, so that callers can write `condition && handler` in place.
 */
type Ways = { [tile in Tile]?: (() => void) | false };

/** What somebody can do about the budget that their card spends from. */
export function BudgetActions({ holder }: { holder: CardHolder }) {
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  // Called before the return below, because hooks have to run in the same order on each render,
  // with or without a budget.
  const switchBudget = useSwitchBudget(holder);
  const { budget } = holder.activeUserAllocation ?? {};
  if (!budget) return null;
  const { id: budgetId, activeBudgetPeriod, permittedActions } = budget;
  // Funds are asked from the company's default budget where there is one, otherwise from the
  // budget that the card uses.
  const fundsFrom = holder.company?.defaultBudget?.id ?? budgetId;
  return (
    <Tiles
      RequestFunds={
        !!permittedActions?.requestFunds &&
        (() => unlessRestricted(holder, () => openScreen("requestFunds", { budgetId: fundsFrom })))
      }
      LimitIncrease={
        !!permittedActions?.createLimitIncreaseRequest &&
        (() => unlessRestricted(holder, () => openScreen("requestLimitIncrease", { budgetId })))
      }
      EditBudget={
        !!permittedActions?.update &&
        // What is edited is a period.
        (() =>
          openScreen("budgetCreateEditFlow", {
            screen: "budgetEdit",
            params: { budgetId: activeBudgetPeriod?.id ?? budgetId },
          }))
      }
      BudgetPolicy={() => openScreen("viewBudgetPolicyModal", { budgetId })}
      SwitchBudget={(holder.budgetCount ?? 0) > 1 && switchBudget}
    />
  );
}

/** Tiles side by side, each of which there is a way for. */
export function Tiles(ways: Ways) {
  // Tiles appear in the order in which the caller writes the props, since Object.entries keeps it.
  // With a budgetCount of 1, SwitchBudget is false and drops out here. The cast tells the compiler
  // what the filter has ensured.
  const tiles = Object.entries(ways).filter(([, way]) => way) as [Tile, () => void][];
  return (
    tiles.length > 0 && (
      <View style={styles.tiles}>
        {tiles.map(([tile, onPress]) => {
          // The prop names are the keys of QuickActionButton, so a new tile needs no change here.
          const Button = QuickActionButton[tile];
          return (
            <View key={tile} style={styles.tile}>
              <Button onPress={() => onPress()} />
            </View>
          );
        })}
      </View>
    )
  );
}

/** Lets somebody choose what their card spends from. The sheet waits until that is done. */
function useSwitchBudget({ id: userId, activeUserAllocation }: CardHolder) {
  const activateBudget = useActivateBudget(userId);
  const { showToast } = useShowAlerts();
  // Undefined when no budget is active, in which case the sheet gets no selected budget.
  const { id: selectedBudgetId, name } = activeUserAllocation?.budget ?? {};

  // The sheet calls this with the budget that was chosen.
  async function onPress(budget: Parameters<typeof activateBudget>[0]) {
    void CustomerSupport.logEvent("Budget Selected", { "budget name": name ?? "" });
    // The toast has to come after this: if activation rejects, no success is announced and the
    // error goes on to the sheet.
    await activateBudget(budget);
    showToast({ text: "Active budget updated", type: ToastType.INFO });
  }

  return () => openScreen("fundSelectorBottomSheet", { selectedBudgetId, showBudgetFunds: false, onPress });
}

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", paddingTop: 12 },
  // With large letters two of them fill a line.
  tile: { flexGrow: 1, flexShrink: 1, flexBasis: "9ch" as "auto", flexDirection: "row", maxWidth: "50%" },
});
