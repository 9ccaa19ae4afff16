/*
 * Explains in a bottom sheet which kinds of PIN are not allowed, with an example of each, and
 * passes its closing on to onDismiss.
 */
import { TipsBottomSheet } from "../TipsBottomSheet";

const tips = [
  { title: "No sequential numbers", text: "Pins, such as 1234, 4567, etc. are not allowed" },
  { title: "No 4 Repeated numbers", text: "4 repeating numbers, such as 1111 or 4444, are not allowed" },
];

/** Which PINs are too easy to guess. */
export const PinTipsBottomSheet = ({ onDismiss }: { onDismiss?(): void }) => (
  <TipsBottomSheet title="Pin tips" tips={tips} height={304} onDismiss={onDismiss} />
);
