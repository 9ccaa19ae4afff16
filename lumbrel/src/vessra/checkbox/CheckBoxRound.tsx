/*
 * Draws a round check box from icons and, inside CheckBoxBase, makes it one that can be pressed.
 * The drawing keeps no state: `value` goes both to the base, which reports it as checked, and to
 * the icons, so the two agree.
 */
import { StyleSheet, View } from "react-native";
import { CheckBoxRoundCheckedIcon } from "../resources/icons/CheckBoxRoundCheckedIcon";
import { CheckBoxRoundUncheckedIcon } from "../resources/icons/CheckBoxRoundUncheckedIcon";
import { CheckMarkIcon } from "../resources/icons/CheckMarkIcon";
import { useVessraTheme } from "../theme/vessraTheme";
import { CheckBoxBase, type CheckBoxProps } from "./CheckBox";

type RoundCheckProps = { value?: boolean; size?: number; disabled?: boolean };

/** The round box alone, for a row that is one large check box itself. */
export function RoundCheck({ value, size = 24, disabled }: RoundCheckProps) {
  const { colors } = useVessraTheme();
  // The ground is smaller than the icon above it, 19.2 for a size of 24, while the tick stays at
  // 18 whatever the size. `disabled` dims only the empty box.
  return value ? (
    <View style={styles.stack}>
      <View style={[styles.ground, { width: 0.8 * size, height: 0.8 * size, borderRadius: size }]} />
      <CheckBoxRoundCheckedIcon size={size} />
      <View style={styles.mark}>
        <CheckMarkIcon color="white" size={18} />
      </View>
    </View>
  ) : (
    <View style={disabled && styles.dimmed}>
      <CheckBoxRoundUncheckedIcon size={size} color={colors.background} />
    </View>
  );
}

/**
 * `size` is only for the drawing and is kept from the touchable; `value` and `disabled` are needed
 * by both.
 */
export const CheckBoxRound = ({ size, ...props }: CheckBoxProps & { size?: number }) => (
  <CheckBoxBase {...props}>
    <RoundCheck value={props.value} size={size} disabled={!!props.disabled} />
  </CheckBoxBase>
);

/**
 * `ground` and `mark` give no offsets, so it is the centring of `stack` that puts them in the
 * middle.
 */
const styles = StyleSheet.create({
  stack: { alignItems: "center", justifyContent: "center" },
  ground: { position: "absolute", zIndex: -1, backgroundColor: "white" }, // shows through the tick that is cut out of the disc
  mark: { position: "absolute" },
  dimmed: { opacity: 0.3 },
});
