/*
 * Lays out variants of a field in one scrolling page, each with its caption in a small bordered
 * tag above it and a divider below. The captions are the keys of `examples`, so one object gives
 * the text, the React key and the order.
 */
import type { ReactElement } from "react";
import { ScrollView, View } from "react-native";
import { Divider } from "../src/orvane/patterns/divider/Divider";
import { StyledText } from "../src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "../src/orvane/theme/orvaneTheme";
import { Page } from "./Page";

/**
 * Captions are unique, being keys of one object. They appear in the order written, except that
 * whole-number keys such as "2" would come first.
 */
type FieldExamplesProps = { heading?: string; examples: { readonly [caption: string]: ReactElement } };

/** Fields below one another, each under a tag that tells how it is set up. */
export function FieldExamples({ heading, examples }: FieldExamplesProps) {
  const styles = useStyles();
  return (
    <Page ground="surfaceBasePaper">
      <ScrollView>
        {heading && <StyledText.TitleMedium style={styles.heading}>{heading}</StyledText.TitleMedium>}
        {Object.entries(examples).map(([caption, field]) => (
          <View key={caption} style={styles.example}>
            <View style={styles.tag}>
              <StyledText.BodySmallEmphasis>{caption}</StyledText.BodySmallEmphasis>
            </View>
            <View style={styles.field}>{field}</View>
            <Divider />
          </View>
        ))}
      </ScrollView>
    </Page>
  );
}

/**
 * `alignSelf` keeps the tag as wide as its caption; otherwise it would stretch across the page.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  heading: { padding: spacing.spacing2x },
  example: { marginVertical: spacing.spacing1x },
  tag: {
    alignSelf: "flex-start",
    marginHorizontal: spacing.spacing2x,
    paddingHorizontal: spacing.spacingHalf,
    borderWidth: 1,
    borderRadius: spacing.spacingHalf,
    borderColor: colors.strokeTertiary,
    backgroundColor: colors.fillAccentTertiary,
  },
  field: { padding: spacing.spacing2x },
}));
