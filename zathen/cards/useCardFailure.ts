import { useShowAlerts } from "~/app/core/alerts";
import type { RequestError } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";

type Words = { title: string; message: string };

/** Says why a card couldn't be made, changed or ordered. These words are for what the backend doesn't explain. */
export function useCardFailure() {
  const { showCriticalAlert } = useShowAlerts();
  return (error: RequestError, words: Words) => {
    if (error.reason === "cardLimit") openScreen("dailyLimitInterrupt", { error });
    else if (error.reason === "notAuthorized") openScreen("userRestrictedPermissionsDialog");
    else showCriticalAlert(words);
  };
}
