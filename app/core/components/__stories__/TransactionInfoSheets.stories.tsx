/*
 * Offers a button for each of the three transaction sheets. They are opened by screen name inside
 * a `CoreApp`, so each has a route to go back from.
 */
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { openScreen } from "../../navigation/openScreen";
import { CoreApp } from "../../testing/CoreApp";

export default { title: "Pellion/Transaction info sheets" };

export const _Default = () => (
  <CoreApp>
    <SentenceButton.Action onPress={() => openScreen("PendingInfoBottomSheet")}>Pending</SentenceButton.Action>
    <SentenceButton.Action onPress={() => openScreen("DisputedInfoBottomSheet")}>Disputed</SentenceButton.Action>
    <SentenceButton.Action onPress={() => openScreen("DisputeUpdatedInfoSheet")}>Dispute update</SentenceButton.Action>
  </CoreApp>
);
