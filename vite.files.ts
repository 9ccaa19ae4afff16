import { fileURLToPath } from "node:url";
import type { Plugin, Rolldown } from "vite";

/** The screens by which most people come in, from the login to the tabs and at every unlocking. */
const wayIn = ["chooseAuth/ChooseAuthTypeScreen", "pin/PinSetScreen", "pin/PinConfirmScreen", "pin/PinRequestScreen"];

/** Tells what these screens are made of. */
function findCodeOfWayIn() {
  const code = new Set<string>();
  return (id: string, context: Rolldown.ChunkingContext): boolean => {
    const add = (module: string) => {
      if (code.has(module)) return;
      code.add(module);
      const info = context.getModuleInfo(module);
      if (!info) throw new Error(`vite.files.ts names ${module}, which is not part of the app`);
      info.importedIds.forEach(add);
    };
    if (code.size === 0) {
      for (const name of wayIn) add(fileURLToPath(new URL(`authentication/screens/${name}.tsx`, import.meta.url)));
    }
    return code.has(id);
  };
}

/**
 * The files of the built app: few, since a phone asks for a hundred small ones much longer than for some large ones.
 * Each holds all that its modules import, unless one above it does. Files that need each other could not start.
 */
export function filesOfApp(): Rolldown.OutputOptions["codeSplitting"] {
  const isForWayIn = findCodeOfWayIn();
  return {
    groups: [
      { name: "start", tags: ["$initial"], includeDependenciesRecursively: false, priority: 4 },
      { name: (id, context) => (isForWayIn(id, context) ? "wayIn" : null), debugName: "wayIn", priority: 3 },
      {
        name: "common",
        test: /^(?!.*\/(zathen|__stories__|gallery|developerGateway)\/)/,
        minShareCount: 2,
        priority: 2,
      },
      { name: (id) => id.match(/\/zathen\/([^/]+)\//)?.[1] ?? null, debugName: "features", priority: 1 },
    ],
  };
}

/** Fails a build of which two files import each other: one of them would run before what it stands on is there. */
export const refuseCircles: Plugin = {
  name: "refuse-circles",
  generateBundle(_, bundle) {
    const done = new Set<string>();
    const visit = (name: string, way: string[]) => {
      if (way.includes(name)) this.error(`Files of the app import each other: ${[...way, name].join(" > ")}`);
      const file = bundle[name];
      if (done.has(name) || file?.type !== "chunk") return;
      for (const next of file.imports) visit(next, [...way, name]);
      done.add(name);
    };
    for (const name of Object.keys(bundle)) visit(name, []);
  },
};

/**
 * Lets Chromium compile the files that everybody needs while they arrive, and not each function when it is called. It
 * heeds these words only as the first ones of a file, and Vite puts a line of its own before a banner.
 */
export const compileAtOnce: Plugin = {
  name: "compile-at-once",
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type !== "chunk" || !["main", "wayIn"].includes(file.name)) continue;
        file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
      }
    },
  },
};
