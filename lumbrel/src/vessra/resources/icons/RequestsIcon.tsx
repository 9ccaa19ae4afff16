/*
 * Draws the paths of `dollarSignPage`, so a change to that list shows here too, without touching
 * this component.
 */
import { Drawing, type TestableIconProps } from "./Drawing";
import { dollarSignPage } from "./dollarSignPage";

function RequestsSVG({ size = 20, color, testID = "RequestsSVG" }: TestableIconProps) {
  return <Drawing size={size} color={color} testID={testID} paths={dollarSignPage} />;
}

export { RequestsSVG as RequestsIcon, RequestsSVG as default };
