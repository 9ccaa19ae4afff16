/*
 * Picks theme colours for the platform's switch: on iOS just the track when on, elsewhere thumb
 * and track by state.
 */
import { platformVariant } from "~/platform/device";
import { Switch as PlatformSwitch, type SwitchProps } from "~/platform/Switch";
import { useVessraTheme, type VessraTheme } from "../theme/vessraTheme";

type Look = Pick<SwitchProps, "thumbColor" | "trackColor">;

/**
 * Disabled goes before the value: thumb and both track colours are then the same, so on and off
 * differ by the thumb's position alone.
 */
function androidLook({ colors }: VessraTheme, value = false, disabled = false): Look {
  if (disabled) return { thumbColor: colors.inactive, trackColor: { true: colors.inactive, false: colors.inactive } };
  return {
    thumbColor: value ? colors.action : colors.neutralSoft,
    trackColor: { true: colors.actionSoft, false: colors.neutral },
  };
}

/** The platform's switch in Vessra's colours. */
export function Switch({ style, ...props }: Omit<SwitchProps, keyof Look>) {
  const theme = useVessraTheme();
  const look =
    platformVariant() === "ios"
      ? { trackColor: { true: theme.colors.action } }
      : androidLook(theme, props.value, props.disabled);
  // The caller's style comes last and can replace the margin.
  return <PlatformSwitch {...look} {...props} style={[{ marginHorizontal: 8 }, style]} />;
}
