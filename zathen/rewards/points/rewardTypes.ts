/*
 * Lists the kinds of reward with the titles, pictures and texts that screens show for them. The
 * one list serves two ends: its first entries are offered for choice, and all of it is searched
 * when a redemption's type needs a title.
 */
import type { ImageSourcePropType } from "react-native";
import type { RewardRedemptionRedemptionType } from "~/generated/api";
import { illustration } from "~/lumbrel/src/orvane/resources/images/OrvaneImages";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";

/** Something that points can be redeemed for. */
export type RewardTypeEntry = {
  type: RewardRedemptionRedemptionType;
  title: string;
  /**
   * Absent for the two kinds of travel that can't be chosen.
   */
  subtitle?: string;
  image: ImageSourcePropType;
  /** What there is to know before. */
  learnMore?: string[];
};

/**
 * Order matters: `offeredRewards` takes the first four by position. A new choice must go among
 * them and the slice must grow with it; an entry added at the end gets a title but isn't offered.
 */
export const rewardTypes: RewardTypeEntry[] = [
  {
    type: "STATEMENT_CREDIT",
    title: "Statement credit",
    subtitle: "Apply a credit to your next monthly statement.",
    image: picture("document_02"),
    learnMore: [
      "Apply a credit to your statement.",
      "The amount you choose to redeem will show up as an adjustment on your current monthly statement.",
    ],
  },
  {
    type: "CASH_BACK",
    title: "Cash back",
    subtitle: "Money back in your pocket.",
    image: illustration("MoneyHand", "light"),
    learnMore: [
      "Money back in your pocket.",
      "The amount redeemed will be sent to you via ACH or physical check within 10 business days.",
    ],
  },
  {
    type: "GIFT_CARD",
    title: "Gift cards",
    subtitle: "Select a gift card from many great merchants.",
    image: picture("virtual_card_02"),
    learnMore: [
      "Gift cards to a variety of great places.",
      "Select the amount you want to receive for your gift card. Once you do, you will receive an email from Tango " +
        "within 10 business days and can then select your gift card merchant.",
    ],
  },
  {
    type: "CORVENA_TRAVEL",
    title: "Travel reimbursement",
    subtitle: "Get reimbursed for travel booked with your card.",
    image: picture("vacation"),
  },
  { type: "PARTNER_TRAVEL", title: "Travel (TravelPerk)", image: picture("vacation") },
  { type: "NON_PARTNER_TRAVEL", title: "Travel (Other Travel)", image: picture("vacation") },
];

/** What somebody can choose. The two kinds of travel follow from what was booked. */
export const offeredRewards = rewardTypes.slice(0, 4);

/**
 * Searches the whole list, so PARTNER_TRAVEL has a title too. Null, undefined or a type without an
 * entry gives an empty string.
 */
export const titleOfReward = (type: RewardRedemptionRedemptionType | null | undefined): string =>
  rewardTypes.find((reward) => reward.type === type)?.title ?? "";
