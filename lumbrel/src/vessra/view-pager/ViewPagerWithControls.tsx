/*
 * Joins a pager, its arrows and its dots around one current page held in state. Arrows and pages
 * are given the pager's handle to turn it with; the pager then reports the page it selected, and
 * that report moves the dots and goes on to the caller. Nothing else here changes the current
 * page, so the dots follow swipes and presses alike.
 */
import { Children, cloneElement, isValidElement, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type PagerHandle, PagerView, type PagerViewProps } from "~/platform/PagerView";
import { type Formatting, useFormatting } from "../../money/formatting";
import { useVessraTheme } from "../theme/vessraTheme";
import { ViewPagerController } from "./ViewPagerController";
import { ViewPagerIndicator } from "./ViewPagerIndicator";

/** What each page is given. */
export interface PageProps {
  intl?: Formatting;
  /** Lets the page turn the pager itself. Absent in the first frame. */
  parentViewPager?: PagerHandle | null;
}

/**
 * Both are set below: the first page comes from `selectedPage`, and the ref supplies the handle.
 */
type Props = Omit<PagerViewProps, "initialPage" | "ref"> & {
  header?: ReactNode;
  /** The page shown first; read once. */
  selectedPage?: number;
  showPagerController?: boolean;
  showPageIndicator?: boolean;
};

/** Pages to swipe through, with arrows and dots below them. */
export function ViewPagerWithControls({
  children,
  header,
  selectedPage = 0,
  onPageSelected,
  showPagerController = true,
  showPageIndicator = true,
  ...pagerProps
}: Props) {
  const { colors } = useVessraTheme();
  const intl = useFormatting();
  // State and not a ref object: the pager's arrival must cause a render, or pages and arrows would
  // keep the null of the first one.
  const [pager, setPager] = useState<PagerHandle | null>(null);
  const [currentPage, setCurrentPage] = useState(selectedPage);
  // `toArray` drops null and booleans and the filter drops bare text, so only elements count:
  // three steps and a null make three pages.
  const pages = Children.toArray(children).filter(isValidElement<PageProps>);
  const position = { currentPage, numberOfPages: pages.length };
  return (
    <View style={styles.fill}>
      {header}
      <PagerView
        {...pagerProps}
        ref={setPager}
        initialPage={selectedPage}
        onPageSelected={(page) => {
          setCurrentPage(page);
          onPageSelected?.(page);
        }}
      >
        {pages.map((page) => cloneElement(page, { intl, parentViewPager: pager }))}
      </PagerView>
      <View style={{ backgroundColor: colors.background, boxShadow: `0px -4px 4px ${colors.basic}0a` }}>
        {showPagerController && <ViewPagerController {...position} viewPagerRef={pager} testID="viewPagerController" />}
        {showPageIndicator && (
          <View style={showPagerController ? styles.betweenArrows : styles.alone}>
            <ViewPagerIndicator {...position} testID="viewPagerIndicator" />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `betweenArrows` covers the arrows, whose view gives the bar its height, and lets presses through
 * to them. `alone` needs a height of its own.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  betweenArrows: { ...StyleSheet.absoluteFill, marginHorizontal: 40, pointerEvents: "none" },
  alone: { height: 84 },
});
