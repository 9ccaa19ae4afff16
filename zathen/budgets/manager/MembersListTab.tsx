import { openScreen } from "~/app/core/navigation";
import { formatUsCurrency } from "~/lumbrel/src";
import { BudgetManagerPeople, type BudgetManagerPeopleProps, type ListedMember } from "./BudgetManagerPeople";

const hasCard = ({ user }: ListedMember) => !!user?.physicalCards?.edges.length;

const describe = (row: ListedMember) =>
  hasCard(row) ? `Spent - ${formatUsCurrency(row.totalSpendForPeriod ?? 0)}` : "No Cards Assigned";

function open(row: ListedMember, budgetId: string) {
  const { id: allocationId, user } = row;
  if (!user) return;
  if (hasCard(row)) openScreen("budgetMemberDetails", { budgetId, allocationId, userId: user.id });
  else openScreen("budgetMemberDetailsNoPhysicalCard", { user });
}

/** The members of a budget for a company whose people spend with physical cards: what they have spent with theirs. */
export const MembersListTab = (props: Omit<BudgetManagerPeopleProps, "spendLimitType">) => (
  <BudgetManagerPeople {...props} spendLimitType="PERSON" withPhysicalCards describe={describe} onOpen={open} />
);
