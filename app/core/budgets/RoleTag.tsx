import { Tag } from "~/lumbrel/src/vessra/misc/Tag";

/** What somebody is in a budget. */
export const RoleTag = ({ isOwner }: { isOwner?: boolean | null }) =>
  isOwner ? <Tag.Primary text="Owner" /> : <Tag.Neutral text="Member" />;
