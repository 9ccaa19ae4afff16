/*
 * Draws two arrows chasing each other in a neutral colour, with a round danger badge at the lower
 * right. Both colours come from the theme.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * The exclamation mark is cut out of the badge by the even-odd rule; without it the disc would be
 * solid, as its loops turn the same way.
 */
function SyncErrorSVG({ size = 20 }: { size?: number }) {
  const { colors } = useVessraTheme();
  return (
    <Svg width={size} height={size} fill="none">
      <Path
        d="M1.89 6.72A8.75 8.75 0 0 1 17.25 5.1V3H18.75V8.75H13V7.25H16.71A7.25 7.25 0 0 0 3.28 7.28Z"
        fill={colors.neutral}
      />
      <Path
        d="M1.25 17V11.25H7V12.75H3.29A7.25 7.25 0 0 0 8.62 17.12L8.33 18.59A8.75 8.75 0 0 1 2.75 14.9V17Z"
        fill={colors.neutral}
      />
      <Path
        d="M10 15a5 5 0 1 0 10 0a5 5 0 1 0 -10 0ZM15.68 14.83V11.67A0.63 0.63 0 0 0 14.43 11.67V14.83A0.63 0.63 0 0 0 15.68 14.83ZM14.37 18.18a0.68 0.68 0 1 0 1.36 0a0.68 0.68 0 1 0 -1.36 0Z"
        fill={colors.danger}
        fillRule="evenodd"
      />
    </Svg>
  );
}

export { SyncErrorSVG as SyncErrorIcon, SyncErrorSVG as default };
