import type { Types } from "~/generated/api";
import { connection } from "../connection";
import type { Fields } from "../features";
import type { Store } from "../store";

const projects = ["Lighthouse film", "Harbour museum", "Ferry timetable", "Studio"];

export function seed(store: Store) {
  const company = store.entity("Company", 1);
  const description = "What was it for?";
  store.entity("TagType", 1, { company, name: "Business purpose", description, kind: "NOTE" });
  const project = store.entity("TagType", 2, { company, name: "Project", description: "", kind: "CUSTOM_SELECTOR" });
  for (const [index, value] of projects.entries()) store.entity("TagValue", index + 1, { tagType: project, value });
}

/** The fields that the company asks for with each purchase. The project may be left open. */
export function addTags(store: Store, transaction: number, note: string | null): Types["TransactionTag"][] {
  const project = store.entity("TagValue", 1 + (transaction % projects.length));
  return [
    store.entity("TransactionTag", transaction * 2 - 1, {
      tagType: store.entity("TagType", 1),
      isRequired: true,
      note,
    }),
    store.entity("TransactionTag", transaction * 2, {
      tagType: store.entity("TagType", 2),
      isRequired: false,
      selectedTagValues: connection(note ? [project] : []),
    }),
  ];
}

export const isCompleted = ({ note, selectedTagValues, selectedUsers }: Types["TransactionTag"]): boolean =>
  Boolean(note || selectedTagValues?.edges?.length || selectedUsers?.edges?.length);

export const fields: Fields = {
  TransactionTag: { isCompleted },
  TagType: {
    tagValues: (tagType, page, { store }) =>
      connection(
        store.all("TagValue").filter((value) => value.tagType === tagType),
        page,
      ),
  },
};
