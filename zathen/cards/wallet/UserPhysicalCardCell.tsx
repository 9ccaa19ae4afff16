/*
 * Draws one physical card as a pressable cell: a pattern at the back, then a notch, then a row
 * with the chip and the status tag. One flag derived from the card mutes the notch and the chip,
 * while the tag is handed the whole card.
 */
import { Image, StyleSheet, View } from "react-native";
import { CardStatusTag, Notch } from "~/app/core/cards";
import { ActivationStatus } from "~/app/core/schemaEnums";
import type { CardStatusTagFragment } from "~/generated/api";
import { TesmerCardPattern, useTheme } from "~/lumbrel/src";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";
import { BlankCardCell } from "./BlankCardCell";

type UserPhysicalCardCellProps = { card: CardStatusTagFragment; onPress(cardId: string): void };

/** A physical card in somebody's wallet. */
export function UserPhysicalCardCell({ card, onPress }: UserPhysicalCardCellProps) {
  const { colors } = useTheme();
  // One of the three is enough, so a frozen card that has been activated is still drawn muted.
  const isOff = card.frozen || card.blocked || card.activationStatus === ActivationStatus.NOT_ACTIVATED;
  return (
    <BlankCardCell onPress={() => onPress(card.id)}>
      <View style={styles.pattern}>
        <TesmerCardPattern color={colors.neutralSoft} />
      </View>
      <Notch
        backgroundColor={isOff ? colors.neutral : colors.basic}
        textColor={isOff ? colors.background : colors.accentSoft}
      >
        Physical card
      </Notch>
      <View style={styles.row}>
        <Image source={picture("chip_silver")} resizeMode="cover" style={[styles.chip, isOff && styles.dimmed]} />
        <CardStatusTag card={card} />
      </View>
    </BlankCardCell>
  );
}

/**
 * The pattern is out of the flow and wider than the cell: in a cell 300 wide it measures 360 by
 * about 244.
 */
const styles = StyleSheet.create({
  pattern: { position: "absolute", top: 0, left: 0, width: "120%", aspectRatio: 304 / 206 },
  row: { flexDirection: "row", justifyContent: "space-between", paddingTop: 8, paddingHorizontal: 24 },
  chip: { width: 36, height: 48, borderRadius: 7 },
  dimmed: { opacity: 0.5 },
});
