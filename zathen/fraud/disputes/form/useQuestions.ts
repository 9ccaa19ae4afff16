/*
 * Joins two sets of questions: the opening ones, worked out on each render from the choices made
 * so far, and those of the backend's form, queried once openingOf yields a key. Answers go into
 * two separate states, through choose for the opening and through answer for the form, and
 * answerTo reads from the matching one. A changed choice can change the key, and with it the query
 * and the answers that count.
 */
import { useState } from "react";
import { gql, useQuery } from "~/app/core/graphql";
import { DisputeFormQuestionType, type DisputeType } from "~/app/core/schemaEnums";
import type { GetDisputeForm } from "~/generated/api";
import type { Answer } from "./answers";
import { openingOf, type Question } from "./questions";

export const GET_DISPUTE_FORM = gql<"GetDisputeForm">`
  query GetDisputeForm($key: String) {
    disputeForm(key: $key) {
      id
      questions {
        id
        title
        subtitle
        type
        choices
        boxLabel
        boxPlaceholder
        optional
      }
    }
  }
`;

type Questions = NonNullable<NonNullable<GetDisputeForm["disputeForm"]>["questions"]>;

const questionOf = ({ type, title, choices, optional, ...question }: Questions[number]): Question => ({
  ...question,
  title: title ?? "",
  questionType: type ?? DisputeFormQuestionType.TEXT_AREA,
  choices: choices ?? [],
  optional: !!optional,
});

type Answers = { [questionId: string]: Answer };

/**
 * All that is asked in a dispute, with the answers. The first ones choose the backend's form. With another form its answers
 * begin anew: none goes to a form that it wasn't given for.
 */
export function useQuestions(disputeType: DisputeType, isPhysicalCard: boolean) {
  const [choices, setChoices] = useState<{ [questionId: string]: string }>({});
  const [given, setGiven] = useState<{ formKey?: string; answers: Answers }>({ answers: {} });
  const [isRetrying, setIsRetrying] = useState(false);
  const { questions: opening, formKey } = openingOf(disputeType, isPhysicalCard, choices);
  const { data, loading, refetch } = useQuery(GET_DISPUTE_FORM, {
    variables: { key: formKey },
    skip: !formKey,
    isLoadedOnce: true,
  });
  const form = formKey ? data?.disputeForm : undefined;
  // Answers given for DISPUTE_MISSING_REFUND_SERVICE don't count once the choice is Merchandise,
  // as the keys differ. They stay in the state until the next answer replaces them, so going back
  // before that shows them again.
  const answers = given.formKey === formKey ? given.answers : {};

  return {
    opening,
    formId: form?.id,
    /** Undefined until the form is there. */
    questions: form?.questions?.map(questionOf),
    isLoading: loading || isRetrying,
    async loadAgain() {
      if (!formKey) return;
      setIsRetrying(true);
      // A failed retry is swallowed here; otherwise the flag would stay set, and isLoading with
      // it.
      await refetch({ key: formKey }).catch(() => undefined);
      setIsRetrying(false);
    },
    // Compares objects, not ids, and openingOf builds new ones on each render: a question has to
    // come from the same render's opening to be found there.
    answerTo: (question: Question): Answer =>
      opening.includes(question) ? { choice: choices[question.id] } : (answers[question.id] ?? {}),
    choose: ({ id }: Question, { choice = "" }: Answer) => setChoices((before) => ({ ...before, [id]: choice })),
    answer: ({ id }: Question, answer: Answer) => setGiven({ formKey, answers: { ...answers, [id]: answer } }),
  };
}
