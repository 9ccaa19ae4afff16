/*
 * Supplies the words of the bulk assignment form. bulkTextsOf picks the texts for a budget's reset
 * interval and, if the period hasn't begun, rewords those about the current period to speak of the
 * next one. selectedPeopleTitle counts people and cards for the heading above the list.
 */
import { upperFirst } from "es-toolkit";
import { entryFor } from "~/app/core/schemaEnums";
import type { PeriodInterval } from "~/generated/api";

type PeriodTexts = {
  period: string;
  futurePeriod: string;
  limit: string;
  limitCaption: string;
  /**
   * The form tests this for being empty, and then leaves out both the field and the pool for later
   * periods.
   */
  futureLimit: string;
  futureLimitCaption: string;
};

/** What the amounts of several people are called in a budget that resets this often. */
const bulkTexts: { [interval in PeriodInterval]: PeriodTexts } = {
  DAILY: {
    period: "Today",
    futurePeriod: "Future",
    limit: "Available funds for today",
    limitCaption: "Current budget funds available today:",
    futureLimit: "Starting funds for all future days",
    futureLimitCaption: "Future days budget available funds:",
  },
  WEEKLY: {
    period: "This week",
    futurePeriod: "Future weeks",
    limit: "Available funds for this week",
    limitCaption: "Current week budget available funds:",
    futureLimit: "Starting funds for all future weeks",
    futureLimitCaption: "Future weeks budget available funds:",
  },
  MONTHLY: {
    period: "This month",
    futurePeriod: "Future months",
    limit: "Available funds for this month",
    limitCaption: "Current month budget available funds:",
    futureLimit: "Starting funds for all future months",
    futureLimitCaption: "Future months budget available funds:",
  },
  QUARTERLY: {
    period: "This quarter",
    futurePeriod: "Future quarters",
    limit: "Available funds for this quarter",
    limitCaption: "Current quarter budget available funds:",
    futureLimit: "Starting funds for all future quarters",
    futureLimitCaption: "Future quarters budget available funds:",
  },
  YEARLY: {
    period: "This year",
    futurePeriod: "Future years",
    limit: "Available funds for this year",
    limitCaption: "Available funds this year:",
    futureLimit: "Starting funds for all future years",
    futureLimitCaption: "Future years budget available funds:",
  },
  NONE: {
    period: "Today",
    futurePeriod: "Future",
    limit: "Available funds",
    limitCaption: "Current budget available funds:",
    futureLimit: "",
    futureLimitCaption: "Future budget available funds:",
  },
};

/**
 * Written in lower case to fit inside a sentence. An interval without an entry keeps its ordinary
 * texts even when the period is upcoming.
 */
const upcoming: { [interval in PeriodInterval]?: string } = {
  DAILY: "tomorrow",
  WEEKLY: "next week",
  MONTHLY: "next month",
  QUARTERLY: "next quarter",
  YEARLY: "next year",
};

/** Names the period whose money changes: the one that runs, or the one after it. */
export function bulkTextsOf(interval: PeriodInterval, isUpcoming: boolean): PeriodTexts {
  const texts = entryFor(bulkTexts, interval, "NONE");
  const next = isUpcoming && upcoming[interval];
  // Covers both a period that isn't upcoming, where `next` is false, and an interval without a
  // phrase, where it is undefined.
  if (!next) return texts;
  // For WEEKLY this gives "Next week", "Available funds for next week" and "Budget funds available
  // next week:". The texts for later periods are kept. These three must change together, or the
  // form would name two different periods for one amount.
  return {
    ...texts,
    period: upperFirst(next),
    limit: `Available funds for ${next}`,
    limitCaption: `Budget funds available ${next}:`,
  };
}

/**
 * Zero gives an empty string, which selectedPeopleTitle filters out so that no stray comma
 * remains.
 */
const counted = (count: number, one: string, many: string) => (count ? `${count} ${count > 1 ? many : one}` : "");

/** How many people and vendor cards there are. */
export function selectedPeopleTitle(members: readonly { isCard: boolean }[]): string {
  // Five members of whom two are cards give "3 people, 2 cards", a single card gives "1 card", and
  // an empty list gives an empty title.
  const cards = members.filter(({ isCard }) => isCard).length;
  return [counted(members.length - cards, "person", "people"), counted(cards, "card", "cards")]
    .filter(Boolean)
    .join(", ");
}
