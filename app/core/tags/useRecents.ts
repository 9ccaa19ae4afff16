/*
 * Works out which empty fields can be filled with earlier choices, saves them together on request
 * and reports how fields get filled. The recents are computed on each render and the same map is
 * both offered and applied. Before saving, the fields are looked up again, so that nothing filled
 * in meanwhile is overwritten. Fields edited one by one go through counted, which wraps their save
 * callback.
 */
import { useState } from "react";
import { ToastType, useShowToast } from "../alerts";
import { useFeatureFlags } from "../featureFlags/useFeatureFlags";
import { noteForeignChange } from "../graphql/freshness";
import { assignmentOf } from "./assignments";
import { recentsToApply } from "./recentsToApply";
import { useRecentTagNoteData, useRecentTagValuesData } from "./recentTags";
import type { TagCallback } from "./tagCallback";
import type { TagFieldModel } from "./tagFieldModels";
import { useFieldsNow } from "./useFieldsNow";
import { useRecentsMonitoring } from "./useRecentsMonitoring";
import { useSetValuesForTransaction } from "./useSetValuesForTransaction";

type Request = {
  fields: readonly TagFieldModel[];
  budgetId?: string;
  /** The purchase, where its fields can be filled in. */
  transactionId?: string;
};

/** Fills all empty fields of a purchase at once with what somebody has chosen last. */
export function useRecents({ fields, budgetId, transactionId }: Request) {
  const showToast = useShowToast();
  const { flags } = useFeatureFlags({ "rollout-mobile-ferraw-use-recents": false });
  const isOn = !!flags["rollout-mobile-ferraw-use-recents"];
  const { recentTagValues } = useRecentTagValuesData();
  const { recentNotes } = useRecentTagNoteData();
  // With the flag off or no purchase to write to, no fields are passed on, so the map is empty and
  // nothing is offered.
  const recents = recentsToApply(isOn && transactionId ? fields : [], {
    recentTagValues,
    recentNotes,
    budgetId,
    now: Date.now(),
  });
  const monitoring = useRecentsMonitoring(fields, { isOn, isOffered: recents.size > 0 });
  const fieldsNow = useFieldsNow();
  const [setValues] = useSetValuesForTransaction();
  const [isApplying, setIsApplying] = useState(false);

  async function applyRecents() {
    if (isApplying || !transactionId) return;
    setIsApplying(true);
    monitoring.onClickUseRecents();
    // What a colleague has filled in meanwhile stays. What can't be found out stops nobody.
    const filled = (await fieldsNow(transactionId).catch(() => [])).flatMap(assignmentOf);
    const tagValueAssignments = [...recents.values()]
      .map(({ assignment }) => assignment)
      .filter(({ tagTypeId }) => !filled.some((one) => one.tagTypeId === tagTypeId));
    // All fields have been filled in elsewhere, so there is nothing to send. The button has to be
    // released here, as neither of the callbacks below will run.
    if (!tagValueAssignments.length) {
      noteForeignChange();
      return setIsApplying(false);
    }
    setValues(
      { transactionId, tagValueAssignments, returnChild: true },
      {
        onSuccess() {
          setIsApplying(false);
          showToast({ text: "Recents applied." });
        },
        onFailure() {
          setIsApplying(false);
          showToast({ text: "There was a problem applying recents.", type: ToastType.ERROR });
        },
      },
    );
  }

  /** Counts how the field was filled in, too. */
  const counted =
    ({ kind, tag }: TagFieldModel, save: TagCallback): TagCallback =>
    (input, selectedValues, doPrompt, section) => {
      const [assignment] = input.tagValueAssignments;
      // Compares with null rather than testing for truth, so that clearing a note to an empty text
      // still counts as a note and not as a chosen value.
      if (assignment?.note != null) monitoring.onEnterNote(section);
      else {
        // The selector lists a value once, under recent if it is there, so whether it was
        // suggested too has to be found out from the field itself.
        const isSuggested =
          kind === "CUSTOM_SELECTOR" && tag.suggestedTagValues.some(({ id }) => assignment?.tagValueIds?.includes(id));
        monitoring.onSelectTag(section === "recent" && isSuggested ? "recentAndSuggested" : section);
      }
      // The result has to be returned: the editor waits for it to learn whether the save failed or
      // was already announced.
      return save(input, selectedValues, doPrompt);
    };

  return { recents, applyRecents, isApplying, counted };
}
