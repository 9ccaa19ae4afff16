import dayjs from "dayjs";
import type { PickerFile } from "~/app/core/filePicker";
import { DisputeFormQuestionType, DisputeType } from "~/app/core/schemaEnums";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import type { Question } from "./questions";

/** What somebody has answered so far. Each kind of question uses its own part. */
export type Answer = {
  choice?: string;
  text?: string;
  date?: Date;
  cents?: number;
  files?: readonly PickerFile[];
};

/** The longest text, typed for itself or for a choice. */
export const longestText = 255;
export const mostFiles = 5;

/** The choice of which more is asked, beside the one that shows that it is such a question. */
const explained: [choice: string, beside?: string][] = [
  ["Yes", "No"],
  ["No, the card is lost or stolen", "Yes, I have the card with me"],
  ["Other"],
];

const asksMore: readonly DisputeFormQuestionType[] = [
  DisputeFormQuestionType.RADIO_TEXT_AREA,
  DisputeFormQuestionType.RADIO_DATE,
];

/** Whether the chosen answer is one of which more is asked. */
export function shouldShowFollowUpComponent({ questionType, choices }: Question, { choice }: Answer): boolean {
  if (!choice || !asksMore.includes(questionType)) return false;
  const holds = (text = choices[0]!) => choices.includes(text);
  return explained.find(([one, beside]) => holds(one) && holds(beside))?.[0] === choice;
}

const dateText = (date: Date | undefined) => (date ? dayjs(date).format("M-D-YYYY") : "");
const isRadio = ({ choices }: Question) => choices.length > 0;

/** The answer as the backend gets it; empty when there is none. Files have addresses in its place. */
export function responseTo(question: Question, answer: Answer = {}): string {
  const { choice = "", text = "", date, cents } = answer;
  if (question.questionType === DisputeFormQuestionType.AMOUNT)
    return cents === undefined ? "" : formatUsCurrency(cents);
  if (!isRadio(question)) return text.trim() || dateText(date);
  const more = shouldShowFollowUpComponent(question, answer) ? text.trim() || dateText(date) : "";
  return more ? `${choice} - ${more}` : choice;
}

/** The most that any amount can be: nobody gets back more than they paid, and who has paid too much owed less than that. */
export const mostOf = (disputeType: DisputeType, charge: number): number =>
  disputeType === DisputeType.OVERCHARGED ? charge - 1 : charge;

/** Whether somebody can go on to the next page. */
export function isAnswered(question: Question, answer: Answer = {}, most = Infinity): boolean {
  const { text = "", date, files = [], cents = 0 } = answer;
  if (text.length > longestText || cents > most) return false;
  if (question.optional) return true;
  if (question.questionType === DisputeFormQuestionType.FILE) return files.length > 0;
  const lacksMore = shouldShowFollowUpComponent(question, answer) && !text.trim() && !date;
  return responseTo(question, answer) !== "" && !lacksMore;
}
