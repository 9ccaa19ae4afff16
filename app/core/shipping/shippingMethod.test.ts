/*
 * Runs shippingChoices on raw answers and compares the texts, the order and the preselected ways
 * that come out. One test has the usual ways in it, the other a single way that is neither
 * standard nor expedited.
 */
import { expect, test } from "vitest";
import { isPremium, type RawShippingMethod, shippingChoices } from "./shippingMethod";

const method = (orderCode: RawShippingMethod["orderCode"], carrierShipmentType: string, feeInCents: number | null) => ({
  carrier: "USPS",
  orderCode,
  carrierShipmentType,
  feeInCents,
  forPoBox: orderCode === "MQ_STANDARD",
  shipTimeBusinessDaysMin: 3,
  shipTimeBusinessDaysMax: 5,
});

test("the cheapest way comes first, and a card lost to fraud is replaced fast and for free", () => {
  // Neither sorted nor free of null, so that the sorting and the filtering both have something to
  // do.
  const choices = shippingChoices([
    method("MQ_OVERNIGHT", "overnight", 250000),
    null,
    method("WEX_EXPEDITE", "expedite", 2500),
    method("MQ_EXPEDITE", "expedite", 1999),
    method("MQ_STANDARD", "standard", null),
  ]);
  const fees = (methods: { fee: string }[]) => methods.map(({ fee }) => fee);
  // The missing fee counts as 0 and sorts first. 1999 cents read "$19 fee": the cents are cut off,
  // not rounded.
  expect(fees(choices.shippingMethods)).toEqual(["Free", "$19 fee", "$25 fee", "$2,500 fee"]);
  expect(fees(choices.fraudShippingMethods)).toEqual(["Free", "Free", "Free", "$2,500 fee"]);
  // Two ways are expedited, and the one for 1999 cents wins over the one for 2500.
  expect(choices.fraudShippingMethod).toMatchObject({ orderCode: "MQ_EXPEDITE", duration: "3-5 business days" });
  expect(choices.defaultShippingMethod?.orderCode).toBe("MQ_STANDARD");
  expect(choices.poBoxShippingMethod?.orderCode).toBe("MQ_STANDARD");
  expect(choices.shippingMethods.map(isPremium)).toEqual([false, true, true, true]);
});

test("a company without the usual ways has no choice made for it", () => {
  // "air" matches no preselection, and the order code isn't among the faster ones, so the method
  // isn't premium either.
  const { shippingMethods, ...choices } = shippingChoices([method("WEX_FEDEX_EXPEDITE", "air", 100)]);
  expect(choices).toEqual({
    defaultShippingMethod: null,
    poBoxShippingMethod: null,
    fraudShippingMethod: null,
    fraudShippingMethods: shippingMethods,
  });
  expect(isPremium(shippingMethods[0]!)).toBe(false);
});
