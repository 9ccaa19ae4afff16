import { readFileSync } from "node:fs";
import type { Plugin } from "vite";

/** What the gallery tells of a file of stories before it loads their code. */
export type AboutStories = {
  title: string;
  /** `notes` is the comment above a story. */
  stories: { name: string; storyName?: string; notes?: string }[];
};

const query = "?about";

/** Gives `import about from "./Name.stories.tsx?about"`: a file's title and its stories' names without their code. */
export const aboutStories = (): Plugin => ({
  name: "about-stories",
  enforce: "pre",
  load(id) {
    if (!id.endsWith(query)) return;
    const file = id.slice(0, -query.length);
    const about = readAboutStories(readFileSync(file, "utf8"));
    if (!about.title) this.error(`${file} has no line such as: export default { title: "Group/Name" };`);
    return `export default ${JSON.stringify(about)}`;
  },
});

export function readAboutStories(source: string): AboutStories {
  const stories = source.matchAll(/(?:^\/\*\*((?:(?!\*\/).)*)\*\/\n)?^export (?:const|function) (\w+)/gms);
  const storyNames = new Map(
    Array.from(source.matchAll(/^(\w+)\.storyName = "(.*)";/gm), ([, key, name]) => [key, name]),
  );
  return {
    title: /^export default { title: "(.*)" };/m.exec(source)?.[1] ?? "",
    stories: Array.from(stories, ([, comment, name = ""]) => ({
      name,
      storyName: storyNames.get(name),
      notes: comment?.replace(/\s*\n \* ?/g, " ").trim(),
    })),
  };
}
