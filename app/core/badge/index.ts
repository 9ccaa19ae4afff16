/** How much waits for somebody. */

export { BadgeHandler } from "./BadgeHandler";
export { useAllCompaniesTodos } from "./useAllCompaniesTodos";
