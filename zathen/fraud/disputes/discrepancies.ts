/*
 * Lists what can be wrong with a purchase, once by DisputeType and once by OldDisputeType, with
 * the texts and the picture key for each entry. The keys are typed against the theme's own picture
 * groups, so a misspelled or removed picture fails type checking. The entries hold keys and not
 * pictures because the pictures come from a hook, while these arrays are built once when the
 * module loads.
 */
import { OldDisputeType } from "~/app/core/appEnums";
import { DisputeType } from "~/app/core/schemaEnums";
import type { useThemeImages } from "~/lumbrel/src";

/**
 * Derived from the hook's return type, so it follows the theme without a second declaration.
 * NonNullable takes undefined out of `fraud`, which couldn't be indexed otherwise. The import is
 * for types only, so no hook is called here.
 */
type Pictures = NonNullable<ReturnType<typeof useThemeImages>["fraud"]>["disputeFlow"];

/**
 * Type and Group have to be chosen together, as the two enums share names with different meanings.
 * CANCELLED_PURCHASE stands for a subscription or recurring charge in the first list, but for an
 * item, service or reservation in the second, where SUBSCRIPTION_CANCELLED covers the former.
 * Group limits `image` to the keys of one picture group, so an entry can't name a picture that
 * only the other group has.
 */
type Discrepancy<Type, Group extends keyof Pictures> = {
  type: Type;
  title: string;
  subtitle: string;
  image: keyof Pictures[Group];
};

/** What can be wrong with a purchase. The app has questions for each. */
export const discrepancies: Discrepancy<DisputeType, "discrepancies">[] = [
  {
    type: DisputeType.CANCELLED_PURCHASE,
    title: "Cancelled purchase",
    subtitle: "You were charged for a cancelled subscription or recurring charge.",
    image: "cancelledPurchase",
  },
  {
    type: DisputeType.NEVER_ARRIVED,
    title: "Item never arrived",
    subtitle: "You never received the item or service you purchased.",
    image: "neverArrived",
  },
  {
    type: DisputeType.DAMAGED_ITEM,
    title: "Damaged item",
    subtitle: "Your purchase was broken, ruined, or very low-quality.",
    image: "damagedItem",
  },
  {
    type: DisputeType.INCORRECT_ITEM_OR_SERVICE,
    title: "Item not as described",
    subtitle: "The item or service you received was dissatisfactory or not as described.",
    image: "incorrectItem",
  },
  {
    type: DisputeType.MISSING_REFUND,
    title: "Missing refund",
    subtitle: "You were promised a refund or credit, but have not received it.",
    image: "missingRefund",
  },
  {
    type: DisputeType.DUPLICATE_CHARGE,
    title: "Duplicate charge",
    subtitle: "You were charged more than once for a single purchase.",
    image: "duplicateCharge",
  },
  {
    type: DisputeType.OVERCHARGED,
    title: "Overcharged / Partial dispute",
    subtitle: "You were charged more than the expected amount.",
    image: "overchargedPartialDispute",
  },
];

/** The same where disputes are filed with an outside form. */
export const oldDiscrepancies: Discrepancy<OldDisputeType, "oldDiscrepancies">[] = [
  {
    type: OldDisputeType.SUBSCRIPTION_CANCELLED,
    title: "Subscription cancelled",
    subtitle: "You were charged for a cancelled subscription or recurring charge.",
    image: "subscriptionCancelled",
  },
  {
    type: OldDisputeType.CANCELLED_PURCHASE,
    title: "Cancelled purchase",
    subtitle: "You were charged for a cancelled item, service or reservation.",
    image: "cancelledPurchase",
  },
  {
    type: OldDisputeType.PAYMENT_METHOD,
    title: "Payment method",
    subtitle: "You were charged on this card, but used another payment type for the transaction.",
    image: "paymentMethod",
  },
  {
    type: OldDisputeType.DAMAGED_ITEM,
    title: "Damaged item",
    subtitle: "Your purchase was broken, ruined, or very low-quality.",
    image: "damagedItem",
  },
  {
    type: OldDisputeType.INCORRECT_ITEM,
    title: "Incorrect item",
    subtitle: "The item or service you received was wrong or not as described.",
    image: "incorrectItem",
  },
  {
    type: OldDisputeType.MISSING_REFUND,
    title: "Missing refund",
    subtitle: "You were promised a refund or credit, but have not received it.",
    image: "missingRefund",
  },
  {
    type: OldDisputeType.DUPLICATE_CHARGE,
    title: "Duplicate charge",
    subtitle: "You were charged more than once for a single purchase.",
    image: "duplicateCharge",
  },
  {
    type: OldDisputeType.NEVER_ARRIVED,
    title: "Never arrived",
    subtitle: "You never received the item or service you purchased.",
    image: "neverArrived",
  },
  {
    type: OldDisputeType.OVERCHARGED_PARTIAL_DISPUTE,
    title: "Overcharged / Partial dispute",
    subtitle: "You were charged more than the expected amount.",
    image: "overchargedPartialDispute",
  },
];
