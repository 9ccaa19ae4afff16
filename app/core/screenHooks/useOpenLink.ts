import { open } from "~/platform/links";
import { useFeatureAPM } from "../APMProvider";

/**
 * Opens a web page beside the app. There is little that a person could do about a failure: it is logged, and `onFailure`
 * tells it where somebody is about to agree to what they can't read.
 */
export function useOpenLink() {
  const { APM } = useFeatureAPM();
  return (url: string, failure: string, onFailure?: () => void) => {
    open(url).catch((error: unknown) => {
      void APM.log.error(failure, { error });
      onFailure?.();
    });
  };
}
