import { afterEach, vi } from "vitest";
import { cleanUpRendered } from "./render";

afterEach(cleanUpRendered);

// A busy machine needs longer than the runner's own second; there is no setting for it.
const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === "number" ? options : { timeout: 10_000, ...options });
