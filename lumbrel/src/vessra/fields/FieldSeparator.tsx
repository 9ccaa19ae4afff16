/*
 * Draws a `Divider` for form rows, in the theme's soft neutral colour and inset by 16 unless told
 * otherwise.
 */
import type { ColorValue } from "react-native";
import { Divider } from "../misc/Divider";
import { useVessraTheme } from "../theme/vessraTheme";

/** The rule under a form row. */
export function FieldSeparator({ color, inset = 16 }: { color?: ColorValue; inset?: number }) {
  const { colors } = useVessraTheme();
  return <Divider color={color ?? colors.neutralSoft} inset={inset} />;
}
