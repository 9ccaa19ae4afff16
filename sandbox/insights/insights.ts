/*
 * Reports what a company has spent: over time, in total, and ranked by budget, field value,
 * merchant or user. All three queries take their purchases from spent, which checks the company,
 * leaves out what doesn't count, puts parts in place of split purchases and applies the tag
 * filter. The queries differ only in how they add up that list, which is why their totals can be
 * compared.
 */
import { sumBy } from "es-toolkit";
import { GraphQLError } from "graphql";
import type { Arguments, TopSpendReportAggregateType, Types } from "~/generated/api";
import { nodesOf } from "../connection";
import type { Context, Fields } from "../features";
import { isReported } from "../fraud/suspicion";
import type { Entity, Store } from "../store";
import { isCompleted } from "../tags/tags";
import { partsOf } from "../transactions/completeness";
import { dateOf, listed } from "../transactions/lists";
import { spansOf } from "./spans";

type Transaction = Entity<"Transaction">;
type Asked = Arguments["Query.spendSummaryReport"];

const amountOf = (purchases: Transaction[]) => sumBy(purchases, ({ amount }) => amount ?? 0);

const valuesIn = ({ tags }: Transaction, tagTypeId: unknown) =>
  (tags ?? []).filter(({ tagType }) => tagType?.id === tagTypeId).flatMap((tag) => nodesOf(tag.selectedTagValues));

/** By a company's own fields. Values of one field are alternatives; each field that is named must fit. */
function tagFilter(store: Store, { tagTypeIds, tagValueIds }: Asked): (purchase: Transaction) => boolean {
  const values = store.all("TagValue").filter(({ id }) => tagValueIds?.includes(id));
  // If none of the named values exists, nothing may match. Going on would lose the condition and
  // let every purchase through.
  if (tagValueIds?.length && !values.length) return () => false;
  // A value brings its own field along, so the field needn't be named separately.
  const fields = new Set([...(tagTypeIds ?? []), ...values.map(({ tagType }) => tagType?.id)]);
  return (purchase) =>
    [...fields].every((field) => {
      const wanted = values.filter(({ tagType }) => tagType?.id === field);
      // A field named without values only has to be completed. With two values of field A and
      // field B alone, a purchase needs either value of A, and B filled in.
      return wanted.length
        ? valuesIn(purchase, field).some((value) => wanted.some(({ id }) => id === value.id))
        : (purchase.tags ?? []).some((tag) => tag.tagType?.id === field && isCompleted(tag));
    });
}

/** The purchases that count. A split one does by its parts, which have fields of their own. */
function spent(context: Context, asked: Asked): Transaction[] {
  if (asked.companyId !== context.user.company?.id) throw new GraphQLError("not_authorized");
  const { dateStart, dateEnd, budgetIds, cardIds, merchants, userIds } = asked;
  // The report's names are translated to those that listed filters by, such as merchants to
  // cleanedMerchantName.
  const filters = { dateStart, dateEnd, budgetId: budgetIds, cardId: cardIds, cleanedMerchantName: merchants };
  const isSpent = (purchase: Transaction) => purchase.type !== "DECLINE" && !isReported(purchase);
  return listed(context, { ...filters, userId: userIds } as object, isSpent)
    .flatMap((purchase) => {
      const parts = partsOf(context.store, purchase);
      // The parts replace the purchase, as keeping both would count the money twice. The tag
      // filter comes after this step, so each part is judged by its own tags.
      return parts.length ? parts : purchase;
    })
    .filter(tagFilter(context.store, asked));
}

type Row = { id?: string | null; name?: string | null };

/** What a purchase counts under in the top lists. */
const rowsOf: {
  /**
   * Mapped over the whole type, so an aggregate type without an entry here fails to compile.
   */
  [type in TopSpendReportAggregateType]: (purchase: Types["Transaction"], tagTypeId: unknown) => Row[];
} = {
  // Purchases without a budget share one row, whose id is undefined.
  BUDGET: ({ budget }) => [{ id: budget?.id, name: budget?.name }],
  // The whole amount counts under each chosen value: 300 with two values adds 300 to both rows,
  // and with none it appears in no row.
  CUSTOM_TAG: (purchase, tagTypeId) =>
    valuesIn(purchase as Transaction, tagTypeId).map(({ id, value }) => ({ id, name: value })),
  MERCHANT: ({ cleanedMerchantName: name }) => [{ id: name, name }],
  USER: ({ user }) => [{ id: user?.id, name: user?.displayName }],
};

export const fields: Fields = {
  Query: {
    timeAggregatedSpendReport(_, { timePeriod, timeZone, ...asked }, context) {
      const spans = spansOf(timePeriod ?? "MONTH", timeZone);
      // Each span starts at 0, so one without purchases still gets its bar. The map keeps this
      // order for the answer.
      const totals = new Map(spans.between(asked.dateStart, asked.dateEnd).map((date) => [date, 0]));
      for (const purchase of spent(context, asked)) {
        const date = spans.at(dateOf(purchase));
        totals.set(date, (totals.get(date) ?? 0) + (purchase.amount ?? 0));
      }
      return [...totals].map(([date, dailySpend]) => ({ date, dailySpend }));
    },
    spendSummaryReport: (_, asked, context) => [{ totalSpend: amountOf(spent(context, asked)) }],
    topSpendReport(_, { aggregateType, aggregateTagTypeId, first, ...asked }, context) {
      const totals = new Map<unknown, { aggregateId: unknown; aggregateName: unknown; total: number }>();
      for (const purchase of spent(context, asked)) {
        for (const { id, name } of rowsOf[aggregateType](purchase, aggregateTagTypeId)) {
          const { total } = totals.get(id) ?? { total: 0 };
          // The name is the one seen on the last purchase of the row.
          totals.set(id, { aggregateId: id, aggregateName: name, total: total + (purchase.amount ?? 0) });
        }
      }
      // A null first has to become undefined, which makes slice keep all rows, whereas null would
      // count as 0 and keep none.
      return [...totals.values()].sort((one, other) => other.total - one.total).slice(0, first ?? undefined);
    },
  },
};
