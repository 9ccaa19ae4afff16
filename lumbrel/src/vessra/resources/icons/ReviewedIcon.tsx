/*
 * Draws an open eye at a fixed 24 by 25. The first path holds the outer and inner edge of the
 * lids; the second is a pupil of radius 4 with a round bite of radius 1.5 at the upper right, as a
 * glint.
 */
import type { SvgProps } from "~/platform/svg";
import { Drawing } from "./Drawing";

type Props = { fillColor?: string | null; style?: SvgProps["style"] };

/**
 * The default for `style` steps in for undefined only, so a null from the caller is passed on as
 * it is.
 */
function ReviewedSVG({ fillColor, style = {} }: Props) {
  return (
    <Drawing
      width={24}
      height={25}
      viewBox="0 0 24 25"
      color={fillColor}
      themeColor="basicSoft"
      style={style}
      paths={[
        "M0.14 12.8A1.83 1.83 0 0 0 0.57 13.53A41.12 41.12 0 0 0 3.17 15.93A19.19 19.19 0 0 0 5.83 17.82A12.18 12.18 0 0 0 18.17 17.82A19.19 19.19 0 0 0 20.83 15.93A34.9 34.9 0 0 0 23.44 13.52A2.34 2.34 0 0 0 23.43 10.47A41.12 41.12 0 0 0 20.83 8.07A19.19 19.19 0 0 0 18.17 6.18A12.18 12.18 0 0 0 5.83 6.18A19.19 19.19 0 0 0 3.17 8.07A34.9 34.9 0 0 0 0.56 10.48A1.94 1.94 0 0 0 0.14 11.2A2.35 2.35 0 0 0 0.14 12.8ZM1.66 12.5A39.41 39.41 0 0 0 4.13 14.78A17.71 17.71 0 0 0 6.58 16.52A10.68 10.68 0 0 0 17.42 16.52A17.71 17.71 0 0 0 19.87 14.78A39.41 39.41 0 0 0 22.34 12.5A0.85 0.85 0 0 0 22.34 11.5A39.41 39.41 0 0 0 19.87 9.22A17.71 17.71 0 0 0 17.42 7.48A10.68 10.68 0 0 0 6.58 7.48A17.71 17.71 0 0 0 4.13 9.22A39.41 39.41 0 0 0 1.66 11.5A0.85 0.85 0 0 0 1.66 12.5Z",
        "M13.57 8.32A1.5 1.5 0 1 0 15.68 10.43A4 4 0 1 1 13.57 8.32Z",
      ]}
    />
  );
}

export { ReviewedSVG as ReviewedIcon, ReviewedSVG as default };
