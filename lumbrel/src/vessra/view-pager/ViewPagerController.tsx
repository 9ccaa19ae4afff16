/*
 * Draws a previous and a next arrow for a pager. A press asks the pager to turn the page through
 * its handle. Nothing is remembered here, so the arrows change when the parent passes a new
 * `currentPage`.
 */
import { StyleSheet, View } from "react-native";
import { movingTime } from "~/platform/motion";
import type { PagerHandle } from "~/platform/PagerView";
import { Touchable } from "../../interaction/Touchable";
import { CaretLeftIcon } from "../../orvane/foundation/icon/icons/CaretLeftIcon";
import { CaretRightIcon } from "../../orvane/foundation/icon/icons/CaretRightIcon";

type Props = {
  numberOfPages: number;
  /**
   * Counted from zero.
   */
  currentPage: number;
  /**
   * As long as there is no handle, a press does nothing.
   */
  viewPagerRef?: PagerHandle | null;
  testID?: string;
};

/** The arrows to the neighbouring pages; at either end of the pages one of them is gone. */
export function ViewPagerController({ numberOfPages, currentPage, viewPagerRef, testID }: Props) {
  const arrows = [
    {
      label: "Previous page",
      testID: "pagerPrevButton",
      Icon: CaretLeftIcon,
      page: currentPage - 1,
      side: styles.left,
    },
    { label: "Next page", testID: "pagerNextButton", Icon: CaretRightIcon, page: currentPage + 1, side: styles.right },
  ];
  return (
    <View testID={testID} style={styles.row}>
      {arrows.map(({ label, testID, Icon, page, side }) => {
        // Of three pages, page 0 has no previous one (-1) and page 2 no next one (3). With a
        // single page both arrows are gone.
        const exists = page >= 0 && page < numberOfPages;
        // The button stays, disabled, when its arrow goes, so `space-between` keeps the other at
        // its edge. An arrow that comes back is mounted anew and fades in again.
        return (
          <Touchable
            key={label}
            accessibilityLabel={label}
            activeOpacity={0.2}
            disabled={!exists}
            onPress={() => viewPagerRef?.setPage(page)}
            testID={testID}
            style={[styles.button, side]}
          >
            {exists ? (
              <View style={[styles.arrow, { animationDuration: `${movingTime(250)}ms` }]}>
                <Icon size={20} />
              </View>
            ) : (
              <View style={styles.blank} />
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * With `from` alone, the fade ends at the arrow's normal opacity.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", height: 48 },
  button: { paddingTop: 12 },
  left: { paddingLeft: 24 },
  right: { paddingRight: 24 },
  arrow: { animationKeyframes: { from: { opacity: 0 } }, animationTimingFunction: "ease-in-out" },
  blank: { width: 9 },
});
