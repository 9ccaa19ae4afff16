/*
 * Draws, in lines, a hand below a card that bears a dollar sign, in the theme's basic colour.
 */
import { Drawing } from "./Drawing";

/**
 * The 25 by 22 box is fitted into a square: at size 32 the scale is 1.28, the line is 1.28 thick
 * and about 1.9 stays free above and below.
 */
function CardPaymentSVG({ size = 32 }: { size?: number }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 25 22"
      strokeWidth={1}
      paths={[
        "M17.1 1.57H22A1.5 1.5 0 0 1 23.5 3.07V10.57A1.5 1.5 0 0 1 22 12.07H15.5",
        "M14.4 1.57H7.6A1.5 1.5 0 0 0 6.1 3.07V7.6",
        "M17.9 5.1C17.6 4.3 16.8 3.9 15.76 3.9C14.5 3.9 13.6 4.4 13.6 5.35C13.6 7.4 18 6.3 18 8.4C18 9.4 17 9.9 15.76 9.9C14.6 9.9 13.7 9.4 13.5 8.6",
        "M15.76 1.6V3.9",
        "M15.76 9.9V10.6",
        "M0.5 10.5H2.4C3.4 10.5 4.3 10.1 5 9.4L6.7 7.7A1.75 1.75 0 0 1 9.3 10L7 12.9",
        "M9.2 12.07H12.9A1.5 1.5 0 0 1 12.9 15.07H9.8",
        "M12.9 15.07A1.5 1.5 0 0 1 12.4 18.05H9.4",
        "M12.2 18.05A1.48 1.48 0 0 1 11 21",
        "M11 21H0.5",
      ]}
    />
  );
}

export { CardPaymentSVG as CardPaymentIcon, CardPaymentSVG as default };
