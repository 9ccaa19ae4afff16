/*
 * Checks which card order counts as the latest, how many steps it has behind it, and which scan
 * event is the newest.
 */
import { expect, test } from "vitest";
import { type CardOrder, getMostRecentOrder, getSteps, latestScanEvent, onItsWay } from "./cardOrders";

const order = (id: string, status: CardOrder["status"], orderDate: number) => ({ id, status, orderDate }) as CardOrder;

test("the newest order counts that didn't fail, and of two from one moment the one listed later", () => {
  const orders = [
    order("1", "ACTIVATED", 30),
    order("2", "SHIPPED", 20),
    order("3", "PENDING", 20),
    order("4", "ERRORED", 40),
  ];
  // Order 4 is the newest at 40 but errored, so 1 at 30 wins. Among those on their way, 2 and 3
  // tie at 20, and 3 is listed later.
  expect(getMostRecentOrder(orders)?.id).toBe("1");
  expect(getMostRecentOrder(orders, onItsWay)?.id).toBe("3");
  expect(getMostRecentOrder([orders[3]!])).toBeUndefined();
});

test("the carrier's events make finer steps, and the latest is found without disturbing their order", () => {
  const event = (date: string) =>
    ({ date, derivedStatus: date }) as NonNullable<CardOrder["trackingScanEvents"]>[number];
  // Frozen, so that sorting it in place would throw. The newest event stands in the middle, so
  // that taking the first or the last one fails.
  const trackingScanEvents = Object.freeze([
    event("2024-05-01T08:00"),
    event("2024-05-03T08:00"),
    event("2024-05-02T08:00"),
  ]);
  expect(getSteps({ status: "DELIVERED", trackingScanEvents, upsEnabled: true })).toEqual({ step: 6, steps: 7 });
  expect(getSteps({ status: "DELIVERED", trackingScanEvents, upsEnabled: false })).toEqual({ step: 3, steps: 4 });
  expect(getSteps({ status: "CANCELED", upsEnabled: true })).toEqual({ step: 1, steps: 4 });
  expect(latestScanEvent(trackingScanEvents)?.derivedStatus).toBe("2024-05-03T08:00");
});
