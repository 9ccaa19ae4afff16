/*
 * Pins down which obstacle is reported first when several apply, and that programs are matched by
 * their whole id.
 */
import { expect, test } from "vitest";
import type { RedeemableCompanyFragment } from "~/generated/api";
import { defaultProgramOf, sadStateOf } from "./rewardsModel";

/**
 * In seconds, while the clock passed to `sadStateOf` is in milliseconds and one second later. A
 * company with `passed + 1` therefore becomes eligible at exactly that moment, and still counts as
 * too young.
 */
const passed = 1_700_000_000;
/**
 * An explicit null doesn't trigger the default, so the "no date" case really tests null.
 */
const company = (redeemablePoints: number, redeemableAfter: number | null = passed) =>
  ({ redeemablePoints, rewardsPolicy: { redeemableAfter } }) as RedeemableCompanyFragment;

test.each<[string, RedeemableCompanyFragment, boolean, string?]>([
  ["enough points", company(5_000), false, undefined],
  ["a point too few, and a payment past due", company(4_999), true, "SAD_STATE_ACCRUE_MORE_POINTS"],
  ["a payment past due", company(5_000), true, "SAD_STATE_ACCOUNT_PAST_DUE"],
  ["a company that is too young", company(100_000, passed + 1), true, "SAD_STATE_NOT_ONE_YEAR"],
  ["no date", company(5_000, null), false, undefined],
])("what stands in the way with %s", (_, who, isPastDue, state) =>
  expect(sadStateOf(who, isPastDue, (passed + 1) * 1000)).toBe(state),
);

test("one program's id may begin another's", () => {
  const node = (uuid: string) => ({ node: { uuid } });
  const edges = [node("program-1"), node("program-10")];
  const who = { companyPrograms: { edges }, defaultCompanyProgramUuid: "program-10" };
  expect(defaultProgramOf(who as RedeemableCompanyFragment)?.uuid).toBe("program-10");
});
