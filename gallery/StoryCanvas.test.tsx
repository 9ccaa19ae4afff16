/*
 * Renders a story that throws and then a sound one into the same tree, to prove that an error does
 * not outlive its story.
 */
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { GalleryTheme } from "./Providers";
import { StoryCanvas } from "./StoryCanvas";
import type { Story } from "./stories";

const canvasWith = (id: string, Component: Story["Component"]) => (
  <GalleryTheme mode="light">
    <StoryCanvas story={{ id, title: id, component: id, family: "", name: id, Component }} />
  </GalleryTheme>
);

test("a story that fails says so, and leaves the next one alone", async () => {
  const logged = vi.spyOn(console, "error").mockReturnValue(undefined); // React tells it there as well
  const { rerender } = render(
    canvasWith("Broken", () => {
      throw new Error("No budget");
    }),
  );
  await expect.element(page.getByText("Error: No budget")).toBeVisible();
  // The id changes from Broken to Sound, and the canvas uses it as the boundary's key. React
  // therefore mounts a fresh boundary that holds no error.
  rerender(canvasWith("Sound", () => <Text>All is well</Text>));
  await expect.element(page.getByText("All is well")).toBeVisible();
  logged.mockRestore();
});
