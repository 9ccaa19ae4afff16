import { useTheme } from "~/lumbrel/src";

/** The ground of what belongs to a budget's period: grey once that is over. */
export function usePeriodBackgroundColor(isOver: boolean): string {
  const { colors, mode } = useTheme();
  if (isOver) return colors.inactive;
  return mode === "dark" ? colors.alternateBackground : colors.accent;
}
