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

export type Verdict = typeof ThreeDsChallengeResult.ACCEPTED | typeof ThreeDsChallengeResult.REJECTED;

/** `alreadyReviewed` says that the payment had been answered before, and the other way round. */
export type OnRecognize = (verdict: Verdict, alreadyReviewed: boolean) => void;

/** Tells the shop whether it is the card's holder who pays. After a failure the answer can be given again. */
export function useRecognizePayment(acsTransactionId: string, onRecognize: OnRecognize) {
  const { showToast } = useShowAlerts();
  const { isRunning, begin, end } = useOneAtATime();
  const [answerShop] = useMutation(THREE_DS_CHALLENGE);

  function onFailure() {
    end();
    showToast({ text: "There was a problem. Try again later.", type: ToastType.ERROR });
  }
  function recognizeAs(result: Verdict) {
    if (!begin()) return;
    answerShop(
      { acsTransactionId, result },
      {
        onSuccess({ data }) {
          const verdict = data?.threeDsChallenge?.corvenaStatus;
          if (verdict !== ThreeDsChallengeResult.ACCEPTED && verdict !== ThreeDsChallengeResult.REJECTED) {
            return onFailure();
          }
          end();
          void BadgeHandler.updateBadge();
          onRecognize(verdict, verdict !== result);
        },
        onFailure,
      },
    );
  }
  return {
    deny: () => recognizeAs(ThreeDsChallengeResult.REJECTED),
    accept: () => recognizeAs(ThreeDsChallengeResult.ACCEPTED),
    isAnswering: isRunning,
  };
}
