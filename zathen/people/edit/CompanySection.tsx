/*
 * Shows a person's manager, assistants and role, each as an editable field or as a locked one with
 * the reason. The form belongs to the parent: the selection screens and the role fields report
 * through onChange, which takes only the changed keys.
 */
import { openScreen } from "~/app/core/navigation";
import { FieldSection, SelectionField, TextInputField } from "~/lumbrel/src";
import { RoleFields } from "../form/RoleFields";
import { getRoleDisplayName } from "../person/personStatus";
import { assistantsText } from "../profile/PersonalFields";
import type { PersonForm } from "./personForm";

type CompanySectionProps = {
  personId: string;
  form: PersonForm;
  onChange(changed: Partial<PersonForm>): void;
  canEditAssistants: boolean;
  /**
   * Governs the manager as well as the role and its attributes; the assistants have a right of
   * their own.
   */
  canEditRoles: boolean;
};

/** Whom somebody works with, and what they may do. */
export function CompanySection({ personId, form, onChange, canEditAssistants, canEditRoles }: CompanySectionProps) {
  const { manager, assistants, role, roleAttributes } = form;
  const managerName = manager?.displayName ?? "";
  // Excludes the person being edited, so that nobody is made their own manager.
  const chooseManager = () =>
    openScreen("selectPersonScreen", {
      title: "Select manager",
      excludedPeople: [personId],
      selectedPerson: manager,
      // A cleared selection arrives as undefined and is stored as null, so that the form holds an
      // explicit "no manager" and not a missing value.
      onSaveSelection: (person) => onChange({ manager: person ?? null }),
    });
  const chooseAssistants = () =>
    openScreen("assistantSelectorList", {
      userId: personId,
      initialSelectedAssistants: assistants,
      onSaveAssistants: (chosen) => onChange({ assistants: chosen }),
    });
  // A change of role or attributes passes on both, so the form receives them as a pair: picking
  // another role keeps the attributes ticked so far.
  return (
    <FieldSection title="Company information">
      {canEditRoles ? (
        <SelectionField
          label="Manager"
          placeholder="Select manager"
          value={managerName}
          testID="manager"
          onPress={chooseManager}
        />
      ) : (
        <Locked
          label="Manager"
          placeholder="Not selected"
          value={managerName}
          helpMessage="Only admins can edit managers."
        />
      )}
      {canEditAssistants ? (
        <SelectionField
          label="Assistants"
          placeholder="Select assistants"
          value={assistantsText(assistants)}
          testID="assistants"
          onPress={chooseAssistants}
        />
      ) : (
        <Locked
          label="Assistants"
          placeholder="Not selected"
          value={assistantsText(assistants)}
          helpMessage="Only admins can assign assistants."
        />
      )}
      {canEditRoles ? (
        <RoleFields
          role={role}
          onRoleChange={(chosen) => onChange({ role: chosen, roleAttributes })}
          attributes={roleAttributes}
          onAttributesChange={(chosen) => onChange({ role, roleAttributes: chosen })}
        />
      ) : (
        <Locked label="Role" value={getRoleDisplayName(role)} helpMessage="Only admins can edit roles." hideSeparator />
      )}
    </FieldSection>
  );
}

type LockedProps = { label: string; value: string; placeholder?: string; helpMessage: string; hideSeparator?: boolean };

/**
 * Looks like the neighbouring fields but can't be edited. inline and locked come after the spread,
 * so the props can't switch them off.
 */
const Locked = (props: LockedProps) => <TextInputField.Standard {...props} inline locked />;
