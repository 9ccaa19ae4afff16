/*
 * Lets somebody tick and untick people of the company, then saves the difference as role changes
 * on a budget or group. The ticks are not stored: what is kept is who was toggled, and the
 * selection is worked out from that and the listed people. Saving passes through up to three
 * gates: an owner must remain, removal from a budget that isn't a group is confirmed, and the
 * roles must still be the ones that were seen. Then one update carries both additions and
 * removals.
 */
import { differenceBy, partition, xorBy } from "es-toolkit";
import { useMemo, useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";
import { PeopleSelectionMode, PeopleSelector, type PersonModel } from "~/app/core/people";
import type { RoleType, UserAndAmountRole } from "~/generated/api";
import { OrvaneIcons, ZeroState } from "~/lumbrel/src";
import { useRolesAsSeen, useUpdateUsers } from "../changes/peopleMutations";
import { useAddPeopleData } from "./useAddPeopleData";

type BudgetAddPeopleProps = {
  /** A budget or a group. */
  budgetId: string;
  /** Owners are chosen, else members. */
  initializeAsOwners: boolean;
  /** Whoever has one of these is chosen already. */
  roleTypes: readonly RoleType[];
};

/** Somebody with what they were before anything was changed. */
type Listed = PersonModel & { role: RoleType | null; isChosen: boolean };

const idOf = ({ id }: PersonModel) => id;

type Changes = { added: readonly Listed[]; removed: readonly Listed[] };

/**
 * Gives "1 person" and "2 people".
 */
const people = (count: number) => `${count} ${count > 1 ? "people" : "person"}`;

/** What is told about changes that were saved. */
function reportOf(added: number, removed: number) {
  if (!removed) return `${people(added)} added to budget.`;
  return added
    ? `${people(removed)} removed and ${people(added)} added to budget.`
    : `${people(removed)} removed from budget.`;
}

/** Lets somebody choose who owns a budget, or who its members are. */
export function BudgetAddPeople({ budgetId, initializeAsOwners, roleTypes }: BudgetAddPeopleProps) {
  const [searchText, setSearchText] = useState("");
  const { budget, edges, paging, instead } = useAddPeopleData(budgetId, searchText);

  const listed = useMemo(
    () =>
      edges.flatMap(({ role, node }): Listed[] => {
        // With NONE as the only role type, a member is ticked from the start, somebody without a
        // role is offered unticked, and a MANAGER is left out of the members' list.
        const isChosen = !!role && roleTypes.includes(role);
        // Who owns the budget is no member to add: it would take their ownership away.
        return node && (initializeAsOwners || !role || isChosen) ? [{ ...node, role, isChosen }] : [];
      }),
    [edges, roleTypes, initializeAsOwners],
  );
  // Held beside the list: a search brings other people, and forgets nobody.
  const [toggled, setToggled] = useState<Listed[]>([]);
  const forget = () => setToggled([]);
  const save = useSaving({ budgetId, initializeAsOwners, isGroup: !!budget?.isBudgetGroup, forget });
  // A toggle reverses the starting state: whoever was chosen is being removed, anybody else added.
  const [removed, added] = partition(toggled, ({ isChosen }) => isChosen);
  const stay = differenceBy(
    listed.filter(({ isChosen }) => isChosen),
    removed,
    idOf,
  );
  // The selector reports the whole next selection. Its difference from this one is the person just
  // tapped, and a second difference flips that person in the toggled list. With Mina toggled,
  // ticking Tomas gives Mina and Tomas; unticking Mina then leaves Tomas.
  const selected = [...stay, ...added];
  // Starts from the budget's own count, because the list holds just the loaded pages of the
  // current search.
  const ownersLeft = (budget?.budgetOwnersCount ?? 0) + added.length - removed.length;
  return (
    <PeopleSelector
      {...paging}
      selectionMode={PeopleSelectionMode.MULTI_SELECTION}
      title={initializeAsOwners ? "Add owners" : "Add members"}
      people={listed}
      selectedPeople={selected}
      onPeopleSelect={(next) => setToggled(xorBy(toggled, xorBy(next, selected, idOf), idOf))}
      searchText={searchText}
      onChangeSearchText={setSearchText}
      hasChanges={toggled.length > 0}
      isBusy={save.isSaving}
      onContinuePress={() => save.ask({ added, removed }, ownersLeft)}
      ListEmptyComponent={!budget ? instead : searchText ? ZeroState.Search : undefined}
    />
  );
}

type SavingProps = Pick<BudgetAddPeopleProps, "budgetId" | "initializeAsOwners"> & {
  isGroup: boolean;
  /** Shows the list as it is. */
  forget(): void;
};

function useSaving({ budgetId, initializeAsOwners, isGroup, forget }: SavingProps) {
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert, showConfirmationDialog, showToast } = useShowAlerts();
  const [updateUsers, { loading: isSaving }] = useUpdateUsers();

  const areAsSeen = useRolesAsSeen(budgetId);

  async function send({ added, removed }: Changes, roleOfRemoved: UserAndAmountRole) {
    // Checks both groups against the role each had when toggled. If that fails nothing is sent.
    if (!(await areAsSeen([...added, ...removed], forget))) return;
    const withRole = (list: readonly PersonModel[], role: UserAndAmountRole) =>
      list.map(({ id }) => ({ userId: id, role }));
    updateUsers(
      {
        id: budgetId,
        users: [...withRole(added, initializeAsOwners ? "MANAGER" : "NONE"), ...withRole(removed, roleOfRemoved)],
      },
      {
        onSuccess() {
          goBack();
          showToast({ text: reportOf(added.length, removed.length) });
        },
        onFailure: () =>
          showCriticalAlert({
            title: "Failed to update",
            message: "Could not update budget. Please try again later.",
          }),
      },
    );
  }

  /** Sends the changes, after a question where somebody would lose money. */
  function ask(changes: Changes, ownersLeft: number) {
    const { length: count } = changes.removed;
    // Comes before the question, so nobody is asked to confirm a change that can't be saved.
    // Members are not held to it.
    if (initializeAsOwners && ownersLeft < 1) {
      showCriticalAlert({
        title: "Budgets require at least one owner",
        message: "Please choose at least one owner to continue.",
      });
      return;
    }
    // Without removals the role passed here is applied to nobody. In a group, removal takes place
    // without a question.
    if (!count || isGroup) return void send(changes, "DELETE");
    const members = count > 1 ? "members" : "member";
    const warning = `If you remove ${people(count)} from this budget they will lose all funds assigned to them.`;
    showConfirmationDialog({
      title: initializeAsOwners ? `${warning} Otherwise, you can demote them to ${members}.` : warning,
      confirmButtonLabel: "Remove from budget",
      confirmIcon: OrvaneIcons.Delete,
      onConfirm: () => void send(changes, "DELETE"),
      ...(initializeAsOwners && {
        additionalButtonLabel: `Demote to ${members}`,
        additionalIcon: OrvaneIcons.OwnerDemote,
        // NONE keeps them in the budget as members, where DELETE takes them out. The choice is
        // offered for owners alone, as whoever is unticked among members is a member already.
        onAdditionalButtonPress: () => void send(changes, "NONE"),
      }),
    });
  }
  return { ask, isSaving };
}
