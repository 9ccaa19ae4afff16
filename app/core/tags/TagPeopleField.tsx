import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { openScreen } from "../navigation/openScreen";
import { getLabel, getValueDisplayed } from "./fieldTexts";
import type { TagRowProps } from "./TagCustomValuesField";
import type { TagPeopleFieldModel } from "./tagFieldModels";

/** The row of a custom field with people. */
export const TagPeopleField = ({
  tag: { id, tagType, isRequired, isCompleted, selectedUsers, selectedUsersCount },
  parentId,
  callback,
  hideSeparator,
  isLocked,
}: TagRowProps & { tag: TagPeopleFieldModel }) => (
  <SelectionField
    label={getLabel({ name: tagType.name, isRequired, isCompleted, isLocked })}
    value={getValueDisplayed(selectedUsers?.[0], selectedUsersCount, isLocked)}
    helpMessage={tagType.description}
    locked={isLocked}
    hideSeparator={hideSeparator}
    onPress={() => openScreen("PeopleTagSelector", { transactionTagId: id, transactionId: parentId, callback })}
  />
);
