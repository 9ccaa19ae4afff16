/*
 * Lets a form choose the owners of a new budget and, unless it is a group, its members. Both lists
 * belong to the form and go back to it whole through the callbacks. The two picker fields each
 * leave out the people of the other list, which keeps the lists apart. Once a group has an owner,
 * its picker field gives way to a list of owners with a button for more.
 */
import { TrackBudgetEvent } from "~/app/core/analytics";
import { openScreen } from "~/app/core/navigation";
import { SelectPeopleField } from "~/app/core/people";
import { FieldSection, SentenceButton, useTheme } from "~/lumbrel/src";
import { GroupOwnersList } from "../owners/GroupOwnersList";
import type { BudgetPerson } from "./newBudget";

type People = readonly BudgetPerson[];

type BudgetPeopleSectionProps = {
  owners: People;
  members: People;
  onOwnersChange(owners: People): void;
  onMembersChange(members: People): void;
  groupBudget?: boolean;
};

/** Who owns a new budget, and who its members are. Nobody is both. */
export function BudgetPeopleSection({
  owners,
  members,
  onOwnersChange,
  onMembersChange,
  groupBudget = false,
}: BudgetPeopleSectionProps) {
  const { colors } = useTheme();
  // The list of people knows no roles: who is new can edit, and who observed still does.
  const withRoles = (people: readonly Pick<BudgetPerson, "id" | "displayName">[]) =>
    people.map(({ id, displayName }): BudgetPerson => {
      // Only a group looks up the role that somebody already has, by id. In a plain budget every
      // owner becomes a "MANAGER", whatever the role was before.
      const role = groupBudget ? owners.find((owner) => owner.id === id)?.role : undefined;
      return { id, displayName, role: role ?? "MANAGER" };
    });
  const addOwners = () =>
    openScreen("selectPeople", {
      title: "Add Owners",
      selectedPeople: owners,
      // What is saved replaces the owners as a whole, so the picker has to begin with the present
      // ones for them to stay.
      onSaveSelection: (people) => onOwnersChange(withRoles(people)),
    });
  // When the last owner is taken off the list, the picker field comes back and is marked as
  // required.
  const isListed = groupBudget && owners.length > 0;
  return (
    <FieldSection
      title="People"
      RightComponent={isListed && <SentenceButton.Action onPress={addOwners}>+ Owners</SentenceButton.Action>}
    >
      {isListed ? (
        <GroupOwnersList owners={owners} onOwnersChange={onOwnersChange} headerColor={colors.alternateBackground} />
      ) : (
        <SelectPeopleField
          title={groupBudget ? "Group owners" : "Owners"}
          required={!owners.length}
          selectedPeople={owners}
          excludedPeople={members}
          onPeopleChange={(people) => {
            onOwnersChange(withRoles(people));
            // Counts the whole new list, not how many were added or removed.
            TrackBudgetEvent.OwnersChanged({ count: people.length });
          }}
          testID="owners"
        />
      )}
      {!groupBudget && (
        <SelectPeopleField
          hideSeparator
          title="Members"
          selectedPeople={members}
          excludedPeople={owners}
          onPeopleChange={(people) => {
            // Members go on as the picker gives them: only owners are given a role here.
            onMembersChange(people);
            TrackBudgetEvent.MembersChanged({ count: people.length });
          }}
          testID="members"
        />
      )}
    </FieldSection>
  );
}
