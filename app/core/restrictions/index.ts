/** What keeps somebody from spending. */

export { restrictionsOf } from "./useRestrictionBannersQuery";
