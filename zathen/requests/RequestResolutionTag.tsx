/*
 * Maps a resolution to a tag; null, undefined and unknown values all read as awaiting approval.
 */
import { Tag } from "~/lumbrel/src";

/** How a request stands. */
export function RequestResolutionTag({ resolution }: { resolution: string | null | undefined }) {
  if (resolution === "APPROVED") return <Tag.Success text="Approved" />;
  if (resolution === "DENIED") return <Tag.Error text="Denied" />;
  return <Tag.Warning text="Awaiting approval" />;
}
