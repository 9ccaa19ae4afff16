/*
 * Draws an envelope whose outline stops short at the lower right, where a small padlock sits.
 */
import { createIcon } from "../createIcon";

/**
 * The padlock reaches x = 24, beyond the envelope's right edge at 22.
 */
export const MailLockIcon = createIcon("MailLockSVG", "iconPrimary", [
  {
    d: "M2 6a2.028 2.028 0 0 1 .006-.155c.056-.729.503-1.349 1.131-1.65A2 2 0 0 1 4 4H20a2 2 0 0 1 .863.195c.628.301 1.075.921 1.131 1.65A2.028 2.028 0 0 1 22 6v4H20V7.266L16.164 10H16v.117l-4 2.851L4 7.266V18H16v2H4a2 2 0 0 1-2-2ZM12 10.512L18.331 6H5.669ZM18 16a1 1 0 0 1 1-1V14a2 2 0 0 1 4 0v1a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H19a1 1 0 0 1-1-1ZM21 13a1 1 0 0 0-1 1v1h2V14a1 1 0 0 0-1-1Z",
    evenOdd: true,
  },
]);
export default MailLockIcon;
