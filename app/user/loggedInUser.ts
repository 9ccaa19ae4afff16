import { observable } from "~/platform/observable";
import type { StartupUser } from "./startupQuery";

/** Whoever is signed in, or null. */
export const loggedInUser = observable<StartupUser | null>(null);
