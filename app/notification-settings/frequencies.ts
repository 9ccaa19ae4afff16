/*
 * Holds the frequencies on offer and puts each into words for the settings page and the selector.
 */
import { upperFirst } from "es-toolkit";
import { inWords } from "../core/formatting/values";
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
  if (frequency === Frequency.EVERYDAY) return "Every day";
  const name = upperFirst(inWords(frequency));
  // Days of the week are in the list and get "Every" before their name. A value that the list
  // lacks is shown by its name alone.
  return frequencies.includes(frequency) ? `Every ${name}` : name;
}
