import { useRef, useState } from "react";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import {
  frozenReasonFlags,
  hasNextCard,
  useDeleteCard,
  useFreezeUnfreezeCard,
  useRequestPhysicalCard,
} from "~/app/core/cards";
import { answerOf, RequestError, useClient, useMutation } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import {
  DeleteCardReasonEnum,
  DisputeFormQuestionType,
  DisputeType,
  FreezeCardReasonEnum,
} from "~/app/core/schemaEnums";
import { useOneAtATime } from "~/app/core/screenHooks";
import type { DisputeData } from "~/app/core/transactions";
import type {
  CreateCardInput,
  CreateVirtualCardForBudgetInput,
  DisputeNewCardFragment,
  PhysicalCardParams,
} from "~/generated/api";
import { cardRights } from "../cardRights";
import { type Answer, responseTo } from "./answers";
import { storeDocument } from "./disputeDocuments";
import {
  CREATE_DISPUTE_MUTATION,
  DISPUTE_CREATE_BUDGET_CARD_MUTATION,
  DISPUTE_CREATE_MEMBER_CARD_MUTATION,
  DISPUTE_PROGRESS_QUERY,
} from "./disputeMutations";
import type { Question } from "./questions";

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

type Goal = "isStopped" | "isFiled" | "isCanceled";
type Step = {
  goal: Goal;
  failure: string;
  /** What is said instead where no answer came: another try may do. */
  lost?: string;
  take(): Promise<unknown>;
};

const notCanceled = "Could not cancel card.";

const failureOf = ({ failure, lost = failure }: Step, error: unknown) =>
  RequestError.from(error as Error).networkError ? lost : failure;

/**
 * Files a dispute, and after a fraud cancels the card and gets another one. The card is stopped before anything else: it
 * doesn't pay, whatever fails after that. What is done stays done, also when a colleague did it: the next try goes on with
 * what is missing.
 */
export function useSubmitDispute({ disputeData, disputeType, formId, replacement, ...form }: Dispute) {
  const { transaction, currentUser } = disputeData;
  const { card } = transaction;
  const cardId = card?.id ?? "";
  const ostrelClient = useClient();
  const { showToast } = useShowAlerts();
  const { isRunning, begin, end } = useOneAtATime();
  const [createDispute] = useMutation(CREATE_DISPUTE_MUTATION);
  const [freezeUnfreeze] = useFreezeUnfreezeCard();
  const [deleteCard] = useDeleteCard();
  const [requestCard] = useRequestPhysicalCard();
  const [createMemberCard] = useMutation(DISPUTE_CREATE_MEMBER_CARD_MUTATION);
  const [createBudgetCard] = useMutation(DISPUTE_CREATE_BUDGET_CARD_MUTATION);
  const stored = useRef(new Map<string, string>());
  const wasTried = useRef(false);
  const hasCanceled = useRef(false);
  const { isPhysical, hasNext, canCancel, isReplacedLater } = cardRights(disputeData);
  const [progress, setProgress] = useState({ isStopped: false, isFiled: false, isCanceled: false, hasNext });
  /** The dispute that is there may be this one. */
  const [isOwn, setIsOwn] = useState(false);
  const [isOver, setIsOver] = useState(false);
  const [isNewCardUnsure, setIsNewCardUnsure] = useState(false);
  const [newCard, setNewCard] = useState<DisputeNewCardFragment>();
  const cancels = disputeType === DisputeType.FRAUD && canCancel;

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

  const file: Step = {
    goal: "isFiled",
    failure: "Unable to submit dispute. Please contact your administrator.",
    lost: "Unable to submit dispute. Please try again.",
    async take() {
      const answers = { formId: formId ?? "", responses: await responses() };
      try {
        await answerOf(createDispute, { disputeType, transactionId: transaction.id, ...answers });
        setIsOwn(true);
      } catch (error) {
        if ((error as RequestError).isUnanswered) setIsOwn(true);
        throw error;
      }
    },
  };
  const freezeFor = (reason: FreezeCardReasonEnum) => answerOf(freezeUnfreeze, { cardId, shouldFreeze: true, reason });
  const stop: Step = {
    goal: "isStopped",
    failure: notCanceled,
    take: () => freezeFor(FreezeCardReasonEnum.SUSPICIOUS_ACTIVITY),
  };
  const cancel: Step = {
    goal: "isCanceled",
    failure: notCanceled,
    take(): Promise<unknown> {
      if (isReplacedLater) return freezeFor(FreezeCardReasonEnum.CONFIRMED_FRAUD);
      hasCanceled.current = true;
      return answerOf(deleteCard, { cardId, reason: DeleteCardReasonEnum.FRAUD_CONFIRMED });
    },
  };

  /** How far it is by now. Answers get lost, and colleagues may be faster. */
  async function look() {
    const { data, error } = await ostrelClient.query({
      query: DISPUTE_PROGRESS_QUERY,
      variables: { transactionId: transaction.id },
      fetchPolicy: "no-cache",
      errorPolicy: "all",
    });
    const found = data?.transaction;
    if (found?.__typename !== "Transaction") throw error ?? new Error("Nobody knows how far the dispute is");
    const { isCancelled } = frozenReasonFlags(found.card?.frozenReason);
    const isCanceled = !!found.card?.deleted || (isReplacedLater && isCancelled);
    const now = {
      isStopped: isCanceled || !!found.card?.frozen,
      isFiled: !!found.disputeInfo?.isDisputed,
      isCanceled,
      hasNext: isPhysical && hasNextCard(found.card?.user, cardId),
    };
    setProgress(now);
    return now;
  }

  /** Resolves to what is to be said of a step that couldn't be taken, if any. */
  async function takeSteps(): Promise<string | undefined> {
    const steps = cancels ? [stop, file, cancel] : [file];
    let now = progress;
    try {
      now = await look();
    } catch (error) {
      const next = steps.find(({ goal }) => !now[goal]);
      return next && failureOf(next, error);
    }
    for (const step of steps) {
      if (now[step.goal]) continue;
      try {
        await step.take();
        now = { ...now, [step.goal]: true };
        setProgress(now);
      } catch (error) {
        // Somebody may have done it a moment before. After a lost answer the next try finds out.
        if (!(error as RequestError).isUnanswered) now = await look().catch(() => now);
        if (!now[step.goal]) return failureOf(step, error);
      }
    }
    return undefined;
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

  async function getAnother(replacement: Replacement) {
    // Who has canceled the card before them has been asked for another one as well.
    let isUnsure = !hasCanceled.current;
    try {
      if (!isUnsure && !(await look()).hasNext) await replace(replacement); // its holder may have ordered one since
    } catch (error) {
      isUnsure = (error as RequestError).isUnanswered; // a second order might be one too many
      if (!isUnsure) return tellNoNewCard(error as RequestError);
    }
    setIsNewCardUnsure(isUnsure);
    setIsOver(true);
  }

  async function submit() {
    if (!begin()) return;
    wasTried.current = true;
    const failure = await takeSteps();
    if (failure) failed(failure);
    else if (cancels && replacement) await getAnother(replacement);
    else setIsOver(true);
    end();
  }

  return {
    ...progress,
    /** A colleague was faster: nobody gets these answers. */
    isFiledByOther: progress.isFiled && !isOwn,
    submit,
    /** Undefined as long as nobody can tell: an answer was lost. */
    howFar: async () => (wasTried.current ? look().catch(() => undefined) : progress),
    isSaving: isRunning,
    isOver,
    newCard,
    /** There may be a new card or not. */
    isNewCardUnsure,
  };
}
