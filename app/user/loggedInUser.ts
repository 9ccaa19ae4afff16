import { observable } from "~/platform/observable";
import type { StartupUser } from "./startupQuery";

/** Whoever is signed in, or null. */
export const loggedInUser = observable<StartupUser | null>(null);

/** Why it couldn't be found out who that is, or that the app's own code for it is missing. It stands until the next try. */
export const startUpFailure = observable<{ error: unknown; lacksCode?: boolean } | null>(null);
