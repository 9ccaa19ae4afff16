import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";

/** Tells somebody, and the log, what became of a change of the payment settings. */
export function useSettingsOutcome(what: string) {
  const { APM } = useFeatureAPM();
  const showToast = useShowToast();
  return {
    succeeded(companyId: string) {
      showToast({ text: "Your payment settings were updated." });
      void APM.log.info(`Payment Settings: ${what}, successfully updated: ${companyId}`, { companyId });
    },
    failed(companyId: string, err: Error) {
      showToast({ text: "Unable to update payment settings.", type: ToastType.ERROR });
      void APM.log.warn(`Payment Settings: ${what}, failed to update: ${companyId}`, { companyId, err });
    },
  };
}
