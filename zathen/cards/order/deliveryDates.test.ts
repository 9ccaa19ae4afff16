/*
 * Checks the arrival range that getEstimatedArrival gives for a parcel sent before a weekend, and
 * its answer without a ship date.
 */
import dayjs from "dayjs";
import { expect, test } from "vitest";
import { getEstimatedArrival } from "./deliveryDates";

const friday = dayjs("2024-03-01T16:00").unix();
const shippingMethod = { shipTimeBusinessDaysMin: 3, shipTimeBusinessDaysMax: 6 };

test("a card that is sent on a Friday comes no sooner for the weekends", () => {
  const order = { orderDate: friday, shipDate: friday, shippingMethod };
  // Three business days end on Wednesday the 6th; six pass a second weekend and end on Monday the
  // 11th.
  expect(getEstimatedArrival(order)).toBe("Wednesday, Mar 6 - Monday, Mar 11");
  expect(getEstimatedArrival({ ...order, shipDate: undefined })).toBe("Unknown");
});
