/*
 * Hands `Drawing` two paths in an 18 by 16 box, an outlined body and a dot of radius 1.15. Without
 * a `size` it is 26, and `color` goes on as given, undefined included.
 */
import { Drawing, type IconProps } from "./Drawing";

function WalletSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 18 16"
      color={color}
      paths={[
        "M2.6 1.3H15.2A0.65 0.65 0 0 0 15.2 0H2.6A2.6 2.6 0 0 0 0 2.6V13.4A2.6 2.6 0 0 0 2.6 16H15.4A2.6 2.6 0 0 0 18 13.4V5A2.6 2.6 0 0 0 15.4 2.4H4.85A0.65 0.65 0 1 0 4.85 3.7H15.4A1.3 1.3 0 0 1 16.7 5V13.4A1.3 1.3 0 0 1 15.4 14.7H2.6A1.3 1.3 0 0 1 1.3 13.4V2.6A1.3 1.3 0 0 1 2.6 1.3Z",
        "M12.25 9.2a1.15 1.15 0 1 0 2.3 0a1.15 1.15 0 1 0 -2.3 0Z",
      ]}
    />
  );
}

export { WalletSVG as WalletIcon, WalletSVG as default };
