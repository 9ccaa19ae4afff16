/*
 * Puts at most one button below the card. A freeze for policy compliance comes first and leads to
 * the open transactions, so no funds are offered meanwhile. Otherwise the permissions on the
 * holder's active budget decide between sending and requesting.
 */
import { StyleSheet, View } from "react-native";
import { useSendRequestFunds } from "~/app/core/funds";
import { openScreen } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import { FrozenReason } from "~/app/core/schemaEnums";
import { CommonButton, OrvaneIcons } from "~/lumbrel/src";
import type { CardProps } from "./Card";
import { isPhysical } from "./cardState";

/** Below a physical card: the way to money for it, or to the purchases for whose sake it was frozen. */
export function SendRequestButtons({ card, currentUser }: CardProps) {
  const { user } = card;
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { sendFunds, requestFunds } = useSendRequestFunds();
  // This branch holds for virtual cards too. The hooks have to stay above its return, because
  // React needs the same ones on each render.
  if (card.frozen && card.frozenReason === FrozenReason.OUT_OF_POLICY_COMPLIANCE) {
    return (
      user && (
        <View style={styles.centred}>
          <CommonButton.Action onPress={() => openScreen("incompleteUserTransactions", { userId: user.id })}>
            Complete transactions to unfreeze
          </CommonButton.Action>
        </View>
      )
    );
  }
  // Stays undefined for a virtual or deleted card, or without an active budget, and then no button
  // appears.
  const may = isPhysical(card) && !card.deleted ? user?.activeUserAllocation?.budget?.permittedActions : undefined;
  const budgetId = currentUser.company?.defaultBudget?.id;
  const holder = user && [{ id: user.id, displayName: user.displayName ?? "" }];
  const isSending = may?.sendFunds && sendFunds;
  // Sending wins if both are permitted. Each also needs its function from useSendRequestFunds;
  // with neither, open is falsy and nothing is drawn.
  const open = isSending
    ? () => sendFunds(budgetId, holder ?? undefined)
    : may?.requestFunds && requestFunds && (() => requestFunds(budgetId));
  const label = isSending ? "Send funds" : "Request funds";
  return (
    open && (
      <View style={styles.atTheRight}>
        <CommonButton.Action
          Icon={OrvaneIcons.SendRequest}
          accessibilityLabel={label.toLowerCase()}
          onPress={() => unlessRestricted(currentUser, open)}
        >
          {label}
        </CommonButton.Action>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: "center", paddingTop: 8 },
  atTheRight: { alignItems: "flex-end", paddingTop: 8 },
});
