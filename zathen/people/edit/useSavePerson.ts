/*
 * Sends a person's changes to the backend and settles a newly entered address before that. Control
 * enters through save, which either goes straight on to send or leaves the sending to the sheet
 * that asks about the address. The outcome ends in a toast, an alert or the phone message, which
 * is kept as state until the caller clears it.
 */
import { mapValues } from "es-toolkit";
import { useState } from "react";
import { addressesAreDifferent, type CheckedAddress, useAddressCheck } from "~/app/core/addresses";
import { useShowAlerts } from "~/app/core/alerts";
import { openScreen, useCoreNavigation, useHold } from "~/app/core/navigation";
import { useUpdateUser } from "~/app/core/people";
import type { UpdateUserInput } from "~/generated/api";
import type { PersonAddress } from "./personForm";

type Changes = Omit<UpdateUserInput, "userId">;
type EnteredAddress = PersonAddress & { googlePlaceId: string | null };

/**
 * An empty place id is sent as null and a missing second line as an empty string.
 */
const addressChanges = ({ street1, street2, city, state, zipCode, googlePlaceId, deliverability }: CheckedAddress) => ({
  street1,
  street2: street2 ?? "",
  city,
  state,
  zipCode,
  country: "USA",
  googlePlaceId: googlePlaceId || null,
  deliverability: deliverability ?? undefined,
});

/** Saves what was changed of a person, after a look at their new address, and closes the form. */
export function useSavePerson({ id: userId }: { id: string }) {
  const { closeFlow } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const hold = useHold();
  const [updateUser] = useUpdateUser();
  const [checkAddress] = useAddressCheck();
  const [phoneMessage, setPhoneMessage] = useState<string>();

  function send(changes: Changes) {
    updateUser(
      { userId, ...changes },
      {
        onSuccess({ data }) {
          const { pendingEmail } = data?.updateUser?.user?.authenticatedUser ?? {};
          // A new e-mail address that comes back as pending isn't in force yet. Then the form
          // closes only when the alert is confirmed; otherwise the save is complete and it closes
          // at once.
          if (!changes.email || pendingEmail !== changes.email) {
            closeFlow();
            return showToast({ text: "Changes have been saved." });
          }
          showCriticalAlert({
            title: "Check your email",
            message: `To finish updating your account, select the link in the email we sent to ${pendingEmail}.`,
            onConfirm: closeFlow,
          });
        },
        onFailure({ reason, said }) {
          if (reason === "invalid") setPhoneMessage(said);
          else showCriticalAlert({ title: "Save failed", message: "Failed to save changes." });
        },
      },
    );
  }

  /**
   * An address that raises a question is settled first. When nobody can tell, it is taken as it is. One that
   * is on file already is sent only if there was something to settle.
   */
  async function save(changes: Changes, address?: EnteredAddress, isNew = false) {
    if (!address) return send(changes);
    // Blanks around each part are cut off first, so that they don't count as a difference from the
    // suggestion. A missing place id stays null.
    const entered = { ...mapValues(address, (text) => text?.trim() ?? null), id: "", country: "USA", verified: null };
    // A check without a result leaves both values undefined, which leads to the branch that takes
    // the address as it was entered.
    const { deliverability, suggestion } = (await hold(checkAddress(entered))) ?? {};
    // Being deliverable isn't enough: if the suggestion differs from what was entered, somebody
    // has to choose between them.
    const isClear = deliverability === "DELIVERABLE" && suggestion && !addressesAreDifferent(entered, suggestion);
    if (!deliverability || !suggestion || isClear) {
      return send({ ...changes, ...(isNew && addressChanges({ ...entered, deliverability })) });
    }
    // Nothing has been sent at this point. The other changes wait for onVerify and go out with the
    // chosen address, whatever isNew says.
    openScreen("VerifyAddressPopsheet", {
      address: entered,
      deliverability,
      suggestedAddress: suggestion,
      onVerify: (chosen) => send({ ...changes, ...addressChanges({ ...chosen, deliverability }) }),
    });
  }

  return { save, phoneMessage, clearPhoneMessage: () => setPhoneMessage(undefined) };
}
