import type { TagFieldModel } from "~/app/core/tags";

/** What it was for, as one more custom field that everybody fills in. */
export const businessPurpose = (note: string): TagFieldModel => ({
  kind: "NOTE",
  tag: {
    id: "",
    isRequired: true,
    isCompleted: note !== "",
    note,
    tagType: { id: "", name: "Business purpose", description: "" },
  },
});
