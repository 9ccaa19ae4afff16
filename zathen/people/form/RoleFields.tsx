/*
 * Shows a person's role and, for a bookkeeper, how many additional permissions they have. Both are
 * chosen on screens opened from here, which answer through the callbacks; the component keeps no
 * state of its own.
 */
import { openScreen } from "~/app/core/navigation";
import type { UserRole, UserRoleAttribute } from "~/app/core/schemaEnums";
import { SelectionField } from "~/lumbrel/src";
import { getRoleDisplayName } from "../person/personStatus";

type RoleFieldsProps = {
  role: UserRole | null;
  onRoleChange(role: UserRole): void;
  attributes: readonly UserRoleAttribute[];
  onAttributesChange(attributes: UserRoleAttribute[]): void;
};

/** What somebody may do in the company. A bookkeeper can be allowed more than the books. */
export function RoleFields({ role, onRoleChange, attributes, onAttributesChange }: RoleFieldsProps) {
  const isBookkeeper = role === "BOOKKEEPER";
  // The sheet starts from the attributes held by the parent. They aren't cleared here when the
  // role changes; changesOf counts them for a bookkeeper only.
  const choosePermissions = () =>
    openScreen("additionalPermissionsBottomSheet", {
      preSelectedAttributes: attributes,
      onSelected: onAttributesChange,
    });
  // With no attributes the value is undefined, so the placeholder "0" shows; two attributes give
  // "2".
  return (
    <>
      <SelectionField
        label="Role"
        value={getRoleDisplayName(role)}
        testID="role"
        hideSeparator={!isBookkeeper}
        onPress={() => openScreen("roleSelectorList", { selectedRole: role, onSelected: onRoleChange })}
      />
      {isBookkeeper && (
        <SelectionField
          label="Additional permissions"
          placeholder="0"
          value={attributes.length ? String(attributes.length) : undefined}
          testID="additional permissions"
          hideSeparator
          onPress={choosePermissions}
        />
      )}
    </>
  );
}
