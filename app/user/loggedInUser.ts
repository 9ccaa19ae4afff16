import { observable } from "~/platform/observable";
import type { StartupUser } from "./startupQuery";

/** Whoever is signed in, or null. */
export const loggedInUser = observable<StartupUser | null>(null);

/** Why it couldn't be found out who that is. It stands until the backend is asked again. */
export const startUpFailure = observable<{ error: unknown } | null>(null);
