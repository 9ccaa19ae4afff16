import type { CorvenaAlertButton } from "./CorvenaAlert";

type LabelledButton = CorvenaAlertButton & Required<Pick<CorvenaAlertButton, "text" | "style">>;

/** From the top of the column to its end. */
const order = ["destructive", "default", "cancel"] as const;

/** The dialog's buttons as they are shown. There is always one, since nothing else closes the dialog. */
export function alertButtons(buttons: CorvenaAlertButton[] = []): LabelledButton[] {
  const labelled = buttons.flatMap(({ text, style = "default", onPress }) => (text ? [{ text, style, onPress }] : []));
  const sorted: LabelledButton[] = order.flatMap((style) => labelled.filter((button) => button.style === style));
  if (sorted.length === 0) return [{ text: "Ok", style: "default" }];
  const last = sorted.at(-1)!;
  return sorted.length === 1 ? sorted : [...sorted.slice(0, -1), { ...last, style: "cancel" }];
}
