import { compact } from "es-toolkit";
import { CardReorderType } from "~/app/core/appEnums";
import { wayTo } from "~/app/core/navigation";
import type { OnboardingGuideType } from "~/app/core/schemaEnums";
import type { HelpMoreMenuItemFragment } from "~/generated/api";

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
  /** To where it is done. Not there yet while the app lacks the screen. */
  way(): (() => void) | undefined;
};

const steps: { [step in StepName]: Step } = {
  CONNECT_BANK: {
    title: "Connect your bank",
    text: "Your company pays for its purchases from there.",
    way() {
      const open = wayTo("Company");
      return open && (() => open({ selectedTab: 1 }));
    },
  },
  CREATE_BUDGET: {
    title: "Create a budget",
    text: "People spend what you give them in it.",
    way() {
      const open = wayTo("budgetCreateEditFlow");
      return open && (() => open({ screen: "budgetCreate" }));
    },
  },
  INVITE_PEOPLE: {
    title: "Invite your people",
    text: "They sign in with their e-mail address.",
    way: () => wayTo("peopleScreen"),
  },
  ORDER_CARD: {
    title: "Order your card",
    text: "It comes by mail, and pays in shops and online.",
    way() {
      const open = wayTo("cardOrderScreen");
      return open && (() => open({ type: CardReorderType.PERSONAL }));
    },
  },
  CREATE_VIRTUAL_CARD: {
    title: "Create a virtual card",
    text: "It pays online at once.",
    way() {
      const open = wayTo("cardCreateFlow");
      return open && (() => open({ screen: "cardCreateScreen" }));
    },
  },
  COMPLETE_TRANSACTION: {
    title: "Complete a purchase",
    text: "Add the receipt, and say what it was for.",
    way: () => wayTo("transactions"),
  },
  REVIEW_TRANSACTION: {
    title: "Review a purchase",
    text: "Look at what others have bought, and approve it.",
    way: () => wayTo("transactions"),
  },
};

const ofAdmin: StepName[] = [
  "CONNECT_BANK",
  "CREATE_BUDGET",
  "INVITE_PEOPLE",
  "CREATE_VIRTUAL_CARD",
  "COMPLETE_TRANSACTION",
];
const ofBookkeeper: StepName[] = ["COMPLETE_TRANSACTION", "REVIEW_TRANSACTION"];
const ofMember: StepName[] = ["ORDER_CARD", "CREATE_VIRTUAL_CARD", "COMPLETE_TRANSACTION"];

const guides: { [guide in OnboardingGuideType]: StepName[] } = {
  ADMIN_CREDIT_BUILDER: ofAdmin,
  ADMIN_UNSECURED_LINE_OF_CREDIT: ofAdmin,
  BOOK_KEEPER_CREDIT_BUILDER: ofBookkeeper,
  BOOK_KEEPER_UNSECURED_LINE_OF_CREDIT: ofBookkeeper,
  MEMBER_CREDIT_BUILDER: ofMember,
  MEMBER_UNSECURED_LINE_OF_CREDIT: ofMember,
};

export type GuideState = HelpMoreMenuItemFragment["onboardingGuideState"];

export type GuideStep = Step & { name: StepName; isDone: boolean; open(): void };

/** What there is to set up for somebody, as far as it can be done here. Empty where there is no guide for them. */
export function guideFor(state: GuideState | undefined): GuideStep[] {
  const names = (state?.guideType && guides[state.guideType]) || [];
  const done = new Set(state?.completedSteps?.map(({ step }) => step));
  return compact(
    names.map((name) => {
      const open = steps[name].way();
      return open && { ...steps[name], name, open, isDone: done.has(name) };
    }),
  );
}

/** How much of their guide somebody has done, in percent. */
export function guidePercentage(state: GuideState | undefined): number | undefined {
  const guide = guideFor(state);
  return guide.length ? Math.round((100 * guide.filter(({ isDone }) => isDone).length) / guide.length) : undefined;
}
