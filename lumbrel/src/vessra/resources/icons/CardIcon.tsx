/*
 * Draws a bank card sized, unless told otherwise, from the width of the device's screen.
 */
import { Dimensions } from "react-native";
import { Drawing, type TestableIconProps } from "./Drawing";

/**
 * Worked out once, when the module loads, so a later change of screen size leaves it as it was. A
 * screen 400 wide gives a card of 28 by 22.4, which keeps the 20 to 16 ratio of the viewBox.
 */
const defaultSize = 0.07 * Dimensions.get("screen").width;

function CardSVG({ size = defaultSize, color, testID = "CardSVG" }: TestableIconProps) {
  return (
    <Drawing
      width={size}
      height={0.8 * size}
      viewBox="0 0 20 16"
      color={color}
      testID={testID}
      paths={[
        "M18 0H2A2 2 0 0 0 0 2V14A2 2 0 0 0 2 16H18A2 2 0 0 0 20 14V2A2 2 0 0 0 18 0ZM18 1.5H2A0.5 0.5 0 0 0 1.5 2V4.25H18.5V2A0.5 0.5 0 0 0 18 1.5ZM18.5 5.75H1.5V14A0.5 0.5 0 0 0 2 14.5H18A0.5 0.5 0 0 0 18.5 14Z",
        "M11.2 8.25H4.6A0.75 0.75 0 1 0 4.6 9.75H11.2A0.75 0.75 0 0 0 11.2 8.25Z",
        "M8.8 10.95H4.6A0.75 0.75 0 0 0 4.6 12.45H8.8A0.75 0.75 0 0 0 8.8 10.95Z",
      ]}
    />
  );
}

export { CardSVG as CardIcon, CardSVG as default };
