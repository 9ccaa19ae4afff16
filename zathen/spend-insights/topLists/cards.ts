import { compact } from "es-toolkit";
import { TopSpendReportAggregateType } from "~/app/core/schemaEnums";

/** A top list. Its id is that of its field where it compares what was chosen for one. */
export type CarouselCard = {
  id: string;
  title: string;
  aggregateType: TopSpendReportAggregateType;
  /** Somebody has added it, and can take it away again. */
  isDeletable?: boolean;
};

export type CarouselCardRow = {
  /** Missing where purchases have none, such as those without a budget. */
  reportId: string | null;
  aggregateName: string;
  total: number;
};

export const ADD_CATEGORY_ID = "ADD_CATEGORY";

const { BUDGET, CUSTOM_TAG, MERCHANT, USER } = TopSpendReportAggregateType;

type Permits = { viewBudgets?: boolean | null; viewAllTransactions?: boolean | null };

export const builtInCards = ({ viewBudgets, viewAllTransactions }: Permits): CarouselCard[] =>
  compact([
    viewBudgets && { id: BUDGET, title: "Top budgets", aggregateType: BUDGET },
    { id: MERCHANT, title: "Top merchants", aggregateType: MERCHANT },
    viewAllTransactions && { id: USER, title: "Top spenders", aggregateType: USER },
  ]);

export const cardOfField = ({ id, name }: { id: string; name: string | null }): CarouselCard => ({
  id,
  title: `Top ${name ?? ""}`,
  aggregateType: CUSTOM_TAG,
  isDeletable: true,
});

/** With the one that adds others. */
export const maximumOfCards = 8;

/** All are at least so high that they stand in line, and clear of their neighbours. */
export const cardPlace = { minHeight: 600, marginVertical: 16, marginHorizontal: 12 };
