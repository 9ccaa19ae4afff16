import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { BadgeHandler } from "~/app/core/badge";
import { gql, useMutation } from "~/app/core/graphql";
import { ThreeDsChallengeResult } from "~/app/core/schemaEnums";
import { useOneAtATime } from "~/app/core/screenHooks";

export const THREE_DS_CHALLENGE = gql<"ThreeDsChallenge">`
  mutation ThreeDsChallenge($input: ThreeDsChallengeInput!) {
    threeDsChallenge(input: $input) {
      id
      corvenaStatus
    }
  }
`;

const { ACCEPTED, REJECTED, TIMED_OUT } = ThreeDsChallengeResult;
type Answer = typeof ACCEPTED | typeof REJECTED;

/** What counts in the end. After a while the shop waits no longer for any answer. */
export type Verdict = Answer | typeof TIMED_OUT;

const isVerdict = (status: string | null | undefined): status is Verdict =>
  status === ACCEPTED || status === REJECTED || status === TIMED_OUT;

const tooLate = {
  [ACCEPTED]: "The shop has stopped waiting, and nothing was paid. To buy it, pay again at the shop.",
  [REJECTED]:
    "The shop has stopped waiting, and nothing was paid. Your card still works: freeze it before it is tried again.",
};

/** `alreadyReviewed` says that the payment had been answered before, and the other way round. */
export type OnRecognize = (verdict: Verdict, alreadyReviewed: boolean) => void;

/** Tells the shop whether it is the card's holder who pays. After a failure the answer can be given again. */
export function useRecognizePayment(acsTransactionId: string, onRecognize: OnRecognize) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { isRunning, begin, end } = useOneAtATime();
  const [answerShop] = useMutation(THREE_DS_CHALLENGE);

  function onFailure() {
    end();
    showToast({ text: "There was a problem. Try again later.", type: ToastType.ERROR });
  }
  function recognizeAs(result: Answer) {
    if (!begin()) return;
    answerShop(
      { acsTransactionId, result },
      {
        onSuccess({ data }) {
          const verdict = data?.threeDsChallenge?.corvenaStatus;
          if (!isVerdict(verdict)) return onFailure();
          end();
          void BadgeHandler.updateBadge();
          if (verdict === TIMED_OUT) showCriticalAlert({ title: "Too late to answer", message: tooLate[result] });
          onRecognize(verdict, verdict !== result);
        },
        onFailure,
      },
    );
  }
  return {
    deny: () => recognizeAs(REJECTED),
    accept: () => recognizeAs(ACCEPTED),
    isAnswering: isRunning,
  };
}
