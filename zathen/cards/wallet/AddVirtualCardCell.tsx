/*
 * Shows a button for a new virtual card on a blank card, and leaves the press to the caller.
 */
import { StyleSheet } from "react-native";
import { FancyButton, useThemeImages } from "~/lumbrel/src";
import { BlankCardCell } from "./BlankCardCell";

/** Lies in front of the cards, and leads to a new one. */
export function AddVirtualCardCell({ onPress }: { onPress(): void }) {
  const { wallet } = useThemeImages();
  return (
    <BlankCardCell isLast style={styles.cell}>
      <FancyButton.Title
        imageSrc={wallet?.addNewVirtualCard}
        title="+ Virtual card"
        subtitle="Create a virtual card with a unique card number."
        onPress={onPress}
      />
    </BlankCardCell>
  );
}

/**
 * Exported along with the cell. `BlankCardCell` applies the given style after its own, so this
 * height replaces `cardHeight`.
 */
export const addCellHeight = 170;

const styles = StyleSheet.create({
  cell: { height: addCellHeight, padding: 24 },
});
