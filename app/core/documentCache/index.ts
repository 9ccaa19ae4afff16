/** Documents that the phone keeps. */

export { clearLRUCacheVictims } from "./clearLRUCacheVictims";
