/*
 * Draws a baseline, a handwritten zigzag above it and a slanted pen at the left.
 */
import { createIcon } from "../createIcon";

/**
 * The pen is two shapes, body and end, with a narrow gap left between them.
 */
export const SignatureIcon = createIcon("SignatureSVG", "iconPrimary", [
  { d: "M2 19H22V21H2Z" },
  {
    d: "M13.17 14.11L15.2 11.4A1 1 0 0 1 16.89 11.55L18.17 14.11L20.2 11.4A1 1 0 0 1 21.8 12.6L18.8 16.6A1 1 0 0 1 17.11 16.45L15.83 13.89L13.8 16.6A1 1 0 0 1 12.11 16.45L10.83 13.89L8.8 16.6A1 1 0 0 1 7.2 15.4L10.2 11.4A1 1 0 0 1 11.89 11.55Z",
  },
  { d: "M2.3 17L3.08 14.59L9.14 6.39L10.42 7.34L4.37 15.54Z" },
  { d: "M9.73 5.58L10.56 4.46A.8 .8 0 1 1 11.85 5.41L11.02 6.53Z" },
]);
export default SignatureIcon;
