/*
 * Checks what readAboutStories finds in the text of a file of stories.
 */
import { expect, test } from "vitest";
import { readAboutStories } from "./aboutStories";

test("a file's title, stories, names and notes are known without running it", () => {
  const source = `
/** Belongs to the helper, not to a story. */
const Row = () => null;
export default { title: "Plants/Watering can" };

export const _Default = () => <Row />;
/**
 * Pours on
 * a press.
 */
export function Full() {}
Full.storyName = "Filled up";
`;
  // toEqual treats an undefined property as missing, so _Default matches without a storyName or
  // notes.
  expect(readAboutStories(source)).toEqual({
    title: "Plants/Watering can",
    stories: [{ name: "_Default" }, { name: "Full", storyName: "Filled up", notes: "Pours on a press." }],
  });
});
