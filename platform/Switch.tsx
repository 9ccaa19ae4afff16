import { StyleSheet, View, type ViewProps } from "react-native";
import { platformVariant } from "./device";
import { movingTime } from "./motion";

export type SwitchProps = ViewProps & {
  value?: boolean;
  disabled?: boolean;
  onValueChange?(value: boolean): void;
  /** Colours that aren't given are the platform's own. */
  thumbColor?: string;
  trackColor?: { true: string; false?: string };
};

/** How far the thumb stands inside the track, or over its edge. */
const shapes = {
  ios: { width: 51, height: 31, thumb: 27, inset: 2 },
  android: { width: 36, height: 14, thumb: 20, inset: -3 },
};

/** The on/off switch as each platform draws it. */
export function Switch({
  value = false,
  disabled = false,
  onValueChange,
  thumbColor = "#ffffff",
  trackColor,
  accessibilityLabel,
  testID,
  style,
  ...props
}: SwitchProps) {
  const variant = platformVariant();
  const { width, height, thumb, inset } = shapes[variant];
  const duration = `${movingTime(150)}ms`;
  const track = {
    width,
    height,
    borderRadius: height,
    marginVertical: -Math.min(inset, 0),
    backgroundColor: (value ? trackColor?.true : trackColor?.false) ?? "#8e8e9352",
    transitionDuration: duration,
  };
  const knob = {
    width: thumb,
    height: thumb,
    borderRadius: thumb,
    top: inset,
    left: Math.max(inset, 0),
    backgroundColor: thumbColor,
    transform: [{ translateX: value ? width - thumb - 2 * Math.max(inset, 0) : 0 }],
    transitionDuration: duration,
  };
  return (
    <View {...props} style={[disabled && variant === "ios" && styles.dimmed, style]}>
      <View style={[styles.track, track]}>
        <View style={[styles.knob, knob]} />
        <input
          type="checkbox"
          role="switch"
          aria-checked={value}
          aria-label={accessibilityLabel}
          data-testid={testID}
          checked={value}
          disabled={disabled}
          onClick={(event) => event.stopPropagation()} // it may stand in a row that does something else
          onChange={(event) => onValueChange?.(event.currentTarget.checked)}
          style={touchArea}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 }, // on Android the colours alone say it
  track: { boxShadow: "inset 0 0 0 1px rgba(0, 0, 0, 0.1)" }, // a light track can be seen on light paper, too
  knob: { position: "absolute", boxShadow: "0 1px 3px rgba(0, 0, 0, 0.35)" },
});

/** As large as a finger needs it, and large enough for the focus ring to stand around the switch. */
const touchArea = {
  position: "absolute",
  inset: "50% -4px",
  height: 44,
  marginBlock: -22,
  width: "calc(100% + 8px)",
  appearance: "none",
  borderRadius: 22,
  cursor: "pointer",
} as const;
