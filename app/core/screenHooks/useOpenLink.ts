import { open } from "~/platform/links";
import { useFeatureAPM } from "../APMProvider";

/** Opens a web page beside the app. There is nothing that a person could do about a failure: it is only logged. */
export function useOpenLink() {
  const { APM } = useFeatureAPM();
  return (url: string, failure: string) => {
    open(url).catch((error: unknown) => APM.log.error(failure, { error }));
  };
}
