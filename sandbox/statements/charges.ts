import type { Types } from "~/generated/api";
import type { Deed } from "../books/books";
import { daysAgo, now, toSeconds } from "../clock";
import { isPermitted } from "../company/permissions";
import { visibilityFor } from "../company/visibility";
import { connection, type Rank } from "../connection";
import type { Feature, Fields } from "../features";
import type { Entity, Store } from "../store";

type Charge = Entity<"Adjustment"> | Entity<"Fee">;

/** Purchases that the demo company no longer has stand in its statements as one sum for each bill. */
export const chargeOldPurchases = (store: Store, companyProgram: Types["CompanyProgram"], amount: number, day: Date) =>
  store.add("Adjustment", {
    company: companyProgram.company,
    companyProgram,
    amount,
    insertedAt: toSeconds(day),
    adjustmentType: store.entity("AdjustmentType", 1, { name: "Archived purchases" }),
  });

/** Takes something off a company's debt that it needn't pay. */
export const letOff = (
  store: Store,
  companyProgram: Types["CompanyProgram"] | null | undefined,
  amount: number,
  name: string,
) =>
  store.add("Adjustment", {
    company: companyProgram?.company,
    companyProgram,
    amount: -amount,
    insertedAt: now(),
    adjustmentType: store.add("AdjustmentType", { name }),
  });

/** Fees of company 1, the first of which it was let off a day later. */
const chargedFees: [number: number, daysAgo: number, name: string, description: string | null, amount: number][] = [
  [1, 45, "SHIPPING", "Expedited card shipping", 2_500],
  [2, 190, "LATE_PAYMENT", null, 3_900],
];

export function seed(store: Store) {
  const own = { company: store.entity("Company", 1), companyProgram: store.entity("CompanyProgram", 1) };
  const adjustmentType = store.entity("AdjustmentType", 2, { name: "Courtesy credit" });
  for (const [number, days, name, description, amount] of chargedFees) {
    const type = store.entity("FeeType", number, { name, description });
    store.entity("Fee", number, { ...own, type, amount, reason: "Card order", insertedAt: daysAgo(store, days, 10) });
    const insertedAt = daysAgo(store, days - 1, 15);
    store.entity("Adjustment", number, { ...own, adjustmentType, amount: -amount, insertedAt });
  }
}

const deedOf = ({ insertedAt, companyProgram, amount }: Charge): Deed => ({
  at: insertedAt!,
  program: companyProgram,
  owed: amount!,
});

export const adjustments = (store: Store): Deed[] => store.all("Adjustment").map(deedOf);
export const fees = (store: Store): Deed[] => store.all("Fee").map(deedOf);
export const deeds = (store: Store): Deed[] => [...store.reckon(adjustments), ...store.reckon(fees)];

const newestFirst = ({ insertedAt, id }: Charge): Rank => [-insertedAt!, id];

const isWithin =
  (company: Types["Company"], { dateStart, dateEnd }: { dateStart?: number | null; dateEnd?: number | null }) =>
  (charge: Charge) =>
    charge.company === company &&
    charge.insertedAt! >= (dateStart ?? 0) &&
    charge.insertedAt! <= (dateEnd ?? Number.POSITIVE_INFINITY);

export const fields: Fields = {
  Company: {
    adjustments(company, { dateStart, dateEnd, ...page }, context) {
      const found = context.store.all("Adjustment").filter(isWithin(company, { dateStart, dateEnd }));
      return connection(found.filter(visibilityFor(context)), page, newestFirst);
    },
    feesInRange: (company, range, context) =>
      context.store
        .all("Fee")
        .filter(isWithin(company, range))
        .filter(visibilityFor(context))
        .sort((one, other) => other.insertedAt! - one.insertedAt!),
  },
};

export const visible: Feature["visible"] = {
  Adjustment: ({ company }, { user }) => isPermitted(user, company, "viewAdjustments"),
  Fee: ({ company }, { user }) => isPermitted(user, company, "viewFees"),
};
