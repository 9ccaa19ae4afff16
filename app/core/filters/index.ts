/** What lists are filtered by. */

export { FilterSelector } from "./FilterSelector";
