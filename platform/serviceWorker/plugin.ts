import { createHash } from "node:crypto";
import { readdirSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { build, type Plugin, type Rolldown } from "vite";

/** Larger files that are loaded on demand (text recognition, documents) are kept only once somebody used them. */
const largestKept = 300_000;
const neverKeptAhead = /\.(map|wasm)$/; // the decoders are of no use without the larger files

/** Builds the service worker as /sw.js, tells it the files to keep, and writes the build's version to /version.json. */
export function serviceWorker(): Plugin {
  return {
    name: "service-worker",
    apply: "build",
    config: () => ({ build: { rolldownOptions: { input: { main: "index.html" } } } }),
    generateBundle: {
      order: "post",
      async handler(_, bundle) {
        const worker = await buildWorker();
        const appCode = codeOfApp(bundle);
        const kept = Object.values(bundle).filter(
          (file) => isKept(file) && (file.type === "asset" || appCode.has(file)),
        );
        const files = ["/", ...kept.map(pathOf), ...publicFiles()].sort();
        const version = versionOf(bundle, worker);
        const source = worker
          .replaceAll("__FILES__", JSON.stringify(files))
          .replaceAll("__VERSION__", JSON.stringify(version));
        this.emitFile({ type: "asset", fileName: "sw.js", source });
        this.emitFile({ type: "asset", fileName: "version.json", source: JSON.stringify({ version }) });
      },
    },
  };
}

/** One script without imports: not all browsers take a module for a service worker. */
async function buildWorker(): Promise<string> {
  const entry = fileURLToPath(new URL("./worker.ts", import.meta.url));
  const built = await build({
    configFile: false,
    publicDir: false,
    logLevel: "warn",
    build: { write: false, lib: { entry, formats: ["iife"], name: "worker" } },
  });
  const [output] = [built].flat() as Rolldown.RolldownOutput[];
  return output!.output[0].code;
}

type BuiltFile = Rolldown.OutputAsset | Rolldown.OutputChunk;

const pathOf = ({ fileName }: BuiltFile) => `/${fileName}`;

function isKept(file: BuiltFile) {
  if (!file.fileName.startsWith("assets/") || neverKeptAhead.test(file.fileName)) return false;
  const size = file.type === "chunk" ? file.code.length : file.source.length;
  return size <= largestKept || (file.type === "chunk" && !file.isDynamicEntry);
}

const forDevelopers = ["gallery/", "app/developerGateway/"].map((folder) =>
  fileURLToPath(new URL(`../../${folder}`, import.meta.url)),
);

/** All code that can be reached without the tools that nobody but developers opens. */
function codeOfApp(bundle: Rolldown.OutputBundle) {
  const code = new Set<BuiltFile>();
  const add = (name: string) => {
    const file = bundle[name];
    if (file?.type !== "chunk" || code.has(file)) return;
    if (forDevelopers.some((folder) => file.facadeModuleId?.startsWith(folder))) return;
    code.add(file);
    for (const next of [...file.imports, ...file.dynamicImports]) add(next);
  };
  for (const [name, file] of Object.entries(bundle)) if (file.type === "chunk" && file.isEntry) add(name);
  return code;
}

const publicFiles = () => readdirSync("public").map((name) => `/${name}`);

/** Changes with every change of the app. File names hold their contents' hashes; the page and the worker don't. */
function versionOf(bundle: Rolldown.OutputBundle, worker: string) {
  const hash = createHash("sha256").update(worker);
  for (const file of Object.values(bundle).sort((a, b) => (a.fileName < b.fileName ? -1 : 1))) {
    hash.update(file.fileName);
    if (!file.fileName.startsWith("assets/")) hash.update(file.type === "chunk" ? file.code : file.source);
  }
  return hash.digest("hex").slice(0, 12);
}
