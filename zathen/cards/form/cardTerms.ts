import { isEqual, pickBy } from "es-toolkit";
import { leftForLater, leftToAssign, mostToAssign, myAllocationOf } from "~/app/core/budgets/whatIsLeft";
import { BudgetType, CardFundType, ReceiptRequiredSetting } from "~/app/core/schemaEnums";
import { type CardDraft, draftOf, isFundedOften } from "./cardDraft";
import type { CardFormBudget, CardFormViewer, OriginalCard } from "./cardFormQueries";

export type FormMode = {
  viewer: CardFormViewer;
  /** The card that is edited, or whose place the new one takes. */
  original?: OriginalCard;
  isEdited: boolean;
};

/** What a budget makes of a card: who pays for it, and how much it can get. */
export type CardTerms = ReturnType<typeof cardTerms>;

export function cardTerms(budget: CardFormBudget, draft: CardDraft, { viewer, original, isEdited }: FormMode) {
  const { permittedActions: permits } = budget;
  const own = myAllocationOf(budget) ?? undefined;
  // Somebody else's card spends what its holder has.
  const memberFunds = (isEdited ? original?.userAllocation : own)?.availableFunds ?? 0;
  // Nobody has to choose between their own money and the company's credit.
  const [most, left] = budget.limitless ? [0, 0] : [mostToAssign(budget), leftToAssign(budget)];
  const { cardCreate, createVendorCard } = viewer.permittedActions ?? {};

  /** Either way a vendor card first gives back what it has. */
  const isItsOwn = original?.fundType === CardFundType.BUDGET && original.budget?.id === budget.id;
  const former = isItsOwn ? draftOf(original) : undefined;
  /** Who makes no vendor cards still gets another one for their own: in the same budget, with no more than it had. */
  const isHeir = !isEdited && isItsOwn && !permits?.createCards;
  const fromBudget = (cents: number) => (isHeir ? 0 : Math.max(cents, 0));
  const mostNow = fromBudget(most) + Math.max(former?.limit ?? 0, 0);

  const choosesFundType = Boolean(
    !original && cardCreate && createVendorCard && permits?.viewAllocations && memberFunds > 0 && most > 0,
  );
  const hasFunds = mostNow > 0 || budget.limitless || memberFunds <= 0;
  const usual = permits?.updateAllocations && hasFunds ? CardFundType.BUDGET : CardFundType.MEMBER;
  const fundType = draft.fundType ?? (choosesFundType ? undefined : usual);

  const isOften = isFundedOften(budget);
  return {
    fundType,
    choosesFundType,
    isVendorCard: fundType === CardFundType.BUDGET,
    allocationId: own?.id,
    /** What is left to assign. The card can get the buffer besides, which isn't said to be there for it. */
    budgetFunds: Math.max(0, left),
    buffer: fromBudget(most) - fromBudget(left),
    memberFunds,
    isHeir,
    isLimitless: Boolean(budget.limitless) && !isHeir,
    canShareFunds: isHeir ? !former?.isLimited : Boolean(permits?.useSharedFunds),
    /** The most that the card can get now, and in each later period. */
    mostNow,
    mostLater: fromBudget(leftForLater(budget)) + (former?.repeatedLimit ?? 0),
    isOften,
    hasLaterPeriods: isOften || budget.type === BudgetType.RECURRING,
    isRecurring: budget.type === BudgetType.RECURRING,
    offersReceiptOverride:
      fundType === CardFundType.BUDGET &&
      Boolean(viewer.company?.permittedActions?.cardOverrideReceipt) &&
      asksForReceipts(viewer, budget),
  };
}

function asksForReceipts({ company }: CardFormViewer, budget: CardFormBudget): boolean {
  const { receiptRequiredMinimumAmount: minimum, receiptRequiredSetting: setting } = company ?? {};
  if (minimum || setting === ReceiptRequiredSetting.REQUIRED_GLOBALLY) return true;
  return setting === ReceiptRequiredSetting.REQUIRED_FOR_BUDGETS && Boolean(budget.receiptRequired);
}

/** A new limit holds for later periods as well, until somebody has set another one for them. */
export function withLimit(draft: CardDraft, limit: number, { hasLaterPeriods, mostLater }: CardTerms): CardDraft {
  const { repeats, repeatedLimit } = draft;
  const follows = hasLaterPeriods && repeats && (repeatedLimit === undefined || repeatedLimit === draft.limit);
  return { ...draft, limit, repeatedLimit: follows && limit <= mostLater ? limit : repeatedLimit };
}

/** Whether the card gets money again in later periods. */
const getsMore = ({ repeats }: CardDraft, { hasLaterPeriods }: CardTerms) => hasLaterPeriods && repeats;

/** What is wrong with a card's limits, in words. Another budget may have less than the one for which they were typed. */
export function limitProblems(draft: CardDraft, terms: CardTerms) {
  const compare = (limit = 0, most: number) =>
    !terms.isLimitless && limit > most ? "Card limit exceeds budget available" : undefined;
  return {
    now: compare(draft.limit, terms.mostNow),
    later:
      getsMore(draft, terms) && draft.repeatedLimit === 0
        ? "Must be greater than 0"
        : compare(draft.repeatedLimit, terms.mostLater),
  };
}

/** What the backend is told of a vendor card's money. */
export function fundsOf(
  { isLimited, limit, repeats, repeatedLimit }: CardDraft,
  { isOften, hasLaterPeriods }: CardTerms,
) {
  const later = isLimited && repeats && hasLaterPeriods ? repeatedLimit : 0;
  return {
    amount: isLimited ? limit : 0,
    recurringAmount: isOften ? 0 : later,
    funderAmount: isOften ? later : 0,
    shareBudgetFunds: !isLimited,
  };
}

/**
 * The part of it that somebody has changed. The card may be paying while it is edited: the rest, sent as it was, would give
 * back what has just been spent.
 */
export function changedFunds(
  draft: CardDraft,
  terms: CardTerms,
  saved: CardDraft,
): Partial<ReturnType<typeof fundsOf>> {
  const funds = fundsOf(draft, terms);
  if (draft.budgetId !== saved.budgetId) return funds;
  const before = fundsOf(saved, terms);
  return pickBy(funds, (value, name) => value !== before[name]);
}

export function canSave(draft: CardDraft, terms: CardTerms, saved?: CardDraft): boolean {
  if (!draft.name.trim() || !terms.fundType || isEqual(draft, saved)) return false;
  if (!terms.isVendorCard) return Boolean(saved || terms.allocationId);
  if (!draft.holder) return false;
  const { amount, shareBudgetFunds } = saved ? changedFunds(draft, terms, saved) : fundsOf(draft, terms);
  const isKept = amount === undefined && shareBudgetFunds === undefined;
  const isEnough = !!amount || terms.isHeir; // a card that has spent all may get more later
  const isAffordable = isEnough && (amount ?? 0) >= 0 && (terms.isLimitless || (amount ?? 0) <= terms.mostNow);
  const isLaterWrong = getsMore(draft, terms) && !!limitProblems(draft, terms).later;
  return !draft.isLimited || ((isKept || isAffordable) && !isLaterWrong);
}

/** What a part of the form shows and changes. */
export type SectionProps = { draft: CardDraft; terms: CardTerms; change(changed: Partial<CardDraft>): void };
