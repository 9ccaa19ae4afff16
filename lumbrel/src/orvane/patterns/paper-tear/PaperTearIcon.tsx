import { platformVariant } from "~/platform/device";
import { Path, Svg } from "~/platform/svg";
import { useOrvaneTheme } from "../../theme/orvaneTheme";

const notch = 38.3;
const drawEdge = () =>
  Array.from({ length: 10 }, (_, n) => `L${(notch * (n + 0.5)).toFixed(2)} 4.4L${(notch * (n + 1)).toFixed(2)} 16`);
const edge = `M0 16${drawEdge().join("")}`;

/** The lowest strip of a sheet of paper. Only where it is torn has it an outline. */
export function PaperTearIcon({ testID }: { testID?: string }) {
  const { colors, mode } = useOrvaneTheme();
  const isOutlined = mode === "dark" || platformVariant() === "android";
  return (
    <Svg viewBox="0 0 375 21.4" style={{ width: "100%", aspectRatio: 375 / 21.4 }} testID={testID}>
      <Path d={`${edge}V0H0Z`} fill={colors.surfaceContentPaper} />
      {isOutlined && <Path d={edge} fill="none" stroke={colors.strokePrimary} />}
    </Svg>
  );
}
