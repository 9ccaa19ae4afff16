import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { createOrvaneThemedStyles } from "../../../theme/orvaneTheme";
import { StyledText } from "../../styled-text/StyledText";
import { Tag } from "../../tag/Tag";
import { PaperTear } from "../PaperTear";

export default { title: "Orvane/patterns/PaperTear" };

function Receipt({ variant }: { variant: PlatformVariant }) {
  setPlatformVariant(variant);
  const styles = useStyles();
  return (
    <Page ground="surfaceBaseCement">
      <View style={styles.header}>
        <StyledText.BodyMedium>Blue Harbor Supply</StyledText.BodyMedium>
        <StyledText.TitleLarge>$1,204.50</StyledText.TitleLarge>
        <Tag.SuccessEmphasis label="Paid" />
      </View>
      <PaperTear />
    </Page>
  );
}

export const _Default = () => <Receipt variant="ios" />;
export const OnAndroid = () => <Receipt variant="android" />;

const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  header: {
    alignItems: "center",
    gap: spacing.spacing1x,
    padding: spacing.spacing3x,
    backgroundColor: colors.surfaceContentPaper,
  },
}));
