/*
 * Keeps a working list of assistants in local state and passes the choice to the caller when the
 * selector's continue button is pressed. The people offered come from usePeopleSearch, which
 * leaves out the person being assisted, so nobody can be picked as their own assistant.
 */
import { useState } from "react";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";
import { PeopleSelectionMode, PeopleSelector, type PersonModel } from "~/app/core/people";
import { usePeopleSearch } from "./usePeopleSearch";

const mostAssistants = 10;

type AssistantSelectorListProps = {
  /** Whom they assist. */
  userId: string;
  initialSelectedAssistants: readonly PersonModel[];
  onSaveAssistants(assistants: readonly PersonModel[]): void;
};

/** Lets somebody choose who completes a person's purchases. */
export function AssistantSelectorList(props: AssistantSelectorListProps) {
  const { userId, initialSelectedAssistants, onSaveAssistants } = props;
  const { goBack } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  const [assistants, setAssistants] = useState(initialSelectedAssistants);
  return (
    <PeopleSelector<PersonModel>
      {...usePeopleSearch([userId])}
      title="Select assistants"
      selectionMode={PeopleSelectionMode.MULTI_SELECTION}
      selectedPeople={assistants}
      onPeopleSelect={(chosen) => {
        // Ten people pass; an eleventh gives 11 > 10, so the toast appears and the former ten
        // stay.
        const isFull = chosen.length > mostAssistants;
        if (isFull) showToast({ text: `Maximum ${mostAssistants} allowed`, type: ToastType.ERROR });
        setAssistants(isFull ? [...assistants] : chosen); // a new list takes the last tick back
      }}
      onContinuePress={(chosen) => {
        // Leaves this screen first, so whatever the callback does comes after the step back.
        goBack();
        onSaveAssistants(chosen);
      }}
    />
  );
}
