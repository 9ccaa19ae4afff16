/*
 * Draws the wordmark as a single path, so the letters share one colour. The slanted A at the end
 * has a second loop for its opening.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * `isDarkMode` comes from the caller and isn't read from the theme, so a dark screen has to pass
 * it.
 */
type Props = { width?: number; fill?: string | null; isDarkMode?: boolean };

/**
 * The height follows the width at 0.32, so 30 gives 9.6. A given `fill` wins over the mode; with
 * null or none, dark mode takes the theme's `textWhite` and light mode the fixed blue.
 */
function VisaSVG({ width = 30, fill, isDarkMode = false }: Props) {
  const { colors } = useVessraTheme();
  return (
    <Svg width={width} height={0.32 * width} viewBox="0 0 40 13" fill="none">
      <Path
        d="M4.37 7.23L3.86 0H0.01L0.92 13H4.78L12.54 0H8.69ZM13.94 0H17.65L14.22 13H10.51ZM24.97 4.02L24.84 4.52H28.55L28.68 4.02A2.85 2.85 0 0 0 27.87 1.12A3.94 3.94 0 0 0 26.36 0.26A6.51 6.51 0 0 0 22.69 0.26A6.82 6.82 0 0 0 19.18 2.49A4.2 4.2 0 0 0 18.38 4.02A2.85 2.85 0 0 0 19.2 6.93A3.94 3.94 0 0 0 20.71 7.79A5.71 5.71 0 0 0 22.47 8.05A1.48 1.48 0 0 1 23.47 8.38A0.57 0.57 0 0 1 23.66 8.98A1.06 1.06 0 0 1 23.16 9.57A2.2 2.2 0 0 1 21.42 9.82A1.13 1.13 0 0 1 20.98 9.57A0.57 0.57 0 0 1 20.79 8.98L20.92 8.48H17.21L17.08 8.98A2.85 2.85 0 0 0 17.89 11.88A3.94 3.94 0 0 0 19.4 12.74A6.51 6.51 0 0 0 23.07 12.74A6.82 6.82 0 0 0 26.58 10.51A4.2 4.2 0 0 0 27.38 8.98A2.85 2.85 0 0 0 26.56 6.07A3.94 3.94 0 0 0 25.05 5.21A5.71 5.71 0 0 0 23.29 4.95A1.48 1.48 0 0 1 22.29 4.62A0.57 0.57 0 0 1 22.09 4.02A1.06 1.06 0 0 1 22.6 3.43A2.2 2.2 0 0 1 24.34 3.18A1.13 1.13 0 0 1 24.78 3.43A0.57 0.57 0 0 1 24.97 4.02ZM38.86 0H34.99L27 13H30.86L31.87 11.37H35.99L36.13 13H40ZM35.47 5.5L35.75 8.58H33.58Z"
        fill={fill ?? (isDarkMode ? colors.textWhite : "#1A1F71")}
        fillRule="evenodd"
      />
    </Svg>
  );
}

export { VisaSVG as VisaIcon, VisaSVG as default };
