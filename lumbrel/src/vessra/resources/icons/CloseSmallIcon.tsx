/*
 * Draws a small cross from two bars, kept as separate paths because one even-odd path would leave
 * their crossing empty.
 */
import { Drawing, type IconProps } from "./Drawing";

function CloseSmallSVG({ size = 20, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      testID="CloseSmallSVG"
      paths={["M14.53 13.47L6.53 5.47L5.47 6.53L13.47 14.53Z", "M6.53 14.53L14.53 6.53L13.47 5.47L5.47 13.47Z"]}
    />
  );
}

export { CloseSmallSVG as CloseSmallIcon, CloseSmallSVG as default };
