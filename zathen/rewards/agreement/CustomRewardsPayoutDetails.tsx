/*
 * Lays out a single payout of cash back: the amount and date, the method, the spend period, and
 * the calculation behind it. It fetches nothing; the whole payout arrives as a prop, and the
 * helpers from the agreement module format its dates, rate and spend.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { CurrencyInputField, Divider, formatUsCurrency, OrvaneImages, TextInputField } from "~/lumbrel/src";
import { getCashbackCalculation, getPercentage, monthDayYearDigitFormat } from "./agreement";

/**
 * Written by hand and not derived from a query type, so whoever opens this page has to supply
 * exactly these fields.
 */
type Payout = {
  /** In cents. */
  cashbackAmount: number;
  fulfillmentDate: string;
  fulfillmentMethod: string;
  /**
   * Shown together with the end as one range, each date formatted by itself.
   */
  payoutPeriodBeginAt: string;
  payoutPeriodEndAt: string;
  /** In hundredths of a percent. */
  cashbackRate: number;
  /**
   * Stays a string all the way: it is passed unconverted to the currency formatter and to the
   * calculation.
   */
  qualifiedSpendString: string;
};

/**
 * The fixed props come after the spread, so a fact is read-only whatever is passed in. Defined
 * outside the page component, because a component created anew on each render would make React
 * remount its fields.
 */
const Fact = (fact: { label: string; value: string }) => (
  <TextInputField.Standard {...fact} editable={false} hideSeparator />
);

/** How one payout of cash back came about. */
export function CustomRewardsPayoutDetails({ payout }: { payout: Payout }) {
  const { goBack } = useCoreNavigation();
  // The cashback amount is taken from the payout and not worked out here. The calculation line
  // uses the same spend and rate as the two rows above it, so those three rows agree with one
  // another.
  return (
    <>
      <SubPageHeader title="Payout details" navigationDismiss={goBack} />
      <ScrollView>
        <View style={styles.top}>
          <View style={styles.fill}>
            <CurrencyInputField.Hero title="Cashback amount" value={payout.cashbackAmount} />
            <Fact label="Payout date" value={monthDayYearDigitFormat(payout.fulfillmentDate)} />
            <Fact label="Fulfillment method" value={payout.fulfillmentMethod} />
          </View>
          <OrvaneImages.MoneyHand style={styles.picture} />
        </View>
        <Divider />
        <Fact
          label="Spend period"
          value={`${monthDayYearDigitFormat(payout.payoutPeriodBeginAt)} - ${monthDayYearDigitFormat(payout.payoutPeriodEndAt)}`}
        />
        <Fact label="Cashback rate" value={getPercentage(payout.cashbackRate)} />
        <Fact label="Qualified spend" value={formatUsCurrency(payout.qualifiedSpendString)} />
        <Fact
          label="Cashback calculation"
          value={getCashbackCalculation(payout.qualifiedSpendString, payout.cashbackRate)}
        />
      </ScrollView>
    </>
  );
}

/**
 * `fill` lets the facts take the width left beside the picture of 150.
 */
const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center" },
  fill: { flex: 1 },
  picture: { width: 150, height: 170 },
});
