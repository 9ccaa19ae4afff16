import { useShowAlerts } from "~/app/core/alerts";
import { openScreen } from "~/app/core/navigation";

type Words = { title: string; message: string };

/** Says why a card couldn't be made, changed or ordered. These words are for what the backend doesn't explain. */
export function useCardFailure() {
  const { showCriticalAlert } = useShowAlerts();
  return (error: Error, words: Words) => {
    if (error.message.includes("limit reached")) openScreen("dailyLimitInterrupt", { error });
    else if (error.message === "GraphQL error: not_authorized") openScreen("userRestrictedPermissionsDialog");
    else showCriticalAlert(words);
  };
}
