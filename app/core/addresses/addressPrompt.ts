import { keyValueStore } from "~/platform/keyValueStore";
import { CorvenaPrompt } from "../appEnums";

const mostDismissals = 2;

/**
 * Whether somebody who wants to leave the question for their address has done so too often. If not, this time counts:
 * after the last one their company's address is taken.
 */
export async function userHasDismissedTooManyTimes(): Promise<boolean> {
  const count = Number(await keyValueStore.getItem(CorvenaPrompt.ADDRESS_PROMPT)) || 0;
  if (count >= mostDismissals) return true;
  await keyValueStore.setItem(CorvenaPrompt.ADDRESS_PROMPT, String(count + 1));
  return false;
}
