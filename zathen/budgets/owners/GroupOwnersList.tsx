/*
 * Draws the owners with a switch for editing and a button for removal. It keeps no state: each
 * action builds a new list from the one it was given and hands it to the parent, which has to pass
 * the result back in before anything changes on screen. The last editor's controls are both
 * locked.
 */
import { StyleSheet, View } from "react-native";
import type { RoleType } from "~/generated/api";
import { Divider, IconButton, IconButtonVariant, ListItem, OrvaneIcons, StyledText, Switch } from "~/lumbrel/src";

/** An owner who can't edit the group observes it. */
export type GroupOwner = { id: string; displayName: string | null; role?: RoleType };

type GroupOwnersListProps = {
  owners: readonly GroupOwner[];
  /** Is given the whole new list. */
  onOwnersChange(owners: readonly GroupOwner[]): void;
  /**
   * Left out, the header has no background of its own.
   */
  headerColor?: string;
};

/**
 * Compares plain strings, so capitals come before small letters ("Zoe" before "adam"), and an
 * owner without a name comes first. The list is copied before sorting, because sort works in place
 * and the array belongs to the parent.
 */
const byName = (one: GroupOwner, other: GroupOwner) => {
  const [name, otherName] = [one.displayName ?? "", other.displayName ?? ""];
  return name < otherName ? -1 : Number(name > otherName);
};

/** The owners of a group. One of them at least must stay able to edit it. */
export function GroupOwnersList({ owners, onOwnersChange, headerColor }: GroupOwnersListProps) {
  // Observers and owners without a role aren't counted.
  const editors = owners.filter(({ role }) => role === "MANAGER").length;
  return (
    <>
      <View style={[styles.header, { backgroundColor: headerColor }]}>
        <StyledText.LabelSmall>Name</StyledText.LabelSmall>
        <StyledText.LabelSmall>Editor</StyledText.LabelSmall>
      </View>
      {[...owners].sort(byName).map((owner) => {
        const isEditor = owner.role === "MANAGER";
        // With two editors either can be switched off or removed. Once one is left, that one is
        // locked, while observers can still go or become editors.
        const isLastEditor = isEditor && editors === 1;
        // Maps the list as it was given, not the sorted copy, so the parent gets its own order
        // back.
        const changeRole = (edits: boolean) =>
          onOwnersChange(
            owners.map((one) => (one.id === owner.id ? { ...one, role: edits ? "MANAGER" : "OBSERVER" } : one)),
          );
        return (
          <View key={owner.id}>
            <ListItem.Normal
              title={owner.displayName}
              value={
                <View style={styles.controls}>
                  <Switch
                    accessibilityLabel={`${owner.displayName ?? "Owner"} can edit`}
                    value={isEditor}
                    disabled={isLastEditor}
                    onValueChange={changeRole}
                  />
                  <IconButton
                    Icon={OrvaneIcons.Delete}
                    accessibilityLabel={`Remove ${owner.displayName ?? "owner"}`}
                    dataSet={{ ddActionName: "Remove owner" }}
                    variant={IconButtonVariant.destructive}
                    disabled={isLastEditor}
                    onPress={() => onOwnersChange(owners.filter(({ id }) => id !== owner.id))}
                  />
                </View>
              }
            />
            <Divider />
          </View>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-between",
    height: 43,
    paddingLeft: 24,
    paddingRight: 80, // over the switches
    paddingBottom: 4,
  },
  controls: { flexDirection: "row", alignItems: "center", gap: 8 },
});
