import { execFileSync } from "node:child_process";
import { preview } from "vite";
import type { TestProject } from "vitest/node";

/** Builds the app and serves it with the demo company for as long as the journeys run. */
export default async function serve(project: TestProject) {
  // A process of its own, since the test runner's environment would make it a build for tests.
  const env = { ...process.env, NODE_ENV: "production" };
  execFileSync("node_modules/.bin/vite", ["build", "--logLevel", "warn"], { stdio: "inherit", env });
  const server = await preview({ preview: { port: 0, host: "localhost" }, logLevel: "warn" });
  project.provide("address", server.resolvedUrls?.local[0] ?? "");
  return () => server.close();
}

declare module "vitest" {
  interface ProvidedContext {
    address: string;
  }
}
