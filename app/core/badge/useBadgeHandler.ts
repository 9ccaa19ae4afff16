import { useCallback, useEffect, useState } from "react";
import { BadgeHandler } from "./BadgeHandler";

/** How much waits for somebody in the company that is shown. */
export function useBadgeHandler(): { badgeCount: number; refreshCount: () => void } {
  const [badgeCount, setBadgeCount] = useState(0);
  useEffect(() => {
    const id = BadgeHandler.addOnChangeListener(setBadgeCount);
    return () => BadgeHandler.removeOnChangeListener(id);
  }, []);
  return { badgeCount, refreshCount: useCallback(() => BadgeHandler.updateBadge(), []) };
}
