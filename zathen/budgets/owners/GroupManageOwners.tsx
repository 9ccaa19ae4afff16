/*
 * Shows the owners of a group and saves edits to them in one go. The loaded roles are never
 * altered: edits are kept apart by id and laid over them, once to draw the list and once to work
 * out what has to be sent. The list reports a whole new list, which is turned back into single
 * changes. Saving first checks that the roles of the people concerned are still the loaded ones,
 * and only then sends the update.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { RoleType } from "~/generated/api";
import { IconButton, IconButtonVariant, NavigationButton, OrvaneIcons, PageSectionHeader } from "~/lumbrel/src";
import { useRolesAsSeen, useUpdateUsers } from "../changes/peopleMutations";
import { type GroupOwner, GroupOwnersList } from "./GroupOwnersList";

export const GROUP_MANAGE_OWNERS_QUERY = gql<"GroupManageOwnersQuery">`
  query GroupManageOwnersQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        users(first: 100, excludeImplied: true) {
          edges {
            role
            node {
              id
              displayName
            }
          }
        }
      }
    }
  }
`;

/** What somebody has changed, by the owner's id. Who was added meanwhile stays as they are. */
type Changes = { [id: string]: RoleType | "DELETE" };

/** Lets somebody say who owns a group, and which of its owners can edit it. */
export function GroupManageOwners({ groupId }: { groupId: string }) {
  const { goBack } = useCoreNavigation();
  const [changes, setChanges] = useState<Changes>({});
  const { record: group, instead } = useRecord(GROUP_MANAGE_OWNERS_QUERY, "Budget", {
    variables: { budgetId: groupId },
    mustBeCurrent: true,
  });
  // An edge without a person, or with the role NONE, is no owner and drops out. A missing role
  // counts as MANAGER.
  const loaded = (group?.users?.edges ?? []).flatMap(({ role, node }) =>
    node && role !== "NONE" ? { ...node, role: role ?? ("MANAGER" as const) } : [],
  );
  // What the list draws: an edit wins over the loaded role, and whoever is marked DELETE vanishes
  // from view while staying in the loaded list.
  const owners = loaded.flatMap(({ role, ...owner }): GroupOwner[] => {
    const next = changes[owner.id] ?? role;
    return next === "DELETE" ? [] : [{ ...owner, role: next }];
  });
  // Only real differences are sent. Switching a MANAGER to OBSERVER and back leaves an entry in
  // the changes, but it equals the loaded role, so nothing remains and Save is disabled again.
  const users = loaded.flatMap(({ id, role }) => {
    const next = changes[id] ?? role;
    return next === role ? [] : { userId: id, role: next };
  });
  // Compares the new list with the one on screen. If A and B were shown and only A comes back, the
  // result is B with DELETE.
  function note(next: readonly GroupOwner[]) {
    const changed = owners.flatMap(({ id, role }): [string, Changes[string]][] => {
      const now = next.find((one) => one.id === id)?.role ?? "DELETE";
      return now === role ? [] : [[id, now]];
    });
    // Merged into the former changes, because the comparison finds just the latest edit and the
    // earlier ones must survive it.
    setChanges((former) => ({ ...former, ...Object.fromEntries(changed) }));
  }

  const save = useSaving(groupId);
  const areAsSeen = useRolesAsSeen(groupId);
  async function saveAsSeen() {
    // Taken from the loaded list, since the check needs the roles from before the edits.
    const seen = loaded.filter(({ id }) => users.some(({ userId }) => userId === id));
    if (await areAsSeen(seen, () => setChanges({}))) save(users);
  }
  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Manage Owners"
          navigationDismiss={goBack}
          RightComponent={
            <NavigationButton.Save disabled={!users.length || !owners.length} onPress={() => void saveAsSeen()} />
          }
        />
      }
    >
      {!group && instead}
      {group && (
        <>
          <View style={styles.title}>
            <PageSectionHeader label="Group owners" />
            <IconButton
              fillBackground
              Icon={OrvaneIcons.Add}
              variant={IconButtonVariant.action}
              accessibilityLabel="Add Group Owner"
              onPress={() =>
                openScreen("budgetAddPeople", {
                  budgetId: groupId,
                  initializeAsOwners: true,
                  roleTypes: ["MANAGER", "OBSERVER"],
                })
              }
            />
          </View>
          <GroupOwnersList owners={owners} onOwnersChange={note} />
        </>
      )}
    </FormScreen>
  );
}

/**
 * Derived from the first argument of the update function, so it follows the mutation when that
 * changes.
 */
type Users = Parameters<ReturnType<typeof useUpdateUsers>[0]>[0]["users"];

function useSaving(groupId: string) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [updateUsers] = useUpdateUsers();
  return (users: Users) => {
    updateUsers(
      { id: groupId, users },
      {
        onSuccess() {
          goBack();
          showToast({ text: "Owners edited successfully" });
        },
        // The screen stays open and keeps its changes, so the same save can be tried again.
        onFailure: () =>
          showCriticalAlert({
            title: "Failed to update group",
            message: "Could not update group. Please try again later.",
          }),
      },
    );
  };
}

const styles = StyleSheet.create({
  title: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    height: 84,
    paddingRight: 24,
  },
});
