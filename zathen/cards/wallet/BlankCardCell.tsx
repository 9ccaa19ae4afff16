import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { createVessraThemedStyles } from "~/lumbrel/src";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";

/** How much of each card the next one leaves to see. Large letters need more: the amount then goes below the name. */
export const cardStep = "max(84px, min(28px + 8.5ch, 14ch - 28px))" as "auto";
/** So much the next one covers. */
const covered = 20;
/** The two together. Within a button `ch` is that of its smaller letters. */
export const cardHeight = "max(104px, min(48px + 9.2ch, 15.1ch - 8px))" as "auto";

type BlankCardCellProps = {
  children?: ReactNode;
  onPress?(): void;
  onLongPress?(): void;
  onPressIn?(): void;
  onPressOut?(): void;
  /** No other one lies over it. */
  isLast?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The upper part of a card, as it looks out of a wallet. The next one lies over its lower edge, and shades it. */
export function BlankCardCell({ children, isLast, style, ...press }: BlankCardCellProps) {
  const styles = useStyles();
  return (
    <PressableHighlight {...press} style={[styles.card, style]}>
      {children}
      {!isLast && <View pointerEvents="none" style={styles.shade} />}
    </PressableHighlight>
  );
}

const useStyles = createVessraThemedStyles(({ colors }) => ({
  card: {
    height: cardHeight,
    marginHorizontal: 24,
    marginBottom: -covered,
    overflow: "hidden",
    borderWidth: 1,
    borderColor: colors.neutralSoft,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.background,
  },
  // A shadow of the next card's own would add up where many of them gather.
  shade: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: covered + 8,
    backgroundImage: "linear-gradient(transparent, #0000000f 8px)",
  },
}));
