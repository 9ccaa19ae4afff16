import { ScrollView, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { ChartAndLegend } from "../ChartAndLegend";

export default { title: "Vessra/LineChart" };

function Charts() {
  const { colors } = useVessraTheme();
  const amounts = [
    { value: 90_000, color: colors.action, name: "Balance" },
    { value: 205_000, color: "hashed", name: "Reserved" },
    { value: 300_000, color: colors.success, name: "Credit limit" },
  ];
  const legendRows = amounts.map(({ name, value }) => (
    <View key={name} style={{ flexDirection: "row", justifyContent: "space-between", paddingHorizontal: 24 }}>
      <Text.BodyStandard>{name}</Text.BodyStandard>
      <Text.BodyStandard>{`$${value / 100}`}</Text.BodyStandard>
    </View>
  ));
  const chart = { title: "Credit line", meterValues: amounts, greatestVal: 300_000, legendRows };
  const warning = {
    ...chart,
    meterValues: amounts.slice(0, 1),
    meterValuesWarning: [{ value: 60_000, color: colors.danger }],
  };
  return (
    <ScrollView>
      <ChartAndLegend {...chart} />
      <ChartAndLegend {...chart} title={undefined} collapse />
      <ChartAndLegend {...warning} />
      <ChartAndLegend {...chart} greatestVal={0} />
    </ScrollView>
  );
}

export const _Default = () => (
  <Page ground="background">
    <Charts />
  </Page>
);
