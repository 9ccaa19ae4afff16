/*
 * Examples of the chart with its legend: full height, collapsed, moving, and with a warning. The
 * amounts of a bar are running totals, so the last one tells how far the bar is filled. The legend
 * rows take cents while the bar takes any unit that agrees with its scale, which is why 90 in a
 * bar stands beside 9000 in a row.
 */
import { Page } from "~/lumbrel/stories/Page";
import { CurrencyInputField } from "../../fields/CurrencyInputField/CurrencyInputField";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { ChartAndLegend } from "../ChartAndLegend";

export default { title: "Vessra/LineChart" };

/**
 * The name is the key, so the names of one list have to differ.
 */
const words = (...names: string[]) =>
  names.map((name) => (
    <Text.BodyStandard key={name} style={{ paddingHorizontal: 24 }}>
      {name}
    </Text.BodyStandard>
  ));

/**
 * The suffix keeps this key apart from that of the word for the same colour, since both stand in
 * one legend. `locked` makes the amount a text.
 */
const amount = (color: string, value: number) => (
  <CurrencyInputField.InlineChart key={`${color} amount`} title={color} circleColor={color} value={value} locked />
);

export const Default = () => (
  <Page ground="background">
    <ChartAndLegend
      title="A Cool Graph"
      greatestVal={300}
      meterValues={[
        { value: 90, color: "red" },
        { value: 205, color: "blue" },
        { value: 275, color: "hashed" },
        { value: 300, color: "green" },
      ]}
      legendRows={[
        ...words("red", "blue", "hashed", "green"),
        amount("red", 9000),
        amount("blue", 20500),
        amount("hashed", 27500),
        amount("green", 30000),
      ]}
    />
  </Page>
);

/**
 * The bar is 16 high instead of 40 and its ends are half circles. Red covers the left half, and
 * blue shows from there to the right end.
 */
export const Collapsed = () => (
  <Page ground="background">
    <ChartAndLegend
      collapse
      greatestVal={200}
      meterValues={[
        { value: 100, color: "red" },
        { value: 200, color: "blue" },
      ]}
      legendRows={[...words("red", "blue"), amount("red", 10000), amount("blue", 20000)]}
    />
  </Page>
);

/** The first part shrinks from half the bar to a quarter. */
export function AnimatedLineChart() {
  // The theme's colours come from a hook, so they are read in the component and not in a constant
  // beside it.
  const { colors } = useVessraTheme();
  return (
    <Page ground="background">
      <ChartAndLegend
        title="A Cool Graph"
        greatestVal={200}
        meterValues={[
          { value: 50, color: colors.basic, animate: true, startingValue: 100 },
          { value: 200, color: "green" },
        ]}
        legendRows={[amount("green", 5000)]}
      />
    </Page>
  );
}

/**
 * 90 of 300 fills three tenths from the left and 60 of 300 a fifth from the right, so half of the
 * bar stays free between them.
 */
export function WithWarning() {
  const { colors } = useVessraTheme();
  return (
    <Page ground="background">
      <ChartAndLegend
        title="Credit line"
        greatestVal={300}
        meterValues={[{ value: 90, color: colors.action }]}
        meterValuesWarning={[{ value: 60, color: colors.danger }]}
        legendRows={[]}
      />
    </Page>
  );
}
