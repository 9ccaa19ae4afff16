import { capitalize } from "es-toolkit";
import { UserNotificationFrequencyEnum as Frequency } from "../core/schemaEnums";

/** How often e-mails come, in the order in which it is offered. */
export const frequencies: readonly Frequency[] = [
  Frequency.INSTANT,
  Frequency.EVERYDAY,
  Frequency.MONDAY,
  Frequency.TUESDAY,
  Frequency.WEDNESDAY,
  Frequency.THURSDAY,
  Frequency.FRIDAY,
  Frequency.SATURDAY,
  Frequency.SUNDAY,
];

export function frequencyText(frequency: Frequency): string {
  if (frequency === Frequency.INSTANT) return "Right away";
  return frequency === Frequency.EVERYDAY ? "Every day" : `Every ${capitalize(frequency)}`;
}
