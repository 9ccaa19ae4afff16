/*
 * Shows the tear below a block of paper on a cement ground, once for each platform variant. Both
 * are needed because in light mode `PaperTearIcon` draws its outline on Android alone.
 */
import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { createOrvaneThemedStyles } from "../../../theme/orvaneTheme";
import { StyledText } from "../../styled-text/StyledText";
import { Tag } from "../../tag/Tag";
import { PaperTear } from "../PaperTear";

export default { title: "Orvane/patterns/PaperTear" };

function Receipt({ variant }: { variant: PlatformVariant }) {
  // This must come before the tear renders, as `PaperTearIcon` asks for the variant while
  // rendering.
  setPlatformVariant(variant);
  const styles = useStyles();
  return (
    <Page ground="surfaceBaseCement">
      <View style={styles.header}>
        <StyledText.BrandTitleLarge>Orvane</StyledText.BrandTitleLarge>
        <StyledText.CurrencyBodyLarge>$1,000,000</StyledText.CurrencyBodyLarge>
        <Tag.SuccessEmphasis label="Paid" />
      </View>
      <PaperTear />
    </Page>
  );
}

export const _Default = () => <Receipt variant="ios" />;
export const OnAndroid = () => <Receipt variant="android" />;

/**
 * The block has the colour with which `PaperTearIcon` fills its strip, so that both look like one
 * sheet.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  header: {
    alignItems: "center",
    gap: spacing.spacing1x,
    paddingHorizontal: spacing.spacing2x,
    paddingVertical: spacing.spacing3x,
    backgroundColor: colors.surfaceContentPaper,
  },
}));
