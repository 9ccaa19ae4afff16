/*
 * Shows the roles as a single-choice list and reports the pressed one at once, with no button to
 * confirm it. Titles come from getRoleDisplayName and subtitles from the custom text registry,
 * both looked up by the role's id.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { UserRole } from "~/app/core/schemaEnums";
import { ListItem, ListSelector } from "~/lumbrel/src";
import { getRoleDisplayName } from "../person/personStatus";

const auditorRole = "auditor-role";

type Role = { id: UserRole };

type RoleSelectorListProps = { selectedRole?: UserRole | null; onSelected(role: UserRole): void };

const renderRole = ({ id }: Role, isSelected: boolean) => (
  <ListItem.Normal
    title={getRoleDisplayName(id)}
    subtitle={customText.people.userRoleDescriptions[id]}
    isSelected={isSelected}
  />
);

/** What somebody may be in the company. */
export function RoleSelectorList({ selectedRole, onSelected }: RoleSelectorListProps) {
  const { goBack } = useCoreNavigation();
  const { flags } = useFeatureFlags({ [auditorRole]: false });
  // The flag falls back to false, which leaves three roles; when it is on, AUDITOR stands between
  // BOOKKEEPER and MEMBER.
  const offered: UserRole[] = ["ADMIN", "BOOKKEEPER", ...(flags[auditorRole] ? (["AUDITOR"] as const) : []), "MEMBER"];
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Role" navigationDismiss={goBack} />
      <ListSelector<Role>
        items={offered.map((id) => ({ id }))}
        multiSelect={false}
        selectedItems={selectedRole ? [{ id: selectedRole }] : []}
        renderRow={renderRole}
        onChange={([role]) => {
          goBack();
          // The list hands over an array even for a single choice. If it comes empty, the screen
          // still closes but no role is reported.
          if (role) onSelected(role.id);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
