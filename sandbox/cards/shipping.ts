/*
 * Moves card orders along as time passes and tells what the carrier saw of them. Nothing runs on a
 * timer: `passTime` compares dates worked out from the order with the present, and `scanEvents`
 * shows the events whose moment has come. Both take the arrival from the same calculation, which
 * needs the ship date that `passTime` sets. All times are Unix seconds.
 */
import type { Types } from "~/generated/api";
import { daysFrom, now, toSeconds } from "../clock";
import type { Fields } from "../features";
import type { Store } from "../store";

type Order = Types["CardOrder"];

const printingDays = 2;

const hoursAfter = (start: number, hours: number) => start + hours * 3600;

/** The day so many business days later. */
function businessDaysAfter(start: number, days: number): number {
  let day = new Date(start * 1000);
  for (let left = days; left > 0; ) {
    day = daysFrom(day, 1);
    // Sunday is 0 and Saturday 6, so both leave no remainder and don't count. Two days from a
    // Friday end on Tuesday, at the start of the local day.
    if (day.getDay() % 6) left -= 1;
  }
  return toSeconds(day);
}

/** When a parcel arrives: on the first of the days that its carrier names. */
function arrivalOf({ shipDate, shippingMethod, user }: Order): number {
  const methods = user?.company?.shippingMethods ?? [];
  // The order's method is looked up in the company's list by its code; without a minimum there,
  // seven business days are assumed.
  const method = methods.find((one) => one?.orderCode === shippingMethod?.orderCode);
  return businessDaysAfter(shipDate!, method?.shipTimeBusinessDaysMin ?? 7);
}

/** Prints and sends the cards that were ordered, and brings those that were sent. */
export function passTime(store: Store): void {
  for (const order of store.all("CardOrder")) {
    // Counts from the start of the order's day: ordered on Monday afternoon, printed on Wednesday
    // at midnight.
    const printed = toSeconds(daysFrom(new Date(order.orderDate! * 1000), printingDays));
    if (order.status === "PENDING" && printed <= now()) {
      const tracking = `CRV${7_300_000 + Number(atob(order.id).split(":")[1])}`;
      // The ship date is the day of printing rather than the present, so a late call gives the
      // same dates as a prompt one.
      Object.assign(order, { status: "SHIPPED", shipDate: printed, tracking });
    }
    // Checked after the step above, so an old order can go from pending to delivered in one call.
    if (order.status === "SHIPPED" && arrivalOf(order) <= now()) order.status = "DELIVERED";
  }
}

/** Nobody sends a card that was given up before anybody had it. */
export function settle(store: Store): void {
  for (const order of store.all("CardOrder")) {
    if (order.card?.deleted && order.status !== "ACTIVATED" && order.status !== "CANCELED") order.status = "CANCELED";
  }
}

/** What the carrier has seen of a parcel. */
function scanEvents(order: Order): Types["TrackingScanEvent"][] {
  const start = order.shipDate;
  // An order that hasn't shipped has no events, and `arrivalOf` couldn't reckon without the date.
  if (!start) return [];
  const from = { city: "Louisville", stateOrProvinceCode: "KY", countryCode: "US", postalCode: "40213" };
  const over = { city: "Worcester", stateOrProvinceCode: "MA", countryCode: "US", postalCode: "01608" };
  const to = { city: order.addressCity, stateOrProvinceCode: order.addressState, countryCode: "US" };
  const events: [at: number, derivedStatus: string, eventDescription: string, scanLocation?: object][] = [
    [start, "Label created", "Shipment information sent"],
    [hoursAfter(start, 2), "In transit", "Picked up", from],
    [hoursAfter(start, 15), "In transit", "Departed from facility", over],
    [hoursAfter(arrivalOf(order), 10), "Delivered", "Delivered", { ...to, postalCode: order.addressPostalCode }],
  ];
  return events
    .filter(([at]) => at <= now())
    .map(([at, derivedStatus, eventDescription, scanLocation]) => ({
      date: new Date(at * 1000).toISOString(),
      derivedStatus,
      eventDescription,
      scanLocation,
    }));
}

export const fields: Fields = {
  CardOrder: { trackingScanEvents: scanEvents },
};
