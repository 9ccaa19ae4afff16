import { mapValues } from "es-toolkit";
import { Image, type ImageProps } from "react-native";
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

/** Orvane's spot illustrations, each with a drawing for either mode. */
export const OrvaneImages = mapValues(fileNames, (fileName) => (props: Omit<ImageProps, "source">) => {
  const { mode } = useOrvaneTheme();
  const uri = files[`./spot-illustrations/${fileName}_${mode}.svg`];
  return <Image resizeMode="contain" {...props} source={{ uri }} />;
});

/** Each illustration's name as text. */
export const OrvaneImageNames = mapValues(fileNames, (_, name) => name) as {
  readonly [Name in keyof typeof fileNames]: Name;
};
