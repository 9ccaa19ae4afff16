/*
 * Shows people in and outside a budget as two searchable lists and acts on the selection in one of
 * two ways. Normally the chosen items go to the caller's onPeopleSelected, and the screen closes
 * once that promise is fulfilled. Where all members share the budget and cards aren't offered, no
 * amount is involved: the newcomers are made members by useJoining, which tells the result and
 * closes the screen itself.
 */
import { useMemo, useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";
import { MultiSelectSection } from "~/app/core/people";
import { formatUsCurrency } from "~/lumbrel/src";
import { useUpdateBudget } from "../changes/budgetMutations";
import type { BudgetSelectionItem } from "./budgetSelectionItem";
import { useSelectAllPeopleQuery } from "./useSelectAllPeopleQuery";

type SelectAllPeopleProps = {
  budgetId: string;
  budgetPeriodId?: string;
  title: string;
  /** The screen closes when the promise resolves. */
  onPeopleSelected(people: readonly BudgetSelectionItem[]): Promise<void>;
  membersOnly?: boolean;
  includeCards?: boolean;
  initialSelectedItems?: readonly BudgetSelectionItem[];
};

/**
 * Infinity stands for a credit line and is kept away from the currency formatter. An available of
 * Infinity with shared funds gives "Credit line available to spend (Shared funds)".
 */
const captionOf = ({ inBudget, available, isSharingFunds }: BudgetSelectionItem) => {
  // Tested first because a newcomer carries an available of 0, which would otherwise read as an
  // empty balance.
  if (!inBudget) return "(Not In Budget)";
  const what = isSharingFunds ? " available to spend (Shared funds)" : " available to spend";
  return `${available === Infinity ? "Credit line" : formatUsCurrency(available)}${what}`;
};

const withCaption = (item: BudgetSelectionItem) => ({ ...item, subtitleText: captionOf(item) });

/** Lets somebody choose who is to get a budget's funds. */
export function SelectAllPeople({
  budgetId,
  budgetPeriodId,
  title,
  onPeopleSelected,
  membersOnly = false,
  includeCards = false,
  initialSelectedItems,
}: SelectAllPeopleProps) {
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  const { budget, inBudget, notInBudget, paging, insteadOfOthers } = useSelectAllPeopleQuery({
    budgetId,
    budgetPeriodId,
    searchText,
    membersOnly,
    includeCards,
  });
  // Both counts are undefined until the budget has loaded, and the headings then count the rows at
  // hand. A count of 40 with 20 rows loaded still gives "In budget (40)", and a count of 0 is
  // kept, since ?? replaces only null and undefined.
  const { inBudgetUserCount, notInBudgetUserCount } = budget?.budgetPeoplePicker ?? {};
  const sections = useMemo(
    () => [
      { key: `In budget (${inBudgetUserCount ?? inBudget.length})`, data: inBudget.map(withCaption) },
      { key: `Not in budget (${notInBudgetUserCount ?? notInBudget.length})`, data: notInBudget.map(withCaption) },
    ],
    [inBudget, notInBudget, inBudgetUserCount, notInBudgetUserCount],
  );
  const singleBudget = !!budget?.company?.defaultBudget;
  // Who joins a budget that all its members share has nothing to be sent.
  const joinsOnly = budget?.shareFunds === "SHARE_WITH_ALL_MEMBERS" && !includeCards;
  const { join, isJoining } = useJoining(budgetId);
  // Those already in the budget are left out of a join. On the other path a rejected promise is
  // swallowed without goBack, so the screen stays open for another try.
  const choose = (items: readonly BudgetSelectionItem[]) =>
    joinsOnly ? join(items.filter((item) => !item.inBudget)) : void onPeopleSelected(items).then(goBack, () => {});
  return (
    <MultiSelectSection
      {...paging}
      title={title}
      sections={sections}
      initialSelectedItems={initialSelectedItems}
      onSaveSelection={choose}
      onCancel={goBack}
      searchText={searchText}
      onChangeSearchText={setSearchText}
      loading={isJoining}
      ListFooterComponent={insteadOfOthers}
      singleBudget={singleBudget}
      listDescription={
        joinsOnly
          ? `People who are not already in the ${singleBudget ? "" : "selected "}budget will be added automatically when selected \n`
          : !membersOnly
      }
      testID="select people"
    />
  );
}

/** Makes people members of a budget, and leaves. */
function useJoining(budgetId: string) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [updateBudget, { loading }] = useUpdateBudget();
  // The ids are additions: current members aren't listed and keep their roles.
  const join = (people: readonly BudgetSelectionItem[]) =>
    updateBudget(
      { id: budgetId, members: people.map(({ id }) => id) },
      {
        onSuccess() {
          showToast({ text: "Selected members are now budget members with shared funds." });
          goBack();
        },
        onFailure: () => showCriticalAlert({ title: "Send unsuccessful", message: "Please try again later." }),
      },
    );
  return { join, isJoining: loading };
}
