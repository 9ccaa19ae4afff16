/*
 * Loads one budget, by its own id or by a period's, and hands it to the settings form or, for a
 * copy, to the form for a new budget. A copy first goes through a second query, which is paged
 * until the budget has no more people to give. As long as something is missing, the form's frame
 * is shown without a way to save.
 */
import { useEffect } from "react";
import { usePagedList, useQuery, useRecord } from "~/app/core/graphql";
import { LoadingIndicator } from "~/lumbrel/src";
import { BudgetFormLayout } from "./BudgetFormLayout";
import { BudgetPeriodForm } from "./BudgetPeriodForm";
import { BUDGET_COPY_PEOPLE_QUERY, BUDGET_EDIT_QUERY, copyOf, type EditedPeriod } from "./budgetEditQuery";
import { EditBudgetSettings } from "./EditBudgetSettings";

type BudgetEditProps = {
  /** A period's id, or the budget's own. */
  budgetId: string;
  /** Makes another budget like it. */
  isCopy?: boolean;
  autoFocusBudgetPurpose?: boolean;
};

/** Changes a budget's settings, or begins a new one with them. */
export function BudgetEdit({ budgetId, isCopy, autoFocusBudgetPurpose }: BudgetEditProps) {
  const { data, instead } = useQuery(BUDGET_EDIT_QUERY, { variables: { id: budgetId }, isLoadedOnce: true });
  const { edited } = data ?? {};
  // A budget is replaced by its active period, so that both kinds of id lead to a period with its
  // budget inside.
  const period = edited?.__typename === "Budget" ? edited.activeBudgetPeriod : edited;
  if (period && "budget" in period && period.budget) {
    return isCopy ? (
      <BudgetCopy period={period} budget={period.budget} />
    ) : (
      <EditBudgetSettings period={period} budget={period.budget} autoFocusBudgetPurpose={autoFocusBudgetPurpose} />
    );
  }
  return <BudgetFormLayout title={isCopy ? "Copy budget" : "Budget settings"}>{instead}</BudgetFormLayout>;
}

type BudgetCopyProps = { period: EditedPeriod; budget: NonNullable<EditedPeriod["budget"]> };

/** A copy has the same owners and members: all of them are loaded before it is shown. */
function BudgetCopy({ period, budget }: BudgetCopyProps) {
  const { record, instead, ...result } = useRecord(BUDGET_COPY_PEOPLE_QUERY, "Budget", {
    variables: { budgetId: budget.id },
    isLoadedOnce: true,
  });
  const users = record?.users;
  const { onEndReached } = usePagedList("budget.users", users?.pageInfo, result);
  const { endCursor, hasNextPage } = users?.pageInfo ?? {};
  // Every page moves endCursor, which runs this again for the next one. With hasNextPage alone,
  // which stays true from the first page to the second, loading would stop there.
  useEffect(() => {
    if (hasNextPage) void onEndReached();
  }, [hasNextPage, endCursor]);
  // The form reads its first values only once, when it mounts, so it must not appear with some of
  // the people missing.
  if (!users || hasNextPage) {
    return (
      <BudgetFormLayout title="Copy budget">{users ? <LoadingIndicator size="large" /> : instead}</BudgetFormLayout>
    );
  }
  // Edges without a node are dropped. A missing role becomes "NONE", which makes that person a
  // member below; whoever has another role is an owner.
  const people = users.edges.flatMap(({ role, node }) => (node ? { ...node, role: role ?? "NONE" } : []));
  const copied = copyOf(period, budget, {
    owners: people.filter(({ role }) => role !== "NONE"),
    members: people.filter(({ role }) => role === "NONE"),
  });
  // Handed over separately, because the form sets the parent from these props and not from the
  // copied budget.
  const { id, name } = copied.budget.parent;
  return (
    <BudgetPeriodForm copied={copied} group={!!budget.isBudgetGroup} parentBudgetId={id} parentBudgetName={name} />
  );
}
