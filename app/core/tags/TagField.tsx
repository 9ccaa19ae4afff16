import { TagCustomValuesField, type TagCustomValuesFieldProps } from "./TagCustomValuesField";
import { TagNoteField } from "./TagNoteField";
import { TagPeopleField } from "./TagPeopleField";
import type { TagFieldModel } from "./tagFieldModels";

type TagFieldProps = Omit<TagCustomValuesFieldProps, "tag" | "callback"> & {
  tagField: TagFieldModel;
  tagCallback?: TagCustomValuesFieldProps["callback"];
};

/** A custom field of any kind as a row of a form, which opens the editor for its kind. */
export function TagField({ tagField: { kind, tag }, tagCallback: callback, ...row }: TagFieldProps) {
  switch (kind) {
    case "CUSTOM_SELECTOR":
      return <TagCustomValuesField {...row} tag={tag} callback={callback} />;
    case "NOTE":
      return <TagNoteField {...row} tag={tag} callback={callback} />;
    case "USER_SELECTOR":
      return <TagPeopleField {...row} tag={tag} callback={callback} />;
  }
}
