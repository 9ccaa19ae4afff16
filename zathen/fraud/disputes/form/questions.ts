import { DisputeFormQuestionType, DisputeType } from "~/app/core/schemaEnums";

/** One question of a dispute: the backend's own, or one of those that find out which of its forms is needed. */
export type Question = {
  id: string;
  title: string;
  subtitle?: string | null;
  questionType: DisputeFormQuestionType;
  choices: readonly string[];
  optional?: boolean;
  /** Of the field that asks more about one of the choices. */
  boxLabel?: string | null;
  boxPlaceholder?: string | null;
};

export enum INITIAL_QUESTION_ID {
  TYPE_OF_CANCELLATION = "1",
  WHAT_WAS_NOT_REFUNDED = "2",
  WHAT_WAS_NOT_RECEIVED = "3",
  SELECT_ISSUE = "4",
  WHAT_WAS_OVERCHARGED = "5",
}

const otherPayment = "My card was charged but I already paid with another payment";
const multipleCharges = "My card has multiple charges from one purchase";

/** Each choice, with the form that it leads to. One without leads to the next question. */
type Ways = { [choice: string]: string | undefined };

const openings: { [id in INITIAL_QUESTION_ID]: { title: string; ways: Ways } } = {
  [INITIAL_QUESTION_ID.TYPE_OF_CANCELLATION]: {
    title: "Please select the type of cancellation",
    ways: {
      Subscription: "DISPUTE_CANCELLED_SUBSCRIPTION",
      Reservation: "DISPUTE_CANCELLED_RESERVATION",
      "Purchased good": "DISPUTE_CANCELLED_PURCHASED_GOODS",
    },
  },
  [INITIAL_QUESTION_ID.WHAT_WAS_NOT_REFUNDED]: {
    title: "What specifically was not refunded?",
    ways: { Merchandise: "DISPUTE_MISSING_REFUND_MERCHANDISE", Service: "DISPUTE_MISSING_REFUND_SERVICE" },
  },
  [INITIAL_QUESTION_ID.WHAT_WAS_NOT_RECEIVED]: {
    title: "What specifically was not received",
    ways: { Merchandise: "DISPUTE_NEVER_ARRIVED_MERCHANDISE", Service: "DISPUTE_NEVER_ARRIVED_SERVICE" },
  },
  [INITIAL_QUESTION_ID.SELECT_ISSUE]: {
    title: "Please select the issue that applies",
    ways: { [multipleCharges]: undefined, [otherPayment]: "DISPUTE_MULTIPLE_CHARGES_OTHER_PAYMENT" },
  },
  [INITIAL_QUESTION_ID.WHAT_WAS_OVERCHARGED]: {
    title: "What specifically was overcharged?",
    ways: {
      "Merchandise (if merchandise is to be shipped to you)": "DISPUTE_MULTIPLE_CHARGES_MERCHANDISE",
      Service: "DISPUTE_MULTIPLE_CHARGES_SERVICE",
    },
  },
};

const questionsFor: { [type in DisputeType]?: INITIAL_QUESTION_ID[] } = {
  [DisputeType.CANCELLED_PURCHASE]: [INITIAL_QUESTION_ID.TYPE_OF_CANCELLATION],
  [DisputeType.MISSING_REFUND]: [INITIAL_QUESTION_ID.WHAT_WAS_NOT_REFUNDED],
  [DisputeType.NEVER_ARRIVED]: [INITIAL_QUESTION_ID.WHAT_WAS_NOT_RECEIVED],
  [DisputeType.DUPLICATE_CHARGE]: [INITIAL_QUESTION_ID.SELECT_ISSUE, INITIAL_QUESTION_ID.WHAT_WAS_OVERCHARGED],
};

const formFor: { [type in DisputeType]?: string } = {
  [DisputeType.DAMAGED_ITEM]: "DISPUTE_DAMAGED_OR_INCORRECT_ITEM",
  [DisputeType.OVERCHARGED]: "DISPUTE_OVERCHARGED_OR_PARTIAL",
  [DisputeType.INCORRECT_ITEM_OR_SERVICE]: "DISPUTE_DISSATISFACTORY",
};

/**
 * What is asked before the form is known, as far as the answers lead, and the form that they lead to. These answers only
 * choose the form: the backend never gets them.
 */
export function openingOf(disputeType: DisputeType, isPhysicalCard: boolean, answers: { [id: string]: string }) {
  if (disputeType === DisputeType.FRAUD) {
    return { questions: [], formKey: isPhysicalCard ? "DISPUTE_PHYSICAL_FRAUD" : "DISPUTE_VIRTUAL_FRAUD" };
  }
  const questions: Question[] = [];
  for (const id of questionsFor[disputeType] ?? []) {
    const { title, ways } = openings[id];
    questions.push({ id, title, questionType: DisputeFormQuestionType.RADIO, choices: Object.keys(ways) });
    const formKey = ways[answers[id] ?? ""];
    if (formKey || !answers[id]) return { questions, formKey };
  }
  return { questions, formKey: formFor[disputeType] };
}

const typeNames: { [type in DisputeType]?: string } = {
  [DisputeType.FRAUD]: "Fraudulent activity",
  [DisputeType.CANCELLED_PURCHASE]: "Canceled purchase",
  [DisputeType.DAMAGED_ITEM]: "Damaged or incorrect item",
  [DisputeType.INCORRECT_ITEM_OR_SERVICE]: "Service not as described or dissatisfactory",
  [DisputeType.MISSING_REFUND]: "Missing refund",
  [DisputeType.DUPLICATE_CHARGE]: "Duplicate charge",
  [DisputeType.NEVER_ARRIVED]: "Item never arrived",
  [DisputeType.OVERCHARGED]: "Overcharged / Partial dispute",
};

export const disputeTypeString = (type: DisputeType): string => typeNames[type] ?? "Unknown";
