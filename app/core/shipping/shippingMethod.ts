/*
 * Turns the raw shipping methods of a company into display texts and picks the ones to preselect.
 * shippingChoices drops empty entries, sorts by fee and only then maps each method to its texts,
 * because the number needed for sorting is gone from the result. Every pick takes the first match
 * in that sorted list and is therefore the cheapest of its kind. Speed and premium status follow
 * from the order code, but the picks go by carrierShipmentType or forPoBox.
 */
import type { GetShippingMethods } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { isDefined } from "../formatting/values";
import { RushOrderType, type ShippingOrderCode } from "../schemaEnums";

/**
 * useShippingMethods compares these values with the company's defaultNetwork, so they have to
 * match its spelling exactly.
 */
export enum Network {
  VISA = "visa",
  MASTERCARD = "mastercard",
  AMEX = "amex",
}

type Company = NonNullable<NonNullable<GetShippingMethods["currentUser"]>["company"]>;
export type RawShippingMethod = NonNullable<NonNullable<Company["shippingMethods"]>[number]>;

/**
 * Without isPremium a speed counts as not premium, since isPremium() compares with true.
 */
type Speed = { type: "Standard" | "Expedited" | "Express"; rushOrderType: RushOrderType; isPremium?: boolean };

const standard: Speed = { type: "Standard", rushOrderType: RushOrderType.NO_RUSH };
const expedited: Speed = { type: "Expedited", rushOrderType: RushOrderType.STANDARD_OVERNIGHT, isPremium: true };

/** All other order codes are standard. */
const speeds: { [code in ShippingOrderCode]?: Speed } = {
  MQ_EXPEDITE: expedited,
  WEX_EXPEDITE: expedited,
  // "Overnight" is how it travels; at the card maker it is an order like any other.
  MQ_OVERNIGHT: { type: "Express", rushOrderType: RushOrderType.NO_RUSH, isPremium: true },
};

/**
 * A missing code and one without an entry in speeds both end up as standard, so a new code needs
 * an entry only if it is faster.
 */
const speedOf = (orderCode: RawShippingMethod["orderCode"]) => (orderCode && speeds[orderCode]) || standard;

const free = "Free";

function shippingMethodOf(method: RawShippingMethod) {
  const { carrier, feeInCents, orderCode, forPoBox, carrierShipmentType } = method;
  const { shipTimeBusinessDaysMin, shipTimeBusinessDaysMax } = method;
  const { type, rushOrderType } = speedOf(orderCode);
  // Bounds of 3 and 5 give "3-5", a single known bound stands alone, and with neither the duration
  // reads "a few business days".
  const days = [shipTimeBusinessDaysMin, shipTimeBusinessDaysMax].filter(isDefined).join("-");
  return {
    carrier: carrier ?? "",
    fee: feeInCents ? `${formatUsCurrency(feeInCents, true)} fee` : free,
    duration: `${days || "a few"} business days`,
    shippingSpeedType: type,
    rushOrderType,
    orderCode: orderCode ?? "",
    forPoBox: forPoBox === true,
    carrierShipmentType: carrierShipmentType ?? "",
    shipTimeBusinessDaysMax,
    shipTimeBusinessDaysMin,
  } as const;
}

export type ShippingMethod = ReturnType<typeof shippingMethodOf>;

/**
 * shippingMethodOf stores a missing order code as "", which is turned back into null here for
 * speedOf. Without a method the answer is false.
 */
export const isPremium = (method: ShippingMethod | null) => speedOf(method?.orderCode || null).isPremium === true;

/** A company's ways of sending cards, the cheapest first. */
export function shippingChoices(answered: readonly (RawShippingMethod | null)[] = []) {
  // Null entries have to go before the fees are compared. toSorted makes a new array and leaves
  // the answer as it was; methods with equal fees keep their order, and a missing fee counts as 0,
  // in line with its text "Free".
  const shippingMethods = answered
    .filter((method) => method !== null)
    .toSorted((a, b) => (a.feeInCents ?? 0) - (b.feeInCents ?? 0))
    .map(shippingMethodOf);
  const first = (isWanted: (method: ShippingMethod) => boolean) => shippingMethods.find(isWanted) ?? null;
  const isExpedited = (method: ShippingMethod) => method.carrierShipmentType === "expedite";

  // Whoever lost a card to fraud gets the next one fast, and pays nothing for it.
  const expeditedMethod = first(isExpedited);
  // A copy, so that the same method in shippingMethods keeps its fee. It is null when nothing is
  // expedited. In fraudShippingMethods this one object takes the place of each expedited method:
  // with fees of 1999 and 2500 cents the cheaper one appears twice.
  const fraudShippingMethod = expeditedMethod && { ...expeditedMethod, fee: free };
  return {
    shippingMethods,
    defaultShippingMethod: first((method) => method.carrierShipmentType === "standard"),
    poBoxShippingMethod: first((method) => method.forPoBox),
    fraudShippingMethod,
    fraudShippingMethods: shippingMethods.map((method) =>
      fraudShippingMethod && isExpedited(method) ? fraudShippingMethod : method,
    ),
  };
}
