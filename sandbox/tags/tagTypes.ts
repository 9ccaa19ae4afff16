import { GraphQLError } from "graphql";
import type { TagTypeKind, Types } from "~/generated/api";
import { connection } from "../connection";
import type { Feature, Fields } from "../features";
import type { Entity, Store } from "../store";

type TagType = Entity<"TagType">;
type Options = Types["TagType"] & {
  values?: string[];
  /** The only budgets that ask for it. */
  budgets?: number[];
};
type Seed = [number: number, company: number, kind: TagTypeKind, name: string, description: string, options: Options];

const required: Options = { isRequired: true };
const withDefaults: Options = { defaultScopes: ["global"] };

const tagTypes: Seed[] = [
  [1, 1, "NOTE", "Business purpose", "What was it for?", required],
  [
    2,
    1,
    "CUSTOM_SELECTOR",
    "Project",
    "",
    {
      ...withDefaults,
      allowCustomValues: true,
      values: ["Lighthouse film", "Harbour museum", "Ferry timetable", "Studio"],
    },
  ],
  [
    3,
    1,
    "CUSTOM_SELECTOR",
    "Category",
    "As in the books",
    {
      ...required,
      ...withDefaults,
      values: ["Travel", "Meals", "Software", "Office supplies", "Props and rentals", "Advertising"],
    },
  ],
  [4, 1, "USER_SELECTOR", "Attendees", "Who was there?", { multiSelect: true, budgets: [4, 5] }],
  [
    5,
    1,
    "CUSTOM_SELECTOR",
    "Labels",
    "As many as fit",
    { multiSelect: true, values: ["Reusable", "Client pays", "Insured"] },
  ],
  [6, 2, "NOTE", "Note", "", {}],
];

const budgetsOf = new WeakMap<object, Entity<"Budget">[]>();

export function seed(store: Store) {
  let lastValue = 0;
  for (const [number, company, kind, name, description, { values = [], budgets, ...options }] of tagTypes) {
    const tagType = store.entity("TagType", number, {
      company: store.entity("Company", company),
      kind,
      name,
      description,
      isRequired: false,
      isGlobal: !budgets,
      multiSelect: false,
      allowCustomValues: false,
      defaultScopes: [],
      deleted: false,
      ...options,
    });
    if (budgets) {
      budgetsOf.set(
        tagType,
        budgets.map((budget) => store.entity("Budget", budget)),
      );
    }
    for (const value of values) {
      lastValue += 1;
      store.entity("TagValue", lastValue, { tagType, value, deleted: false, qboBillable: value === "Client pays" });
    }
  }
}

/** The fields that something has which is paid from this budget. */
export const tagTypesFor = (store: Store, budget: Types["Budget"] | null | undefined): TagType[] =>
  store
    .all("TagType")
    .filter(
      (type) =>
        type.company === budget?.company &&
        !type.deleted &&
        (type.isGlobal || budgetsOf.get(type)?.some((one) => one === budget)),
    );

export const valuesOf = (store: Store, tagType: unknown): Entity<"TagValue">[] =>
  store.all("TagValue").filter((value) => value.tagType === tagType && !value.deleted);

export const isSameText = (one: string | null | undefined, other: string): boolean =>
  (one ?? "").trim().toLowerCase() === other.trim().toLowerCase();

const includes = (text: string | null | undefined, search: string | null | undefined) =>
  (text ?? "").toLowerCase().includes((search ?? "").trim().toLowerCase());

export const fields: Fields = {
  Company: {
    tagTypes(company, { search, deleted, sortOrder, ...page }, { store }) {
      const found = store
        .all("TagType")
        .filter(
          (type) => type.company === company && includes(type.name, search) && !(deleted === false && type.deleted),
        );
      const ordered = found.sort((one, other) => one.name!.localeCompare(other.name!));
      return connection(sortOrder === "DESC" ? ordered.reverse() : ordered, page);
    },
  },
  TagType: {
    tagValues: (tagType, { search, budgetId, tagId, ...page }, { store }) =>
      connection(
        valuesOf(store, tagType).filter(({ value }) => includes(value, search)),
        page,
        ({ value, id }) => [value ?? "", id],
      ),
  },
  Mutation: {
    createTagValue(_, { input }, { store, user }) {
      const tagType = store.find("TagType", input.tagTypeId);
      const value = input.value.trim();
      if (tagType.company !== user.company || !tagType.allowCustomValues) throw new GraphQLError("not_authorized");
      if (!value) throw new GraphQLError("Validation Error: the value is empty");
      const node =
        valuesOf(store, tagType).find((known) => isSameText(known.value, value)) ??
        store.add("TagValue", { tagType, value, deleted: false });
      return { tagType, newTagValueEdge: { cursor: "", node } };
    },
  },
};

export const visible: Feature["visible"] = {
  TagType: () => true,
  TagValue: ({ tagType }, viewer) => tagType?.company === viewer.user.company,
};
