/*
 * Draws the bar above a document: a button to close, the file name and its place in the row
 * between two arrows, and a button for more if there is something to do. It keeps no state: a
 * press calls the owner, and the new index comes back as a prop. The arrows are disabled at both
 * ends and while turning is not allowed, so the owner can step by one without checking the range.
 */
import { useRef } from "react";
import { type Text as PlainText, StyleSheet, View } from "react-native";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { CaretLeftIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretLeftIcon";
import { CaretRightIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretRightIcon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { useMiddleEllipsis } from "~/platform/middleEllipsis";
import type { DocumentItem } from "../documents/DocumentItem";

interface Props {
  internalItems: readonly DocumentItem[];
  /**
   * Counts from 0 and is shown plus one: index 2 of 5 documents reads "3 of 5".
   */
  currentIndex: number;
  /** Whether another document may be turned to now. */
  swipeEnabled: boolean;
  /**
   * Can't be called from the first document, nor `nextDocument` from the last, as their buttons
   * are disabled there.
   */
  previousDocument(): void;
  nextDocument(): void;
  close(): void;
  /** Without it there is no button. */
  onMorePress?: () => void;
}

/** Names the shown document and turns to its neighbours. */
export function DocumentHeader(props: Props) {
  const { internalItems, currentIndex, swipeEnabled, previousDocument, nextDocument, close, onMorePress } = props;
  const { colors } = useTheme();
  // With no documents the index 0 is not below -1, so `>=` disables the next arrow too, and the
  // name falls back to an empty one.
  const count = internalItems.length;
  return (
    <SubPageHeader
      LeftComponent={<NavigationButton.Close variant="dark" onPress={close} />}
      title={
        <View style={styles.row}>
          <Turn
            label="Previous document"
            testID="previous-document"
            Icon={CaretLeftIcon}
            disabled={!swipeEnabled || currentIndex === 0}
            onPress={previousDocument}
          />
          <View style={styles.titles}>
            <FileName name={internalItems[currentIndex]?.filename ?? ""} />
            <Text.SubPageHeaderSub color={colors.background}>
              {currentIndex + 1} of {count}
            </Text.SubPageHeaderSub>
          </View>
          <Turn
            label="Next document"
            testID="next-document"
            Icon={CaretRightIcon}
            disabled={!swipeEnabled || currentIndex >= count - 1}
            onPress={nextDocument}
          />
        </View>
      }
      RightComponent={onMorePress && <NavigationButton.More variant="dark" onPress={onMorePress} />}
    />
  );
}

interface TurnProps {
  label: string;
  testID: string;
  /**
   * The type of one caret stands for both.
   */
  Icon: typeof CaretLeftIcon;
  disabled: boolean;
  onPress(): void;
}

/**
 * `button` carries the test ID and the press handler on to the `Touchable`. The label is taken out
 * because it goes there under another name.
 */
function Turn({ label, Icon, disabled, ...button }: TurnProps) {
  const { colors } = useTheme();
  // The button shows only an icon, so the label is all that a screen reader has to announce. The
  // fill changes as well, to make a disabled arrow visible.
  return (
    <Touchable {...button} accessibilityLabel={label} disabled={disabled} style={styles.turn}>
      <Icon size={20} fill={disabled ? colors.neutralStrong : colors.background} />
    </Touchable>
  );
}

function FileName({ name }: { name: string }) {
  const component = useRef<PlainText>(null);
  // The hook reaches the drawn text through the ref, so both must belong to the same component.
  // The accessibility label holds the whole name, however the visible one is shortened.
  useMiddleEllipsis(component, name);
  return (
    <Text.SubPageHeader
      ref={component}
      accessibilityRole="header"
      accessibilityLabel={name}
      color={useTheme().colors.background}
      numberOfLines={1}
    >
      {name}
    </Text.SubPageHeader>
  );
}

/**
 * The titles take what the two arrows leave: a row of 300 gives them 300 - 2 × 44 = 212, and a
 * long name can't push the arrows out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", width: "100%" },
  titles: { flex: 1, alignItems: "center" },
  turn: { width: 44, height: 44 },
});
