import { Detailed, DetailedForm } from "./Detailed";
import { Inline, InlineChart } from "./Inline";
import { Balance, Hero, Source, SplitBalance, Total } from "./totals";

/** Vessra's rows for an amount of money. All of them take whole cents. */
export const CurrencyInputField = {
  Detailed,
  DetailedForm,
  Inline,
  InlineChart,
  Source,
  Hero,
  Balance,
  SplitBalance,
  Total,
};
