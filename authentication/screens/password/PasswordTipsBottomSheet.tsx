/*
 * Fills the shared tips sheet with two fixed pieces of advice on passwords, and gives it a button
 * to finish.
 */
import { TipsBottomSheet } from "../TipsBottomSheet";

const tips = [
  {
    title: "Four to five random, nonsense words",
    text: "Long, simple passwords are more secure than short, complex passwords",
  },
  { title: "Unique", text: "Reused passwords are less secure" },
];

/** What makes a password hard to guess. */
export const PasswordTipsBottomSheet = () => <TipsBottomSheet title="Password tips" tips={tips} doneButton />;
