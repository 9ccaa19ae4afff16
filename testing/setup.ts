import { afterEach, vi } from "vitest";
import { patience } from "./patience";
import { cleanUpRendered } from "./render";

afterEach(cleanUpRendered);

/** Warnings of libraries about what is meant to be so. Anything else on the console deserves a look. */
const expected = [
  "Non-serializable values were found in the navigation state", // functions among them: no route is ever stored
  "The 'navigation' object hasn't been initialized yet", // what is tested opens a screen, and the test has drawn none
  "Unknown query named", // a change loads screens anew that the test hasn't opened
  "Cannot find single active touch", // touches that a test makes lack what a browser knows of real ones
];

for (const level of ["warn", "error"] as const) {
  const write = console[level];
  console[level] = (...values: unknown[]) => {
    if (!expected.some((text) => String(values[0]).startsWith(text))) write(...values);
  };
}

// The runner's own second isn't enough, and there is no setting for it.
const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === "number" ? options : { timeout: patience, ...options });
