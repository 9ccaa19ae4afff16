import type { ComponentType } from "react";

/** A file of stories in the Component Story Format: what they are about, and one component for each story. */
type StoryFile = { default: { title: string }; [story: string]: unknown };

export type Story = { id: string; title: string; name: string; Component: ComponentType };

const files = import.meta.glob<StoryFile>("../{app,authentication,lumbrel,zathen}/**/*.stories.tsx");

/** All stories, which stand beside what they show. `id` is "Title/Of the file--Name". */
export async function loadStories(): Promise<Story[]> {
  const loaded = await Promise.all(Object.values(files).map((load) => load()));
  return loaded
    .flatMap(({ default: { title }, ...stories }) =>
      Object.entries(stories).map(([name, Component]) => ({
        id: `${title}--${name}`,
        title,
        name,
        Component: Component as ComponentType,
      })),
    )
    .sort((a, b) => a.id.localeCompare(b.id));
}
