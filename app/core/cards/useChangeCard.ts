/*
 * Wraps the changes to a card in one frame: a loading flag, a toast on success, a dialog or an
 * alert on failure. `change` builds the callbacks for a mutation, and each action hands it what to
 * do once the backend has agreed. Freezing starts at once, while unfreezing and deletion first
 * pass a step that may ask the person and may never go on.
 */
import type { CardActionsFragment } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { CustomerSupport } from "../../configuration/registries";
import { useShowAlerts } from "../alerts";
import type { RequestError } from "../graphql/RequestError";
import { openScreen } from "../navigation/openScreen";
import { CardType } from "../schemaEnums";
import { useLoadingContext } from "../screenHooks/loading";
import { hasExpired } from "./CardStatusTag";
import { useDeleteCard, useFreezeUnfreezeCard } from "./cardMutations";
import { useBeforeUnfreezing } from "./useBeforeUnfreezing";

/** The support service sees in its chats whether somebody's physical card pays. */
export function tellSupport({ type }: Pick<CardActionsFragment, "type">, isFrozen: boolean) {
  // Not awaited, so a card's change doesn't wait for the support service. The flag goes out as the
  // text "true" or "false".
  if (type === CardType.PHYSICAL) void CustomerSupport.updateUser({ meta: { card_is_frozen: String(isFrozen) } });
}

/** Stops a card, lets it pay again or deletes it, and tells how that went. Until then the screen shows that it waits. */
export function useChangeCard() {
  const { setLoading } = useLoadingContext();
  const { showToast, showCriticalAlert, showConfirmationDialog } = useShowAlerts();
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const [deleteCard] = useDeleteCard();
  const beforeUnfreezing = useBeforeUnfreezing();

  /** Runs one change: `verb` is what didn't work when it fails. */
  const change = (verb: "freeze" | "unfreeze" | "delete", onSuccess: () => void) => {
    // Runs as soon as `change` is called, before the mutation that takes its result. Call it just
    // where the mutation starts: nothing but these two callbacks clears the flag here.
    setLoading(true);
    return {
      onSuccess() {
        setLoading(false);
        onSuccess();
      },
      onFailure({ reason }: RequestError) {
        setLoading(false);
        // The alert's title drops the verb's last letter: "unfreeze" becomes "unfreez" and then
        // "Error unfreezing card". Another verb has to end in a silent e too.
        if (reason === "notAuthorized") openScreen("userRestrictedPermissionsDialog");
        else
          showCriticalAlert({
            title: `Error ${verb.slice(0, -1)}ing card`,
            message: `Could not ${verb} card at this time. Please try again later.`,
          });
      },
    };
  };

  return {
    freeze(card: CardActionsFragment) {
      const done = () => {
        tellSupport(card, true);
        showToast({ text: "Card frozen." });
      };
      freezeUnfreeze({ cardId: card.id, shouldFreeze: true }, change("freeze", done));
    },
    unfreeze(card: CardActionsFragment) {
      const done = () => {
        tellSupport(card, false);
        showToast({ text: hasExpired(card) ? "Card unfrozen." : "Card unfrozen. You can begin spending!" });
      };
      // `change` sits inside the callback, so the screen doesn't show that it waits while a dialog
      // is still asking. Under suspicion the callback never runs, and neither does `done`: the
      // other dialog takes over.
      beforeUnfreezing(card, () => freezeUnfreeze({ cardId: card.id, shouldFreeze: false }, change("unfreeze", done)));
    },
    /** Asks first. */
    deleteCard({ id: cardId, name }: CardActionsFragment, onDeleted?: () => void) {
      const done = () => {
        showToast({ text: "Card deleted." });
        onDeleted?.();
      };
      showConfirmationDialog({
        title: `${name ? `${name}\n` : ""}This card will be deleted.`,
        confirmButtonLabel: "Delete card",
        confirmIcon: OrvaneIcons.Delete,
        onConfirm: () => deleteCard({ cardId }, change("delete", done)),
      });
    },
  };
}
