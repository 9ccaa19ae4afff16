import type { Theme } from "../../../theme/Theme";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { Drawing, type IconProps, type Shape } from "./Drawing";

type ColorToken = "iconPrimary" | "iconPrimaryInverse" | "iconDanger" | "iconInfo" | "iconSuccess" | "iconWarning";

/** A shape takes the icon's colour, unless it has a `color` of its own, which the caller's `fill` leaves alone. */
type IconShape = Shape & { color?: string | { token: ColorToken } };

/** Makes an icon that the caller may colour and that otherwise follows the theme. */
/* @__NO_SIDE_EFFECTS__ */ // so that a bundle leaves out the icons that it doesn't show
export function createIcon(
  drawingName: string,
  defaultColor: ColorToken,
  shapes: readonly IconShape[],
  defaults: { testID?: string } = {},
) {
  // biome-ignore lint/correctness/noComponentHookFactories: an icon is made once, when its module loads
  const Icon = ({ fill, testID = defaults.testID, size }: IconProps) => {
    const { colors }: Partial<Theme> = useOrvaneTheme(); // outside every theme there are no colours, and the drawing is black
    const paint = (color: IconShape["color"]) => {
      if (color === undefined) return fill ?? colors?.[defaultColor];
      return typeof color === "string" ? color : colors?.[color.token];
    };
    return (
      <Drawing
        testID={testID}
        size={size}
        shapes={shapes.map(({ color, ...shape }) => ({ ...shape, fill: paint(color) }))}
      />
    );
  };
  Icon.displayName = drawingName;
  return Icon;
}
