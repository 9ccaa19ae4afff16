/*
 * Shows text components one below the other, each with a label set in its own style. The table of
 * labels drives the page: its keys pick the component from `Text`, and their order is the order on
 * the page.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "../Text";

export default { title: "Vessra/Text" };

/**
 * The keys are checked against `Text`, so a renamed component fails to compile here. An entry is
 * optional, though: a component without one, such as `AmountLarge`, compiles and isn't on the
 * page.
 */
const labels: { [Style in keyof typeof Text]?: string } = {
  MainPageHeader: "Main Page Header",
  MainPageHeaderScrolled: "Main Page Header - Scrolled",
  SubPageHeader: "Subpage Header",
  SubPageHeaderMain: "Subpage Header - Main",
  SubPageHeaderSub: "Sub Page Header - Sub",
  ListHeader: "List Header",
  SectionHeader: "Section Header",
  TabLabelActive: "Tab label - active",
  TabLabelInactive: "Tab label - inactive",
  TitleHero: "Title - Hero",
  Title: "Title",
  TitleSmall: "Title - Small",
  Caption: "Caption",
  TagLabel: "Tag label",
  FieldLabel: "Field label",
  FieldValueStandard: "Field value - standard",
  FieldValueSelected: "Field value - selected",
  FieldValueMain: "Field value - main",
  FieldValueSub: "Field value - sub",
  FieldValueSubItalicized: "Field value - sub italicized",
  AmountHero: "Amount - Hero",
  AmountHeroLight: "Amount - hero light",
  AmountStandard: "Amount - standard",
  AmountMain: "Amount - main",
  AmountSummary: "Amount - summary",
  ButtonLabel: "Button Label",
  ButtonLabelStandardSentence: "Button Label - Standard Sentence",
  ButtonLabelSmallSentence: "Button Label - Small Sentence",
  ButtonLabelNumPad: "Button Label - Numpad",
  CardDataSmall: "Card data - small",
  CardDataLarge: "Card data - large",
  CardNumberLarge: "Card number - large",
  CardBack: "Card back",
  BrandParagraph: "Brand paragraph",
  BrandSentence: "Brand sentence",
};

export const Examples = () => (
  <ScrollView>
    {(Object.keys(labels) as (keyof typeof labels)[]).map((name) => {
      // Needs its capital letter: JSX would take a lowercase name for a built-in element.
      const Example = Text[name];
      return (
        <View key={name} style={styles.example}>
          <Example>{labels[name]}</Example>
        </View>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({ example: { alignItems: "center", marginVertical: 30 } });
