/*
 * Draws an office building with a door, in front of a taller one with windows.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The front wall's second contour empties the inside but goes round the door frame, which
 * therefore stays filled, with an opening 1.5 wide.
 */
function CompanySVG({ size = 28, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M1.25 6.25H11.75V19.75H7.5V19H7.25V16.25H5.75V19H5.5V19.75H1.25ZM4.25 18.25V14.75H8.75V18.25H10.25V7.75H2.75V18.25Z",
        "M18.75 0.25H8.25V6.25H9.75V1.75H17.25V18.25H11.75V19.75H18.75Z",
        "M9 9H4V10.5H9Z",
        "M9 11.85H4V13.35H9Z",
        "M16 3.25H11V4.75H16Z",
        "M16 7.25H13.5V8.75H16Z",
        "M16 11.25H13.5V12.75H16Z",
        "M16 15.25H13.5V16.75H16Z",
      ]}
    />
  );
}

export { CompanySVG as CompanyIcon, CompanySVG as default };
