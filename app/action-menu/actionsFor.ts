import { compact } from "es-toolkit";
import type { ActionMenuData } from "./useActionMenuData";
import type { Action, Actions } from "./useActions";

type Person = Pick<ActionMenuData, "user" | "isAdmin" | "isBudgetOwner" | "isBookkeeper" | "isBudgetMember">;

/** Where a company has stopped them, and while somebody is frozen, none can be asked for. */
const hasReimbursements = (user: Person["user"]) => user?.company?.reimbursementsInfo?.active && !user.frozen;

/** What the sheet offers: what this person does most. */
export function quickActionsFor({ user, ...person }: Person, actions: Actions): Action[] {
  const { isAdmin, isBudgetOwner, isBookkeeper, isBudgetMember } = person;
  const paysOthers = isBookkeeper ? isBudgetOwner && !isAdmin : isAdmin || isBudgetOwner;
  const hasReceipts = !(isBookkeeper && paysOthers) || isBudgetMember;
  return compact([
    paysOthers && actions.sendFunds,
    hasReceipts && actions.receipt,
    !paysOthers && actions.requestFunds,
    hasReimbursements(user) && actions.reimbursement,
  ]);
}

/** Everything that this person can begin from anywhere. */
export function allActionsFor(
  { user, isAdmin, isBudgetOwner, isBookkeeper, isBudgetMember }: Person,
  actions: Actions,
): Action[] {
  const { newCard, sendFunds, receipt, payment, rewards, newPerson, newBudget, requestFunds } = actions;
  const reimbursement = hasReimbursements(user) && actions.reimbursement;
  if (isAdmin) {
    return compact([newCard, sendFunds, receipt, payment, rewards, reimbursement, newPerson, newBudget]);
  }
  const isOwner = isBudgetOwner && (!isBookkeeper || isBudgetMember);
  return isOwner ? compact([newCard, sendFunds, receipt, requestFunds, reimbursement]) : [];
}
