/** Why the backend makes or orders no more cards. Its message names the kind of card, and whether that is for today. */
export function limitText(message: string): string {
  const isVirtual = /virtual/i.test(message);
  const isForToday = /daily/i.test(message);
  const [cards, doing, pause, verb] = isVirtual
    ? ["virtual cards", "creating", "creation", "create"]
    : ["cards", "ordering", "ordering", "order"];
  return [
    `We've noticed some unusual activity in the amount of ${cards} you're ${doing}.`,
    ` To be safe, we've paused card ${pause}${isForToday ? " until tomorrow" : ""}.\n\n`,
    `If you need to ${verb} more ${cards}${isForToday ? " today" : ""}, please contact customer support.`,
  ].join("");
}
