/*
 * Waits until the typing rests, checks the address and turns the status into a short hint. Each
 * change of a field reruns the effect, whose cleanup cancels the check before it, so only the
 * newest text can set the hint.
 */
import { useEffect, useState } from "react";
import type { AddressDeliverabilityStatus } from "../schemaEnums";
import type { Address } from "./addressFormats";
import { useAddressCheck } from "./useAddressCheck";

const hints: { [status in AddressDeliverabilityStatus]?: string } = {
  DELIVERABLE_MISSING_UNIT: "Enter a valid unit number",
  DELIVERABLE_INCORRECT_UNIT: "Please verify unit number",
  DELIVERABLE_UNNECESSARY_UNIT: "Please remove unit number",
};

const pauseMs = 500;

/** What the backend says of the unit number, asked in each pause of the typing once the address is complete. */
export function useUnitHint({ street1, street2, city, state, zipCode }: Partial<Address>, isWanted: boolean) {
  const [checkAddress] = useAddressCheck();
  const [hint, setHint] = useState("");
  const isComplete = Boolean(street1 && city && state && zipCode);
  useEffect(() => {
    if (!isWanted || !isComplete) return;
    // Clearing the timer stops a check that hasn't begun; this flag discards the answer to one
    // already under way.
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const answer = await checkAddress({ street1, street2, city, state, zipCode });
      // No answer keeps the earlier hint, while a status without a text, such as DELIVERABLE,
      // clears it.
      if (answer && isCurrent) setHint((answer.deliverability && hints[answer.deliverability]) ?? "");
    }, pauseMs);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [isWanted, isComplete, street1, street2, city, state, zipCode, checkAddress]);
  return hint;
}
