import { isString } from "es-toolkit";
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { Divider } from "../misc/Divider";
import { createVessraThemedStyles } from "../theme/vessraTheme";
import { FooterButton, type FooterButtonProps } from "./FooterButton";

type Props = {
  buttons: readonly FooterButtonProps[];
  /** Stands on a card above the buttons. */
  children?: ReactNode;
  /** Lies over the bottom of its parent's content. */
  isAbsolute?: boolean;
};

/** Footer buttons side by side. */
export function FooterButtonPair({ buttons, children, isAbsolute = true }: Props) {
  const styles = useStyles();
  return (
    <View style={isAbsolute ? styles.atBottom : styles.below}>
      {children ? (
        <View style={styles.card}>
          <ScrollView>{children}</ScrollView>
        </View>
      ) : null}
      <Divider />
      <View style={styles.row}>
        {buttons.map((button, index) => (
          <FooterButton key={isString(button.label) ? button.label : index} style={styles.share} {...button} />
        ))}
      </View>
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  atBottom: { position: "absolute", bottom: 0, left: 0, right: 0, maxHeight: "100%" },
  below: { maxHeight: "50%" }, // the rest is for what the words on the card are about
  card: {
    flexShrink: 1,
    backgroundColor: colors.background,
    borderTopLeftRadius: spacing.largeMargin,
    borderTopRightRadius: spacing.largeMargin,
    paddingHorizontal: spacing.largeMargin,
    paddingVertical: spacing.defaultMargin,
  },
  row: { flexDirection: "row" },
  share: { flex: 1 },
}));
