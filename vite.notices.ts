import { existsSync, readdirSync, readFileSync } from "node:fs";
import { dirname } from "node:path";
import type { Plugin } from "vite";

const fonts = "lumbrel/assets/fonts";

const isLicence = (file: string) => /licen[cs]e|notice/i.test(file);

/** The folder of the package that a module belongs to. */
const packageOf = (module: string) => module.match(/^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/)?.[0];

const licencesIn = (folder: string) =>
  readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && isLicence(entry.name))
    .map((entry) => readFileSync(`${folder}/${entry.name}`, "utf8").trim());

/** What a package asks to be told to whoever gets a copy of it. What it has from others may lie in folders of its own. */
function noticeOf(folder: string, modules: string[]): string {
  const { name, version, license = "" } = JSON.parse(readFileSync(`${folder}/package.json`, "utf8"));
  const used = modules.filter((module) => packageOf(module) === folder).map(dirname);
  const texts = [...new Set([folder, ...used])].filter((one) => existsSync(one)).flatMap(licencesIn);
  return [`${name} ${version}`, ...(texts.length ? texts : [`Licence: ${license}`])].join("\n\n");
}

/** Writes the licences of all packages and fonts that the built app holds to /notices.txt, as they ask for. */
export function notices(): Plugin {
  return {
    name: "notices",
    apply: "build",
    generateBundle() {
      const modules = [...this.getModuleIds()];
      const packages = new Set(modules.map(packageOf).filter((folder) => folder !== undefined));
      const ofPackages = [...packages]
        .filter((folder) => existsSync(`${folder}/package.json`))
        .map((folder) => noticeOf(folder, modules));
      const ofFonts = readdirSync(fonts).filter(isLicence);
      const texts = [...ofPackages.sort(), ...ofFonts.map((file) => readFileSync(`${fonts}/${file}`, "utf8").trim())];
      const line = `\n\n${"-".repeat(80)}\n\n`;
      this.emitFile({ type: "asset", fileName: "notices.txt", source: `${texts.join(line)}\n` });
    },
  };
}
