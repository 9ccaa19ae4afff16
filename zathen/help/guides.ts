/*
 * Describes the steps of the guides, and turns the state of somebody's guide into what the screens
 * show. The type of the guide picks a list of names, each name has its words and destinations in
 * steps, and guideFor joins them with what is completed. guidePercentage counts the same result,
 * so the number and the list agree.
 */
import { CardReorderType } from "~/app/core/appEnums";
import { openInTab, openScreen } from "~/app/core/navigation";
import type { OnboardingGuideType } from "~/app/core/schemaEnums";
import type { HelpMoreMenuItemFragment } from "~/generated/api";

/**
 * guideFor compares these names with the completed steps as they are, so a different spelling
 * would never count as done.
 */
type StepName =
  | "CONNECT_BANK"
  | "CREATE_BUDGET"
  | "INVITE_PEOPLE"
  | "ORDER_CARD"
  | "CREATE_VIRTUAL_CARD"
  | "COMPLETE_TRANSACTION"
  | "REVIEW_TRANSACTION";

type Step = {
  title: string;
  text: string;
  /** Leads to where it is done. */
  open(): void;
  /** Leads to what was made there, where that is another place. */
  show?(): void;
};

/**
 * Keyed by StepName, so a new name doesn't compile until it has its step here.
 */
const steps: { [step in StepName]: Step } = {
  CONNECT_BANK: {
    title: "Connect your bank",
    text: "Your company pays for its purchases from there.",
    open: () => openScreen("Company", { selectedTab: 1 }),
  },
  CREATE_BUDGET: {
    title: "Create a budget",
    text: "People spend what you give them in it.",
    // Leads to the form as long as there is no budget to show; once the step is done, the list of
    // budgets takes its place.
    open: () => openScreen("budgetCreateEditFlow", { screen: "budgetCreate" }),
    show: () => openScreen("budgets"),
  },
  INVITE_PEOPLE: {
    title: "Invite your people",
    text: "They sign in with their e-mail address.",
    // No show is needed where the same place serves before and after.
    open: () => openScreen("peopleScreen"),
  },
  ORDER_CARD: {
    title: "Order your card",
    text: "It comes by mail, and pays in shops and online.",
    open: () => openScreen("cardOrderScreen", { type: CardReorderType.PERSONAL }),
    show: () => openInTab("HomeTab", ["home"]),
  },
  CREATE_VIRTUAL_CARD: {
    title: "Create a virtual card",
    text: "It pays online at once.",
    open: () => openScreen("cardCreateFlow", { screen: "cardCreateScreen" }),
    show: () => openScreen("walletScreen"),
  },
  COMPLETE_TRANSACTION: {
    title: "Complete a purchase",
    text: "Add the receipt, and say what it was for.",
    open: () => openScreen("transactions"),
  },
  REVIEW_TRANSACTION: {
    title: "Review a purchase",
    text: "Look at what others have bought, and approve it.",
    open: () => openScreen("transactions"),
  },
};

/**
 * The order of these lists is the order of the rows on the screen.
 */
const ofAdmin: StepName[] = [
  "CONNECT_BANK",
  "CREATE_BUDGET",
  "INVITE_PEOPLE",
  "CREATE_VIRTUAL_CARD",
  "COMPLETE_TRANSACTION",
];
const ofBookkeeper: StepName[] = ["COMPLETE_TRANSACTION", "REVIEW_TRANSACTION"];
const ofMember: StepName[] = ["ORDER_CARD", "CREATE_VIRTUAL_CARD", "COMPLETE_TRANSACTION"];

/**
 * The type asks for an entry for each OnboardingGuideType. Guides for the same role share one
 * list, so a change to it reaches both.
 */
const guides: { [guide in OnboardingGuideType]: StepName[] } = {
  ADMIN_CREDIT_BUILDER: ofAdmin,
  ADMIN_UNSECURED_LINE_OF_CREDIT: ofAdmin,
  BOOK_KEEPER_CREDIT_BUILDER: ofBookkeeper,
  BOOK_KEEPER_UNSECURED_LINE_OF_CREDIT: ofBookkeeper,
  MEMBER_CREDIT_BUILDER: ofMember,
  MEMBER_UNSECURED_LINE_OF_CREDIT: ofMember,
};

export type GuideState = HelpMoreMenuItemFragment["onboardingGuideState"];

/**
 * show is left out because guideFor has already worked it into open; callers just call open.
 */
export type GuideStep = Omit<Step, "show"> & { name: StepName; isDone: boolean };

/** What there is to set up for somebody. Empty where there is no guide for them. */
export function guideFor(state: GuideState | undefined): GuideStep[] {
  // No state, no type, or a type without an entry all give an empty list.
  const names = (state?.guideType && guides[state.guideType]) || [];
  // Without completedSteps the set is empty. A completed step that isn't in this guide has no
  // effect, since only the names of the guide are looked up.
  const done = new Set(state?.completedSteps?.map(({ step }) => step));
  return names.map((name) => {
    const { show, open, ...step } = steps[name];
    const isDone = done.has(name);
    // CREATE_BUDGET opens "budgets" once it is done. CONNECT_BANK has no show, so it keeps its
    // open even then.
    return { ...step, name, isDone, open: (isDone && show) || open };
  });
}

/** How much of their guide somebody has done, in percent. */
export function guidePercentage(state: GuideState | undefined): number | undefined {
  const guide = guideFor(state);
  // Two of three steps give 66.67, rounded to 67. An empty guide gives undefined, where the
  // division 0 / 0 would give NaN.
  return guide.length ? Math.round((100 * guide.filter(({ isDone }) => isDone).length) / guide.length) : undefined;
}
