/*
 * Shows `TagFields` inside the demo app with made-up fields of all three kinds, once editable and
 * once locked. `field` builds each model, and `Fields` renders both stories from the same two
 * lists.
 */
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { TagUpdateMethod } from "../../schemaEnums";
import { DemoCoreApp } from "../../testing/DemoCoreApp";
import { TagFields } from "../TagFields";
import type { TagFieldModel } from "../tagFieldModels";

export default { title: "Pellion/TagFields" };

const values = (...texts: string[]) => texts.map((value) => ({ id: value, value }));

/**
 * The name doubles as the id of the tag type, which `TagFields` uses as key, so names must differ
 * within a story. `content` is spread last to override the defaults; the cast means its shape
 * isn't checked.
 */
function field(name: string, kind: TagFieldModel["kind"], content: object = {}): TagFieldModel {
  const tag = {
    id: name,
    tagType: { id: name, name, description: "" },
    isRequired: false,
    isCompleted: true,
    suggestedTagValues: [],
    selectedUsersCount: 0,
    ...content,
  };
  return { kind, tag } as TagFieldModel;
}

/**
 * Both flags are needed to be counted: two of the three required fields below have them, so the
 * header reads "(2 Required*)".
 */
const missing = { isRequired: true, isCompleted: false };
const required = [
  field("Business purpose", "NOTE", missing),
  field("Cost Center", "CUSTOM_SELECTOR", missing),
  field("Category", "CUSTOM_SELECTOR", {
    isRequired: true,
    selectedTagValues: values("Travel"),
    updateMethod: TagUpdateMethod.AUTO,
  }),
];
/**
 * One name with a count of 3 leaves two others, which are shown as "+2".
 */
const others = [
  field("Labels", "CUSTOM_SELECTOR", {
    selectedTagValues: values("Reusable, but only by those who know how", "Insured"),
  }),
  field("Attendees", "USER_SELECTOR", { selectedUsers: ["Mina Osei"], selectedUsersCount: 3 }),
];

const Fields = ({ isLocked }: { isLocked?: boolean }) => (
  <DemoCoreApp>
    <ScrollView>
      <TagFields tags={[required, others]} tagCallback={logPress} budgetName="Studio operations" isLocked={isLocked} />
    </ScrollView>
  </DemoCoreApp>
);

/** The fields of a purchase, a reimbursement or a card. */
export const _Default = () => <Fields />;

export const Locked = () => <Fields isLocked />;
