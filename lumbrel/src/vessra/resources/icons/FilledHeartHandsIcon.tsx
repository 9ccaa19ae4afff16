/*
 * Draws a filled heart above two open hands, with a colour for the heart and another for the
 * hands.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * The right hand mirrors the left: matching x values add up to 20.5, as 0.9 and 19.6 do. Each
 * string also serves as its React key, so no two may be equal.
 */
const hands = [
  "M0.9 20.4V11.75A1.25 1.25 0 0 1 3.4 11.75V15.4",
  "M3.4 15.4L4.3 14.2A1.3 1.3 0 0 1 6.4 15.7L5.9 16.5C6.7 17.3 7.1 18.2 7.1 20.4",
  "M19.6 20.4V11.75A1.25 1.25 0 0 0 17.1 11.75V15.4",
  "M17.1 15.4L16.2 14.2A1.3 1.3 0 0 0 14.1 15.7L14.6 16.5C13.8 17.3 13.4 18.2 13.4 20.4",
];
/**
 * Shared by heart and hands; as const keeps "round" a literal type instead of a plain string.
 */
const line = { strokeWidth: 1.5, strokeLinecap: "round", strokeLinejoin: "round" } as const;

type Props = { size?: number; heartFillColor?: string | null; heartLineColor?: string | null };

/**
 * The heart falls back to a fixed colour, the hands to the theme's basic one.
 */
function FilledHeartHandsSVG({ size = 20, heartFillColor, heartLineColor }: Props) {
  const { colors } = useVessraTheme();
  const heart = heartFillColor ?? "#F27F77";
  return (
    <Svg width={size} height={size} viewBox="0 0 21 22" fill="none">
      <Path
        d="M10.3 11.7L5 6.6C3.7 5.3 3.7 3.5 4.9 2.4C6.2 1.3 8.2 1.5 9.3 2.7L10.3 3.8L11.3 2.7C12.4 1.5 14.4 1.3 15.6 2.4C16.8 3.5 16.8 5.3 15.5 6.6Z"
        fill={heart}
        stroke={heart}
        {...line}
      />
      {hands.map((d) => (
        <Path key={d} d={d} stroke={heartLineColor ?? colors.basic} {...line} />
      ))}
    </Svg>
  );
}

export { FilledHeartHandsSVG as FilledHeartHandsIcon, FilledHeartHandsSVG as default };
