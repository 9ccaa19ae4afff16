import type { PlatformVariant } from "~/platform/device";
import type { Frame, Size } from "~/platform/portal";

/** How far the card keeps away from a trigger that it opens above or below. */
const distances = { ios: { above: 72, below: 0 }, android: { above: 0, below: 48 } };

const within = (start: number, length: number, space: number) => Math.max(0, Math.min(start, space - length));

/**
 * Where a menu's card lies, and from where it unfolds: at the trigger if there is room, else with its right edge at the
 * trigger's, or above it. It never leaves the screen.
 */
export function placeCard(trigger: Frame, screen: Size, card: Size, variant: PlatformVariant) {
  const { above, below } = distances[variant];
  const isTooWide = trigger.x + card.width > screen.width;
  const isTooHigh = trigger.y + card.height > screen.height;
  const left = isTooWide ? trigger.x + trigger.width - card.width : trigger.x;
  const top = isTooHigh ? trigger.y - trigger.height - card.height - above : trigger.y + below;
  return {
    left: within(left, card.width, screen.width),
    top: within(top, card.height, screen.height),
    from: {
      left: trigger.x - card.width / 2 + (isTooWide ? trigger.width : 0),
      top: trigger.y - card.height / 2 + (isTooHigh ? -trigger.height - above : below),
    },
  };
}
