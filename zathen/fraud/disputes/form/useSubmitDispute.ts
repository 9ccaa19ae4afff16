import { useRef, useState } from "react";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { useDeleteCard, useRequestPhysicalCard } from "~/app/core/cards";
import { answerOf, gql, type RequestError, useClient, useMutation } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { DeleteCardReasonEnum, DisputeFormQuestionType, DisputeType } from "~/app/core/schemaEnums";
import { useOneAtATime } from "~/app/core/screenHooks";
import { type DisputeData, TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";
import type {
  CreateCardInput,
  CreateVirtualCardForBudgetInput,
  DisputeNewCardFragment,
  PhysicalCardParams,
} from "~/generated/api";
import { cardRights } from "../cardRights";
import { type Answer, responseTo } from "./answers";
import { storeDocument } from "./disputeDocuments";
import type { Question } from "./questions";

export const CREATE_DISPUTE_MUTATION = gql<"CreateDisputeMutation">`
  mutation CreateDisputeMutation($input: CreateDisputeInput!) {
    createDispute(input: $input) {
      dispute {
        id
        transaction {
          id
          disputeInfo {
            isDisputable
            isDisputed
          }
          ...TransactionCellFragment
        }
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const DISPUTE_NEW_CARD_FRAGMENT = gql<"DisputeNewCardFragment">`
  fragment DisputeNewCardFragment on Card {
    id
    expirationDate
    lastFour
    name
    token
    permittedActions {
      viewSensitive
    }
    user {
      id
    }
  }
`;

export const DISPUTE_CREATE_MEMBER_CARD_MUTATION = gql<"DisputeCreateMemberCardMutation">`
  mutation DisputeCreateMemberCardMutation($input: CreateCardInput!) {
    createCard(input: $input) {
      newCardEdge {
        node {
          id
          ...DisputeNewCardFragment
        }
      }
    }
  }
  ${DISPUTE_NEW_CARD_FRAGMENT}
`;

export const DISPUTE_CREATE_BUDGET_CARD_MUTATION = gql<"DisputeCreateBudgetCardMutation">`
  mutation DisputeCreateBudgetCardMutation($input: CreateVirtualCardForBudgetInput!) {
    createVirtualCardForBudget(input: $input) {
      newCardEdge {
        node {
          id
          ...DisputeNewCardFragment
        }
      }
    }
  }
  ${DISPUTE_NEW_CARD_FRAGMENT}
`;

/** Asked after a lost answer: what became of the dispute, and of the card. */
export const DISPUTE_PROGRESS_QUERY = gql<"DisputeProgressQuery">`
  query DisputeProgressQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        disputeInfo {
          isDisputed
        }
        card {
          id
          deleted
        }
      }
    }
  }
`;

/** The card that takes the canceled one's place. */
export type Replacement =
  | { kind: "physical"; cardInput: PhysicalCardParams }
  | { kind: "budget"; cardInput: CreateVirtualCardForBudgetInput }
  | { kind: "member"; cardInput: CreateCardInput };

type Dispute = {
  disputeData: DisputeData;
  disputeType: DisputeType;
  formId?: string;
  questions?: readonly Question[];
  answerTo(question: Question): Answer;
  replacement?: Replacement;
};

const notYet = { isFiled: false, isCanceled: false, isOver: false };

/**
 * Files a dispute, and after a fraud cancels the card and gets another one. What is done stays done: after a failure the
 * next try goes on with the step that failed.
 */
export function useSubmitDispute({ disputeData, disputeType, formId, replacement, ...form }: Dispute) {
  const { transaction, currentUser } = disputeData;
  const { card } = transaction;
  const ostrelClient = useClient();
  const { showToast } = useShowAlerts();
  const { isRunning, begin, end } = useOneAtATime();
  const [createDispute] = useMutation(CREATE_DISPUTE_MUTATION);
  const [deleteCard] = useDeleteCard();
  const [requestCard] = useRequestPhysicalCard();
  const [createMemberCard] = useMutation(DISPUTE_CREATE_MEMBER_CARD_MUTATION);
  const [createBudgetCard] = useMutation(DISPUTE_CREATE_BUDGET_CARD_MUTATION);
  const stored = useRef(new Map<string, string>());
  const isUnsure = useRef(false);
  const [progress, setProgress] = useState(notYet);
  const [newCard, setNewCard] = useState<DisputeNewCardFragment>();
  const cancels = disputeType === DisputeType.FRAUD && cardRights(disputeData).canCancel;

  const failed = (text: string) => showToast({ text, type: ToastType.ERROR });

  async function responses() {
    const storage = { ostrelClient, companyId: currentUser.company?.id };
    const all: { questionId: string; response: string }[] = [];
    for (const question of form.questions ?? []) {
      const { id: questionId, questionType } = question;
      const answer = form.answerTo(question);
      if (questionType === DisputeFormQuestionType.FILE) {
        for (const file of answer.files ?? []) {
          all.push({ questionId, response: await storeDocument(file, stored.current, storage) });
        }
      } else if (responseTo(question, answer)) all.push({ questionId, response: responseTo(question, answer) });
    }
    return all;
  }

  /** What an unanswered try has achieved. */
  async function look() {
    const { data } = await ostrelClient.query({
      query: DISPUTE_PROGRESS_QUERY,
      variables: { transactionId: transaction.id },
      fetchPolicy: "no-cache",
    });
    const found = data?.transaction;
    if (found?.__typename !== "Transaction") throw new Error("Nobody knows how far the dispute is");
    isUnsure.current = false;
    return { isFiled: !!found.disputeInfo?.isDisputed, isCanceled: !!found.card?.deleted };
  }

  async function replace({ kind, cardInput }: Replacement) {
    if (kind === "physical") {
      await answerOf(requestCard, { cardParams: cardInput, userId: card?.user?.id, waiveFee: true });
    } else if (kind === "budget") {
      const data = await answerOf(createBudgetCard, cardInput);
      setNewCard(data?.createVirtualCardForBudget?.newCardEdge?.node ?? undefined);
    } else {
      const data = await answerOf(createMemberCard, cardInput);
      setNewCard(data?.createCard?.newCardEdge?.node ?? undefined);
    }
  }

  function tellNoNewCard(error: RequestError) {
    if (error.reason === "cardLimit") openScreen("dailyLimitInterrupt", { error });
    else if (replacement?.kind === "physical") failed("Card(s) could not be ordered at this time. Please try again.");
    else if (error.reason === "notAuthorized") openScreen("userRestrictedPermissionsDialog");
    else failed("Could not create card");
  }

  async function submit() {
    if (!begin()) return;
    let done = progress;
    const note = (news: Partial<typeof notYet>) => {
      done = { ...done, ...news };
      setProgress(done);
    };
    try {
      if (isUnsure.current) note(await look());
      if (!done.isFiled) {
        const input = {
          disputeType,
          transactionId: transaction.id,
          formId: formId ?? "",
          responses: await responses(),
        };
        await answerOf(createDispute, input);
        note({ isFiled: true });
      }
      if (cancels && !done.isCanceled) {
        await answerOf(deleteCard, { cardId: card?.id ?? "", reason: DeleteCardReasonEnum.FRAUD_CONFIRMED });
        note({ isCanceled: true });
      }
      if (cancels && replacement) await replace(replacement);
      note({ isOver: true });
    } catch (error) {
      const failure = error as RequestError;
      isUnsure.current ||= !!failure.isUnanswered;
      if (!done.isFiled) failed("Unable to submit dispute. Please contact your administrator.");
      else if (cancels && !done.isCanceled) failed("Could not cancel card.");
      else if (failure.isUnanswered)
        note({ isOver: true }); // a second order might be one too many
      else tellNoNewCard(failure);
    }
    end();
  }

  return {
    submit,
    isSaving: isRunning,
    /** From now on nothing can be taken back. */
    isFiled: progress.isFiled,
    isCanceled: progress.isCanceled,
    isOver: progress.isOver,
    newCard,
  };
}
