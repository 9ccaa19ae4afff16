import type { Frame, Size } from "~/platform/portal";

/** How far the card keeps away from its trigger. */
const gap = 4;

const within = (start: number, length: number, from: number, space: number) =>
  Math.max(from, Math.min(start, from + space - length));

/**
 * Where a menu's card lies, and from where it unfolds: below its trigger, or above it if there is more room. Its left
 * edges are in line with the trigger's, or its right ones near the end of the line. It never leaves `space`.
 */
export function placeCard(trigger: Frame, space: Frame, card: Size) {
  const end = { x: trigger.x + trigger.width, y: trigger.y + trigger.height };
  const roomBelow = space.y + space.height - end.y - gap;
  const isBeforeEnd = trigger.x + card.width > space.x + space.width;
  const isAbove = card.height > roomBelow && trigger.y - gap - space.y > roomBelow;
  const left = isBeforeEnd ? end.x - card.width : trigger.x;
  const top = isAbove ? trigger.y - gap - card.height : end.y + gap;
  return {
    left: within(left, card.width, space.x, space.width),
    top: within(top, card.height, space.y, space.height),
    from: {
      left: (isBeforeEnd ? end.x : trigger.x) - card.width / 2,
      top: (isAbove ? trigger.y : end.y) - card.height / 2,
    },
  };
}
