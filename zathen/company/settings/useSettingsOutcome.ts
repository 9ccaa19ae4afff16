import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";

/** What the log says; the company's id follows. Monitoring finds them by their words. */
type Logs = { success: string; failure: string };

export const logsOf = (change: string): Logs => ({
  success: `${change}, successfully updated: `,
  failure: `${change}, failed to update: `,
});

/** Tells somebody, and the log, what became of a change of the payment settings. */
export function useSettingsOutcome({ success, failure }: Logs) {
  const { APM } = useFeatureAPM();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const outcome = {
    succeeded(companyId: string) {
      showToast({ text: "Your payment settings were updated." });
      void APM.log.info(`Payment Settings: ${success}${companyId}`, { companyId });
    },
    failed(companyId: string, err: Error) {
      showToast({ text: "Unable to update payment settings.", type: ToastType.ERROR });
      void APM.log.warn(`Payment Settings: ${failure}${companyId}`, { companyId, err });
    },
  };
  return {
    ...outcome,
    /** For a screen that closes once its change is saved. */
    closing: (companyId: string, onFailure?: () => void) => ({
      onSuccess() {
        goBack();
        outcome.succeeded(companyId);
      },
      onFailure(error: Error) {
        onFailure?.();
        outcome.failed(companyId, error);
      },
    }),
  };
}
