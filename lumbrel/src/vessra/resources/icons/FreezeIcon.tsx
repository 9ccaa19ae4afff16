import { Drawing, type IconProps } from "./Drawing";

/**
 * Three lines cross at about (12.28, 12) and make six arms, each with a small V near its end; a
 * new centre means moving all nine paths.
 */
function FreezeSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      strokeWidth={1.5}
      paths={[
        "M12.28 3V21",
        "M4.48 7.5L20.07 16.5",
        "M4.48 16.5L20.07 7.5",
        "M10.15 5.34L12.28 7L14.41 5.34",
        "M16.99 6.83L16.61 9.5L19.11 10.51",
        "M19.11 13.49L16.61 14.5L16.99 17.17",
        "M14.41 18.66L12.28 17L10.15 18.66",
        "M7.57 17.17L7.95 14.5L5.45 13.49",
        "M5.45 10.51L7.95 9.5L7.57 6.83",
      ]}
    />
  );
}

export { FreezeSVG as FreezeIcon, FreezeSVG as default };
