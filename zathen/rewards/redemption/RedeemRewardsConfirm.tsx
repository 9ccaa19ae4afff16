/*
 * Shows a Redemption as labelled rows in a confirm sheet and leaves the decision to the caller's
 * onConfirm; nothing is sent from here. The amount arrives in cents and goes through the same
 * formatter for its row and for the button, so the two agree.
 */
import { sumBy } from "es-toolkit";
import { ConfirmSheet } from "~/app/core/components";
import { formatUsCurrency, PickerInputField } from "~/lumbrel/src";
import type { RewardTypeEntry } from "../points/rewardTypes";
import { methodNames } from "./fulfillment";
import type { Redemption } from "./useRedeem";

type ConfirmProps = {
  redeemRewardTypes: RewardTypeEntry;
  redemption: Redemption;
  /** Where the money goes. */
  fulfillmentTypeSub?: string;
  onConfirm(): void;
};

/** The review of a redemption, over the screen that asks for it. */
export function RedeemRewardsConfirm({ redeemRewardTypes, redemption, fulfillmentTypeSub, onConfirm }: ConfirmProps) {
  const { amount, fulfillmentType, giftCardEmail, parts } = redemption;
  // Travel can come in two parts, so the points are added up: 5,000 and 1,251 show as "6,251
  // points".
  const points = sumBy(parts, (part) => part.points).toLocaleString("en");
  const rows: [label: string, value: string | undefined, subValue?: string][] = [
    ["Redeeming for", redeemRewardTypes.title],
    ["Amount", formatUsCurrency(amount), `${points} points`],
    ["Fulfillment method", methodNames[fulfillmentType], fulfillmentTypeSub],
  ];
  // The label doubles as the React key below, so an added row needs a label that no other row has.
  if (giftCardEmail) rows.push(["Send to", giftCardEmail]);
  return (
    <ConfirmSheet
      title="Confirm redemption"
      text="Once your redemption is made, it cannot be canceled."
      answer={`Redeem ${formatUsCurrency(amount)}`}
      onConfirm={onConfirm}
    >
      {rows.map(([label, value, subValue]) => (
        <PickerInputField key={label} hideNavArrow hideSeparator {...{ label, value, subValue }} />
      ))}
    </ConfirmSheet>
  );
}
