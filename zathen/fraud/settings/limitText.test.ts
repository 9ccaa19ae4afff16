/*
 * Checks two wordings of `limitText` in full: a daily limit on virtual cards, with "until
 * tomorrow" and "today", and a message that names neither, which gives the text for ordered cards
 * without a time.
 */
import { expect, test } from "vitest";
import { limitText } from "./limitText";

test.each([
  [
    "GraphQL error: DAILY virtual card limit reached",
    "We've noticed some unusual activity in the amount of virtual cards you're creating. To be safe, we've paused card creation until tomorrow.\n\nIf you need to create more virtual cards today, please contact customer support.",
  ],
  [
    "limit reached",
    "We've noticed some unusual activity in the amount of cards you're ordering. To be safe, we've paused card ordering.\n\nIf you need to order more cards, please contact customer support.",
  ],
])("%s", (message, text) => {
  expect(limitText(message)).toBe(text);
});
