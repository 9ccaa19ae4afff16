import { sortBy, startCase } from "es-toolkit";
import { type ComponentType, lazy } from "react";
import type { AboutStories } from "./aboutStories";

/** A file of stories in the Component Story Format: what they are about, and one component for each story. */
type StoryFile = { default: { title: string }; [story: string]: unknown };

export type Story = {
  /** "Title/Of the file--ExportName" */
  id: string;
  title: string;
  /** The title's last part names what is shown, those before it the family, such as "Vessra / fields". */
  component: string;
  family: string;
  name: string;
  notes?: string;
  /** Its code is loaded when it is first shown. */
  Component: ComponentType;
};

// The stories stand beside what they show. Vite reads these patterns, so they can't share a constant.
const files = import.meta.glob<StoryFile>("../{app,authentication,lumbrel,platform,zathen}/**/*.stories.tsx");
const abouts = import.meta.glob<AboutStories>("../{app,authentication,lumbrel,platform,zathen}/**/*.stories.tsx", {
  query: "?about",
  import: "default",
  eager: true,
});

function storiesOf([path, { title, stories }]: [path: string, AboutStories]): Story[] {
  const load = async (name: string) => ({ default: (await files[path]!())[name] as ComponentType });
  const parts = title.split("/");
  const place = { title, component: parts.at(-1) ?? title, family: parts.slice(0, -1).join(" / ") };
  return stories.map(({ name, storyName, notes }) => ({
    id: `${title}--${name}`,
    ...place,
    name: storyName ?? startCase(name),
    notes,
    Component: lazy(() => load(name)),
  }));
}

/** All stories by family and component, and those of a file in its order. */
export const stories: readonly Story[] = sortBy(Object.entries(abouts).flatMap(storiesOf), ["family", "component"]);
