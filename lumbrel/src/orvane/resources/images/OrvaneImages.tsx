import { mapValues } from "es-toolkit";
import { Image, type ImageProps, StyleSheet } from "react-native";
import { useOrvaneTheme } from "../../theme/orvaneTheme";

const files = import.meta.glob<string>("./spot-illustrations/*.svg", {
  eager: true,
  query: "?no-inline",
  import: "default",
});

const fileNames = {
  ActivateCard: "activate_card",
  DataPieChart: "data_pie_chart",
  EditMoney: "edit_money",
  InstantMoney2: "instant_money_2",
  MoneyHand: "money_hand",
  PeopleConnect: "people_connect",
  ReviewPaper: "review_paper",
  VirtualCard2: "virtual_card_2",
} as const;

/** An illustration's drawing for one of the modes, for components that show pictures of their own. */
export const illustration = (name: keyof typeof fileNames, mode: "light" | "dark") => ({
  uri: files[`./spot-illustrations/${fileNames[name]}_${mode}.svg`],
});

/** Orvane's spot illustrations, each with a drawing for either mode. */
export const OrvaneImages = mapValues(fileNames, (_, name) => ({ style, ...props }: Omit<ImageProps, "source">) => {
  const { mode } = useOrvaneTheme();
  return <Image resizeMode="contain" {...props} source={illustration(name, mode)} style={[styles.drawn, style]} />;
});

/** Each illustration's name as text. */
export const OrvaneImageNames = mapValues(fileNames, (_, name) => name) as {
  readonly [Name in keyof typeof fileNames]: Name;
};

const styles = StyleSheet.create({ drawn: { width: 250, height: 250 } }); // as large as in their files
