import { mapValues } from "es-toolkit";
import { Appearance, Image, type ImageProps } from "react-native";

const files = import.meta.glob<string>("./spot-illustrations/*.svg", {
  eager: true,
  query: "?no-inline",
  import: "default",
});

/** The phone's mode at the start decides for the whole run, whatever the theme. */
const mode = Appearance.getColorScheme() === "dark" ? "dark" : "light";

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

/** Orvane's spot illustrations. */
export const OrvaneImages = mapValues(fileNames, (fileName) => (props: Omit<ImageProps, "source">) => (
  <Image resizeMode="contain" {...props} source={{ uri: files[`./spot-illustrations/${fileName}_${mode}.svg`] }} />
));

/** Each illustration's name as text. */
export const OrvaneImageNames = mapValues(fileNames, (_, name) => name) as {
  readonly [Name in keyof typeof fileNames]: Name;
};
