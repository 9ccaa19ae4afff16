/*
 * Draws two overlapping discs, the lens between them and a tiny mark at the lower right, in fixed
 * colours that ignore the theme.
 */
import { Circle, Path, Svg } from "~/platform/svg";

/**
 * The lens has its tips at x 14, midway between the centres 8.65 and 19.35, so moving a disc means
 * redrawing it.
 */
function MasterCardSVG({ size = 30 }: { size?: number }) {
  return (
    <Svg width={1.33 * size} height={size} viewBox="0 0 28 18" fill="none">
      <Circle cx={8.65} cy={8.97} r={8.65} fill="#EB001B" />
      <Circle cx={19.35} cy={8.97} r={8.65} fill="#F79E1B" />
      <Path d="M14 2.17A8.65 8.65 0 0 0 14 15.77A8.65 8.65 0 0 0 14 2.17Z" fill="#FF5F00" />
      <Path
        d="M27.3 14H27V14.09H27.1V14.34H27.19V14.09H27.3ZM27.38 14H27.45L27.56 14.17L27.67 14H27.74V14.34H27.65V14.2L27.56 14.34L27.47 14.2V14.34H27.38Z"
        fill="#F79E1B"
      />
    </Svg>
  );
}

export { MasterCardSVG as MasterCardIcon, MasterCardSVG as default };
