import { execFileSync } from "node:child_process";
import { preview } from "vite";
import type { TestProject } from "vitest/node";

/** Builds the app and serves it as long as the journeys run, with a demo company for each of those that run at a time. */
export default async function serve(project: TestProject) {
  // A process of its own, since the test runner's environment would make it a build for tests.
  const env = { ...process.env, NODE_ENV: "production" };
  execFileSync("node_modules/.bin/vite", ["build", "--logLevel", "warn"], { stdio: "inherit", env });
  const serveOne = () => preview({ preview: { port: 0, host: "localhost" }, logLevel: "warn" });
  const servers = await Promise.all(Array.from({ length: Number(project.config.maxWorkers) }, serveOne));
  project.provide(
    "addresses",
    servers.map(({ resolvedUrls }) => resolvedUrls?.local[0] ?? ""),
  );
  return () => Promise.all(servers.map((server) => server.close()));
}

declare module "vitest" {
  interface ProvidedContext {
    addresses: string[];
  }
}
