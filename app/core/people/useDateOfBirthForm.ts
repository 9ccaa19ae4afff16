import { useState } from "react";
import type { MutationCallbacks } from "../graphql/useMutation";
import { useUpdateUser } from "./useUpdateUser";

/** Takes the date of birth of somebody who hasn't told it yet. Once it is saved, nobody changes it here. */
export function useDateOfBirthForm(userId: string | undefined, isKnown: boolean) {
  const [typed, setTyped] = useState({ date: "", isValid: false });
  const [updateUser, { loading: isSaving }] = useUpdateUser();
  return {
    /** MM/DD/YYYY */
    typedDate: typed.date,
    onChange: (date: string, isValid: boolean) => setTyped({ date, isValid }),
    canSave: !!userId && !isSaving && (isKnown || typed.isValid),
    isSaving,
    save(callbacks: Pick<MutationCallbacks<unknown>, "onFailure"> & { onSuccess(): void }) {
      if (isKnown) return callbacks.onSuccess();
      const [month, day, year] = typed.date.split("/");
      updateUser({ userId: userId!, dateOfBirth: `${year}-${month}-${day}` }, callbacks);
    },
  };
}
