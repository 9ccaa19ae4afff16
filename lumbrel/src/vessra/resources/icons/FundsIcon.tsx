/*
 * Draws a slanted dollar sign at a fixed size, by default in the theme's action colour, and can
 * centre it in a square.
 */
import { View } from "react-native";
import { Drawing } from "./Drawing";

/**
 * The viewBox equals the canvas, so one path unit is one layout unit.
 */
function FundsSVG({ color, square = false }: { color?: string | null; square?: boolean }) {
  const sign = (
    <Drawing
      width={15}
      height={24}
      viewBox="0 0 15 24"
      color={color}
      themeColor="action"
      paths={[
        "M10.33 0.35L9.71 0.24A0.94 0.94 0 0 0 8.63 1L8.45 1.99A0.94 0.94 0 0 0 9.21 3.08L9.83 3.18A0.94 0.94 0 0 0 10.92 2.42L11.09 1.43A0.94 0.94 0 0 0 10.33 0.35Z",
        "M10.59 4.29L8.12 3.86L7.5 7.41L9.96 7.85Z",
        "M11 10.23H13.1A3.56 3.56 0 0 0 11.84 7.54A4.38 4.38 0 0 0 8.97 6.5H6.63A4.38 4.38 0 0 0 3.76 7.54A3.48 3.48 0 0 0 3.76 12.91A4.38 4.38 0 0 0 6.63 13.95H8.97A2.28 2.28 0 0 1 10.46 14.48A1.39 1.39 0 0 1 10.46 16.67A2.28 2.28 0 0 1 8.97 17.2H6.63A2.28 2.28 0 0 1 5.14 16.67A1.46 1.46 0 0 1 4.6 15.57H2.5A3.56 3.56 0 0 0 3.76 18.26A4.38 4.38 0 0 0 6.63 19.3H8.97A4.38 4.38 0 0 0 11.84 18.26A3.48 3.48 0 0 0 11.84 12.89A4.38 4.38 0 0 0 8.97 11.85H6.63A2.28 2.28 0 0 1 5.14 11.32A1.39 1.39 0 0 1 5.14 9.13A2.28 2.28 0 0 1 6.63 8.6H8.97A2.28 2.28 0 0 1 10.46 9.13A1.46 1.46 0 0 1 11 10.23Z",
        "M8.1 18.39L5.64 17.95L5.21 20.4L5.74 23.91L5.97 23.95L7.67 20.84Z",
      ]}
    />
  );
  // Without the square the sign takes up just 15 by 24 in the layout.
  if (!square) return sign;
  // The 32 by 32 box leaves 8.5 free on each side and 4 above and below, so the sign lines up with
  // square icons of that size.
  return <View style={{ width: 32, height: 32, alignItems: "center", justifyContent: "center" }}>{sign}</View>;
}

export { FundsSVG as FundsIcon, FundsSVG as default };
