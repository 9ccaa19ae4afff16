/*
 * Shows a single story without the gallery's tree and toolbar, with story and theme taken from the
 * page's address.
 */
import { StrictMode } from "react";
import { AppRegistry } from "react-native";
import { rootElement } from "~/platform/page";
import { GalleryTheme } from "./Providers";
import { StoryCanvas } from "./StoryCanvas";
import { stories } from "./stories";

// One story alone, by the address: /gallery/canvas.html?story=Title--Name&theme=dark
const asked = new URLSearchParams(location.search);
/**
 * The id must match exactly. If none does, the canvas stays empty and the console lists the ids to
 * choose from.
 */
const story = stories.find(({ id }) => id === asked.get("story"));
if (!story) console.error(`Ask for one of these stories:\n${stories.map(({ id }) => id).join("\n")}`);

const Canvas = () => (
  <StrictMode>
    <GalleryTheme mode={asked.get("theme") === "dark" ? "dark" : "light"}>
      <StoryCanvas story={story} />
    </GalleryTheme>
  </StrictMode>
);

AppRegistry.registerComponent("Canvas", () => Canvas);
AppRegistry.runApplication("Canvas", { rootTag: rootElement() });
