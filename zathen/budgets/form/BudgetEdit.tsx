import { useEffect } from "react";
import { usePagedList, useQuery } from "~/app/core/graphql";
import { LoadingIndicator, ZeroState } from "~/lumbrel/src";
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
  const { data, loading, ErrorComponent } = useQuery(BUDGET_EDIT_QUERY, {
    variables: { id: budgetId },
    fetchPolicy: "network-only",
    isLoadedOnce: true,
  });
  const { edited } = data ?? {};
  const period = edited?.__typename === "Budget" ? edited.activeBudgetPeriod : edited;
  if (!loading && period && "budget" in period && period.budget) {
    return isCopy ? (
      <BudgetCopy period={period} budget={period.budget} />
    ) : (
      <EditBudgetSettings period={period} budget={period.budget} autoFocusBudgetPurpose={autoFocusBudgetPurpose} />
    );
  }
  const Failure = ErrorComponent ?? ZeroState.Error;
  return (
    <BudgetFormLayout title={isCopy ? "Copy budget" : "Budget settings"}>
      {loading ? <LoadingIndicator size="large" /> : <Failure />}
    </BudgetFormLayout>
  );
}

type BudgetCopyProps = { period: EditedPeriod; budget: NonNullable<EditedPeriod["budget"]> };

/** A copy has the same owners and members: all of them are loaded before it is shown. */
function BudgetCopy({ period, budget }: BudgetCopyProps) {
  const { data, ErrorComponent, ...result } = useQuery(BUDGET_COPY_PEOPLE_QUERY, {
    variables: { budgetId: budget.id },
    fetchPolicy: "network-only",
    isLoadedOnce: true,
  });
  const users = data?.budget?.__typename === "Budget" ? data.budget.users : undefined;
  const { onEndReached } = usePagedList("budget.users", users?.pageInfo, result);
  const { endCursor, hasNextPage } = users?.pageInfo ?? {};
  useEffect(() => {
    if (hasNextPage) void onEndReached();
  }, [hasNextPage, endCursor]);
  if (!users || hasNextPage) {
    return (
      <BudgetFormLayout title="Copy budget">
        {ErrorComponent ? <ErrorComponent /> : <LoadingIndicator size="large" />}
      </BudgetFormLayout>
    );
  }
  const people = users.edges.flatMap(({ role, node }) => (node ? { ...node, role: role ?? "NONE" } : []));
  const copied = copyOf(period, budget, {
    owners: people.filter(({ role }) => role !== "NONE"),
    members: people.filter(({ role }) => role === "NONE"),
  });
  const { id, name } = copied.budget.parent;
  return (
    <BudgetPeriodForm copied={copied} group={!!budget.isBudgetGroup} parentBudgetId={id} parentBudgetName={name} />
  );
}
