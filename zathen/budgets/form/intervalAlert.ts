import { Strings } from "~/app/configuration/registries";
import { CorvenaAlert } from "~/app/core/alerts";
import type { BudgetType, PeriodInterval } from "~/generated/api";
import { keyValueStore } from "~/platform/keyValueStore";
import { intervalMessages } from "../changes/intervalMessages";

type IntervalChange = {
  newType: PeriodInterval;
  /** The one that is chosen now, and the one that the budget has. */
  intervalType: PeriodInterval;
  initialPeriodInterval: PeriodInterval;
  /** None for a budget that doesn't exist yet. */
  type: BudgetType | undefined;
  setIntervalType(interval: PeriodInterval): void;
  /** Whether the funds of members and vendor cards begin anew with the budget. */
  setUserFundsRecurring(resets: boolean): void;
  onCancel?(): void;
};

/** Whoever has blocked the phone's storage is told again. */
const wasSilenced = (key: string) => keyValueStore.getItem(key).then(Boolean, () => false);

/** Takes a new interval, after a word or a question about what that means for the funds of people and vendor cards. */
export async function displayIntervalAlert({
  newType,
  intervalType,
  initialPeriodInterval,
  type,
  setIntervalType,
  setUserFundsRecurring,
  onCancel,
}: IntervalChange): Promise<void> {
  const take = () => setIntervalType(newType);
  if (!type || newType === intervalType || newType === initialPeriodInterval) return take();

  const endsReset = newType === "NONE";
  if (type === "ONE_TIME" && !endsReset) {
    const answer = (resets: boolean) => () => {
      setUserFundsRecurring(resets);
      take();
    };
    CorvenaAlert("Reset or rollover?", intervalMessages.onceToRecurring(newType), [
      { text: `Reset funds ${newType.toLowerCase()}`, onPress: answer(true) },
      { text: "Rollover funds and do not reset", onPress: answer(false) },
      { text: "Cancel", style: "cancel", onPress: onCancel },
    ]);
    return;
  }
  const key = endsReset ? Strings.CARD_NO_LONGER_RESET_MODAL_KEY : Strings.CARD_FUNDS_UPDATED_MODAL_KEY;
  if (await wasSilenced(key)) return take();
  CorvenaAlert("Funds update", endsReset ? intervalMessages.recurringToOnce : intervalMessages.otherInterval, [
    { text: "Got it", onPress: take },
    {
      text: "Don't show again",
      onPress() {
        keyValueStore.setItem(key, "true").catch(() => {}); // then it is shown once more
        take();
      },
    },
    { text: "Cancel", style: "cancel", onPress: onCancel },
  ]);
}
