import {
  Children,
  isValidElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { ScrollView, type ScrollViewProps, StyleSheet, View } from "react-native";
import { movingTime } from "./motion";

export interface PagerHandle {
  /** Turns to a page, counted from 0. */
  setPage(page: number): void;
}

export type PagerViewProps = Omit<ScrollViewProps, "children" | "horizontal" | "onScroll"> & {
  /** One page each. */
  children?: ReactNode;
  /** Read once. */
  initialPage?: number;
  /** A page has taken the place of another one, by a swipe or by `setPage`. */
  onPageSelected?(page: number): void;
  /** A swipe shows the edge of this page, which may stay or go again. */
  onPageInSight?(page: number): void;
  ref?: Ref<PagerHandle>;
};

/** The browser reports no end of a movement; it is over when nothing has moved for so many milliseconds. */
const restTime = 80;

/** A busy phone begins late to turn. Pages that are put in place while they move go one too far. */
const startTime = 500;

/** Which part of a page may be off the screen while the page counts as fully shown: phones scroll by fractions. */
const tolerance = 0.02;

/** Pages side by side that are turned by swiping. */
export function PagerView({
  children,
  initialPage = 0,
  onPageSelected,
  onPageInSight,
  ref,
  style,
  ...props
}: PagerViewProps) {
  const pages = Children.toArray(children).filter(isValidElement);
  const scrollView = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(initialPage);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const look = useRef(0);
  /** Whether `setPage` moves the pages, and no finger. */
  const isTurning = useRef(false);
  const element = () => scrollView.current?.getScrollableNode() as HTMLElement;

  function select(page: number) {
    if (page === current) return;
    setCurrent(page);
    onPageSelected?.(page);
  }

  /** A browser forgets the place of what it doesn't show, and moves pages whose width changes. */
  function restorePlace() {
    element().scrollLeft = current * element().clientWidth;
  }

  function stopWaiting() {
    clearTimeout(resting.current);
    cancelAnimationFrame(look.current);
  }

  function waitForRest(time = restTime) {
    stopWaiting();
    resting.current = setTimeout(() => {
      // Only a new frame tells a busy page of a movement, which then waits anew.
      look.current = requestAnimationFrame(() => latest.current.rest());
    }, time);
  }

  function follow() {
    waitForRest();
    const { scrollLeft, clientWidth } = element();
    const page = scrollLeft / clientWidth;
    const inSight = page > current ? Math.ceil(page - tolerance) : Math.floor(page + tolerance);
    if (clientWidth > 0 && !isTurning.current) onPageInSight?.(inSight);
  }

  function rest() {
    const { scrollLeft, clientWidth } = element();
    if (clientWidth === 0) return; // another screen covers it
    if (isTurning.current) {
      isTurning.current = false;
      restorePlace(); // a field that takes the focus stops the movement halfway
      return;
    }
    const page = scrollLeft / clientWidth;
    const isBetweenPages = Math.abs(page - Math.round(page)) > tolerance; // a finger still holds it
    if (!isBetweenPages) select(Math.round(page));
  }

  function setPage(page: number) {
    if (page < 0 || page >= pages.length) return;
    if (page !== current) {
      isTurning.current = true;
      waitForRest(startTime);
    }
    scrollView.current?.scrollTo({ x: page * element().clientWidth, animated: movingTime(1) > 0 });
    select(page);
  }

  const latest = useRef({ rest, setPage });
  latest.current = { rest, setPage };

  useLayoutEffect(() => {
    restorePlace();
    const takeOver = () => {
      isTurning.current = false;
    };
    for (const touch of ["touchstart", "wheel"]) element().addEventListener(touch, takeOver, { passive: true });
    return stopWaiting;
  }, []);

  useImperativeHandle(ref, () => ({ setPage: (page) => latest.current.setPage(page) }), []);

  return (
    <ScrollView
      {...props}
      ref={scrollView}
      horizontal
      onLayout={(event) => {
        restorePlace();
        props.onLayout?.(event);
      }}
      onScroll={follow}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      style={[styles.pager, style]}
      contentContainerStyle={{ width: `${100 * pages.length}%` }}
    >
      {pages.map((page, index) => (
        // Keys and screen readers stay on the page that is shown.
        <View key={page.key} inert={index !== current} style={[styles.page, { width: `${100 / pages.length}%` }]}>
          {page}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // No `overscrollBehavior` of its own: Chromium then goes back in its history by a swipe beyond the first page, which the
  // one of the whole page (index.html) prevents.
  pager: { flex: 1, scrollSnapType: "x mandatory" },
  page: { height: "100%", scrollSnapAlign: "start", scrollSnapStop: "always" },
});
