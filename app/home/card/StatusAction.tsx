import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { wayTo } from "../../core/navigation/openScreen";
import type { CardStatusAction } from "./cardSituation";

type StatusActionProps = { action: CardStatusAction; activate?(): void; unfreeze(): void; disabled: boolean };

/** The button for the one thing that stands between somebody and their card. */
export function StatusAction({ action, activate, unfreeze, disabled }: StatusActionProps) {
  const orderCard = wayTo("cardOrderScreen");
  const buttons: { [action in CardStatusAction]: { label: string; onPress?: () => void } } = {
    ACTIVATE_CARD: { label: "Activate card", onPress: activate },
    VIEW_VIRTUAL_CARDS: { label: "View virtual cards", onPress: wayTo("walletScreen") },
    REPLACE_CARD: { label: "Replace card", onPress: orderCard && (() => orderCard({})) },
    UNFREEZE_CARD: { label: "Unfreeze card", onPress: unfreeze },
    REVIEW_TRANSACTIONS: { label: "Review transactions", onPress: wayTo("transactions") },
  };
  const { label, onPress } = buttons[action];
  return (
    onPress && (
      <View style={styles.action}>
        <CommonButton.ActionEmphasis disabled={disabled} onPress={() => onPress()}>
          {label}
        </CommonButton.ActionEmphasis>
      </View>
    )
  );
}

const styles = StyleSheet.create({ action: { alignItems: "center", paddingTop: 16 } });
