import { View } from "react-native";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { PaperTearIcon } from "./PaperTearIcon";

/** Ends a block of paper, right below which it stands, as if it were torn off. */
export function PaperTear({ testID = "PaperTear" }: { testID?: string }) {
  const styles = useStyles();
  return (
    <View testID={testID} style={styles.tear}>
      <View testID="PaperTear-shadow" style={styles.shadow}>
        <PaperTearIcon />
      </View>
    </View>
  );
}

const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  tear: { marginTop: -1, marginBottom: spacing.spacing2x }, // no line may show between it and the block
  shadow: {
    filter: `drop-shadow(0 2px 8px ${colors.fillPrimaryInverse}26)`,
    clipPath: "inset(0 0 -24px 0)", // none falls on the paper itself
  },
}));
