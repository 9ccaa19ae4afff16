import { keyValueStore } from "~/platform/keyValueStore";
import { CorvenaPrompt } from "../appEnums";

const mostDismissals = 2;

/**
 * Whether this person, who wants to leave the question for their address, has done so too often. If not, this time counts:
 * after the last one their company's address is taken.
 */
export async function userHasDismissedTooManyTimes(userId: string): Promise<boolean> {
  const key = `${CorvenaPrompt.ADDRESS_PROMPT} ${userId}`;
  const count = Number(await keyValueStore.getItem(key)) || 0;
  if (count >= mostDismissals) return true;
  await keyValueStore.setItem(key, String(count + 1));
  return false;
}

/** What they are told then. */
export const defaultAddressWillBeUsed = {
  title: "Company address will be used",
  message: "You can change this later by editing your user profile",
};
