import type { Types } from "~/generated/api";
import type { Rank } from "../connection";

/** Budgets outside of groups first, then group by group. */
export const byGroup = ({ name, id, lineage }: Types["Budget"]): Rank => [
  lineage?.map((group) => group.name).join(" / ") ?? "",
  name ?? "",
  id!,
];
