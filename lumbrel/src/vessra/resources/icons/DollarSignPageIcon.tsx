/*
 * Draws a page with a dollar sign from a list of paths kept in its own module.
 */
import { Drawing, type IconProps } from "./Drawing";
import { dollarSignPage } from "./dollarSignPage";

function DollarSignPageSVG({ size = 26, color }: IconProps) {
  return <Drawing size={size} viewBox="0 0 20 20" color={color} paths={dollarSignPage} />;
}

export { DollarSignPageSVG as DollarSignPageIcon, DollarSignPageSVG as default };
