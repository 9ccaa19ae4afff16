/*
 * Holds the draft of a virtual card and runs the form around it. The draft's budget id drives a
 * query; the budget that answers, the draft and the mode give the terms, which decide what
 * sections appear and whether saving is possible. Sections send partial changes back, and the next
 * render derives everything again. As a step of a dispute, the form reports its state to the
 * parent after each change, and its layout has no save button.
 */
import { useEffect, useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { useQuery } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import type { CreateCardInput, CreateVirtualCardForBudgetInput } from "~/generated/api";
import { FieldSection, TextInputField } from "~/lumbrel/src";
import { BudgetCardFieldsSection } from "./BudgetCardFieldsSection";
import { BudgetSelectSection } from "./BudgetSelectSection";
import { CardFormLayout } from "./CardFormLayout";
import { CardFundTypeSelectSection } from "./CardFundTypeSelectSection";
import { CardHolderSelectSection } from "./CardHolderSelectSection";
import { CardTagFieldsSection } from "./CardTagFieldsSection";
import { type CardDraft, type CardHolder, copyOf, draftOf, inBudget, movedTo, newDraft } from "./cardDraft";
import { CARD_FORM_CARD_CREATE_QUERY } from "./cardFormQueries";
import { memberCardInput, vendorCardInput } from "./cardInputs";
import { canSave, cardTerms, type FormMode } from "./cardTerms";
import { type NewCard, useSaveCard } from "./useSaveCard";

/** What the form would save, for a dispute that saves it in the end. */
export type CardReport = {
  /** Missing until the chosen budget is there. */
  cardInput?: CreateVirtualCardForBudgetInput | CreateCardInput;
  /**
   * Tells which of the two inputs `cardInput` is: true for the vendor card's. It is also false
   * while there are no terms yet.
   */
  isBudgetCard: boolean;
  isFormValid: boolean;
};

export type CardFieldsProps = {
  /**
   * Its original card is read once, for the first draft. Another card passed later would alter the
   * terms but not the draft.
   */
  mode: FormMode;
  initialBudgetId?: string;
  /** Gets the new card, unless somebody else is chosen. */
  originalCardHolder?: CardHolder;
  /**
   * Called after the page has gone back, and only if saving yielded a card.
   */
  onCardCreated?(card: NewCard): void;
  /** Runs when the card was given to somebody else. */
  onChangeCardHolder?(): void;
  /** The form is a step of a dispute, and hears of each change in place of saving. */
  isDispute?: boolean;
  onUpdateCardInput?(report: CardReport): void;
};

export function CardFields({ mode, isDispute, onUpdateCardInput, ...props }: CardFieldsProps) {
  const { viewer, original, isEdited } = mode;
  const { goBack } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  // The starting point, computed once and kept without a setter: `movedTo` restores amounts from
  // it, and a change of holder is measured against it. An edited card starts as it is, whereas a
  // copy sheds overspending and a past expiry, so a limit of -500 becomes 0.
  const [saved] = useState(() => {
    const startOf = isEdited ? draftOf : copyOf;
    const draft = original ? startOf(original) : newDraft(viewer.company?.defaultBudget?.id, props.originalCardHolder);
    return { ...draft, budgetId: props.initialBudgetId || draft.budgetId };
  });
  const [draft, setDraft] = useState(saved);
  // Merges into the latest state rather than the rendered draft, so that two changes in a row
  // don't undo each other.
  const change = (changed: Partial<CardDraft>) => setDraft((before) => ({ ...before, ...changed }));
  // An edited card loses its amounts and tags in another budget and gets the saved ones back on
  // return, not those typed since. A new card keeps its amounts, but its fund type and holder are
  // reset.
  const changeBudget = (id: string) =>
    setDraft((before) => (isEdited ? movedTo(id, before, saved) : inBudget(before, id, props.originalCardHolder)));

  const { budgetId } = draft;
  // The tags are among the variables, so choosing a value for the purchases asks for the budget
  // again.
  const { data, previousData, instead } = useQuery(CARD_FORM_CARD_CREATE_QUERY, {
    variables: { budgetId, tagValueAssignments: draft.tags },
    skip: !budgetId,
    fetchPolicy: "no-cache", // each answer brings fields of its own
  });
  // While the fields of its purchases are filled in anew, the rest stays as it is.
  const { budget: answered } = data ?? previousData ?? {};
  // The previous answer may belong to the budget chosen before. After a switch from A to B its id
  // doesn't match, so A's funds are not used for B.
  const budget = answered?.id === budgetId && answered.__typename === "Budget" ? answered : undefined;
  const terms = budget && cardTerms(budget, draft, mode);
  const isFormValid = !!terms && canSave(draft, terms, isEdited ? saved : undefined);

  const save = useSaveCard(mode, (newCard) => {
    goBack();
    if (newCard) props.onCardCreated?.(newCard);
    showToast({ text: isEdited ? "Card edited successfully." : "Card created successfully." });
    if (draft.holder?.id !== saved.holder?.id) props.onChangeCardHolder?.();
  });
  // The terms follow from the draft, the budget and the mode. `CardForm` builds a new mode object
  // at each render, so listing it here would report again whenever the parent renders in response
  // to a report.
  useEffect(() => {
    if (!isDispute) return;
    const isBudgetCard = !!terms?.isVendorCard;
    const cardInput = terms && (isBudgetCard ? vendorCardInput : memberCardInput)(draft, terms);
    onUpdateCardInput?.({ cardInput, isBudgetCard, isFormValid });
  }, [draft, budget]);

  const layout = { isEdited, isDispute };
  // The draft lives in this component, so it outlasts the time in which the sections are replaced.
  // With no budget chosen, the form does appear, with only the name and the budget to fill in.
  if (budgetId && !budget) return <CardFormLayout {...layout}>{instead}</CardFormLayout>;
  const section = terms && { draft, terms, change };
  return (
    <CardFormLayout {...layout} onSave={isFormValid ? () => save(draft, terms, saved) : undefined}>
      <FieldSection>
        <TextInputField.Hero
          label="Card name"
          placeholder="Enter card name"
          required={!draft.name.trim()}
          autoFocus={!budgetId}
          value={draft.name}
          onChangeText={(name) => change({ name })}
        />
        <BudgetSelectSection
          budget={budget}
          terms={terms}
          hasOneBudget={!!viewer.company?.defaultBudget}
          isEdited={isEdited}
          onChangeBudget={changeBudget}
        />
      </FieldSection>
      {section && (
        <>
          <CardFundTypeSelectSection {...section} />
          {terms.isVendorCard && <BudgetCardFieldsSection {...section} budget={budget} isEdited={isEdited} />}
          {terms.isVendorCard && <CardHolderSelectSection {...section} mode={mode} />}
          <CardTagFieldsSection {...section} budget={budget} currentUserId={viewer.id} />
        </>
      )}
    </CardFormLayout>
  );
}
