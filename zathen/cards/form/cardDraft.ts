import dayjs from "dayjs";
import type { PersonModel } from "~/app/core/people";
import { type CardFundType, PeriodInterval, TagTypeKind } from "~/app/core/schemaEnums";
import { assignmentOf } from "~/app/core/tags/assignments";
import type { TagValueAssignment } from "~/generated/api";
import type { OriginalCard } from "./cardFormQueries";

export type CardHolder = Pick<PersonModel, "id" | "displayName">;

/** A virtual card as it stands in the form. Amounts are cents, and what can be spent from now on. */
export type CardDraft = {
  name: string;
  budgetId: string;
  /** Nothing as long as the budget decides it, or somebody has yet to. */
  fundType?: CardFundType;
  holder?: CardHolder;
  /** Else it spends whatever its budget has. */
  isLimited: boolean;
  limit?: number;
  /** Whether each later period brings money too, and how much. */
  repeats: boolean;
  repeatedLimit?: number;
  /** 0 for never. */
  expiresAt: number;
  receiptOverride: boolean;
  /** What its purchases are filled in with. */
  tags: TagValueAssignment[];
};

const fresh = { isLimited: true, limit: undefined, repeats: true, repeatedLimit: undefined } as const;

export const newDraft = (budgetId = "", holder?: CardHolder): CardDraft => ({
  ...fresh,
  name: "",
  budgetId,
  holder,
  expiresAt: 0,
  receiptOverride: false,
  tags: [],
});

type Period = { periodInterval: PeriodInterval | null };

/** Such budgets hand out their money anew each time; others plan their next period. */
export const isFundedOften = ({ periodInterval }: Period) =>
  periodInterval === PeriodInterval.DAILY || periodInterval === PeriodInterval.WEEKLY;

type CardTag = NonNullable<OriginalCard["tags"]>[number];

const isNote = ({ tagType }: CardTag) => tagType?.kind === TagTypeKind.NOTE;

/** The form doesn't show a card's notes, and must not lose them. */
export const notesOf = ({ tags }: OriginalCard) => (tags ?? []).filter(isNote).flatMap(assignmentOf);

export function draftOf(card: OriginalCard): CardDraft {
  const { availableFunds, expiresAt, funderAmount, recurringAmount, shareBudgetFunds } = card.userAllocation ?? {};
  const repeatedLimit = (card.budget && isFundedOften(card.budget) ? funderAmount : recurringAmount) ?? 0;
  return {
    name: card.name ?? "",
    budgetId: card.budget?.id ?? "",
    fundType: card.fundType ?? undefined,
    holder: card.user ? { id: card.user.id, displayName: card.user.displayName } : undefined,
    isLimited: !shareBudgetFunds,
    limit: shareBudgetFunds ? undefined : (availableFunds ?? 0),
    repeats: !shareBudgetFunds && repeatedLimit !== 0,
    repeatedLimit,
    expiresAt: expiresAt ?? 0,
    receiptOverride: Boolean(card.receiptOverride),
    tags: (card.tags ?? []).filter((tag) => !isNote(tag)).flatMap(assignmentOf),
  };
}

/** A new card with the same settings. What the other one has spent too much isn't its debt, nor has it expired already. */
export function copyOf(card: OriginalCard): CardDraft {
  const draft = draftOf(card);
  const hasExpired = draft.expiresAt < dayjs().unix();
  return { ...draft, limit: draft.limit && Math.max(draft.limit, 0), expiresAt: hasExpired ? 0 : draft.expiresAt };
}

/** A new card in another budget. Unless it is made for somebody, its holder is chosen among the people there. */
export const inBudget = (draft: CardDraft, budgetId: string, holder?: CardHolder): CardDraft => ({
  ...draft,
  budgetId,
  fundType: undefined,
  holder,
});

/** An edited card in another budget. Money and values for its purchases were chosen for the former one. */
export function movedTo(budgetId: string, draft: CardDraft, saved: CardDraft): CardDraft {
  if (budgetId !== saved.budgetId) return { ...draft, ...fresh, budgetId, tags: [] };
  const { isLimited, limit, repeats, repeatedLimit, tags } = saved;
  return { ...draft, budgetId, isLimited, limit, repeats, repeatedLimit, tags };
}
