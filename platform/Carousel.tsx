import { memo, type ReactNode, useDeferredValue, useEffect, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { followPlace } from "./motion";
import { useWindowSize } from "./windowSize";

type CarouselProps<Item> = {
  data: readonly Item[];
  /** The one in the middle. It stays there when others come in front of it. */
  shownId: string;
  /** A swipe has brought another one to the middle. */
  onShow(id: string): void;
  /** Another one may come to the middle from now on, or the one that is there has its place. */
  onMove?(isMoving: boolean): void;
  /** Must keep its identity between renders, or every item is drawn again. */
  renderItem(item: Item): ReactNode;
  testID?: string;
};

/** How much of the app's width an item takes: its neighbours look in from the sides. */
const share = 0.85;

/** So many are drawn on either side of the one that is shown, and so many more have a place where a quick swipe can end. */
const drawnBeside = 2;
const placesBeside = 5;

/** How much of an item is seen when it is the one that counts. */
const inSight = 0.6;

/** How much is seen when it has its place, but for the last few points, for which some browsers take their time. */
const inPlace = 0.98;

/**
 * Items side by side that are swiped through one by one. Those beside the middle are smaller. The browser moves and
 * shrinks them by itself: nothing runs until another one is more in sight than the last.
 */
export function Carousel<Item extends { id: string }>(props: CarouselProps<Item>) {
  const { data, shownId, onShow, onMove, renderItem, testID } = props;
  const { width } = useWindowSize();
  const itemWidth = width * share;
  const shown = data.findIndex(({ id }) => id === shownId);
  const drawn = useDeferredValue(shown);

  const scroller = useRef<View>(null);
  const element = () => scroller.current as unknown as HTMLElement;
  const now = useRef({ data, shownId: "", place: 0, itemWidth, onShow, onMove });
  useLayoutEffect(() => {
    const before = now.current;
    const place = shown * itemWidth;
    if (before.shownId !== shownId || before.itemWidth !== itemWidth) element().scrollLeft = place;
    else if (before.data !== data) {
      // Others have come in front. Some browsers hold the place by themselves, also one between two items.
      const former = before.data.findIndex(({ id }) => id === shownId) * itemWidth;
      const { scrollLeft } = element();
      if (Math.abs(scrollLeft - former) < Math.abs(scrollLeft - place)) element().scrollLeft += place - former;
    }
    now.current = { data, shownId, place, itemWidth, onShow, onMove };
  });

  const [places] = useState(() => new Map<Element, string>());
  const observer = useRef<IntersectionObserver>(undefined);
  useEffect(() => {
    const sight = new IntersectionObserver(
      (entries) => {
        const hasPlace = entries.some(({ intersectionRatio }) => intersectionRatio >= inPlace);
        const leaves = entries.some(({ target }) => places.get(target) === now.current.shownId);
        if (hasPlace || leaves) now.current.onMove?.(!hasPlace);
        const middle = entries.findLast(({ intersectionRatio }) => intersectionRatio >= inSight);
        const id = middle && places.get(middle.target);
        if (!id || id === now.current.shownId) return;
        now.current.shownId = id; // it has come by itself
        now.current.onShow(id);
      },
      { root: element(), threshold: [inSight, inPlace] },
    );
    for (const place of places.keys()) sight.observe(place);
    observer.current = sight;
    // A browser forgets the place of what it doesn't show. It tells of the size before it looks for what is in sight.
    const scrolled = element(); // as it leaves the page, it is told of once more
    const size = new ResizeObserver(() => {
      if (scrolled.clientWidth > 0) scrolled.scrollLeft = now.current.place;
    });
    size.observe(scrolled);
    return () => {
      sight.disconnect();
      size.disconnect();
    };
  }, [places]);
  const [watch] = useState(() => (id: string, place: Element) => {
    places.set(place, id);
    observer.current?.observe(place);
    return () => {
      places.delete(place);
      observer.current?.unobserve(place);
    };
  });

  const first = Math.max(0, shown - placesBeside);
  const near = data.slice(first, shown + placesBeside + 1);
  const edge = (width - itemWidth) / 2;
  const gap = (items: number) => <View style={[styles.gap, { width: edge + items * itemWidth }]} />;
  return (
    <View ref={scroller} testID={testID} style={styles.scroller}>
      {gap(first)}
      {near.map((item, index) => (
        <Place
          key={item.id}
          item={item}
          width={itemWidth}
          isShown={item.id === shownId}
          render={
            Math.abs(first + index - drawn) <= drawnBeside ? (renderItem as (item: object) => ReactNode) : undefined
          }
          watch={watch}
        />
      ))}
      {gap(data.length - first - near.length)}
    </View>
  );
}

type PlaceProps = {
  item: { id: string };
  width: number;
  isShown: boolean;
  /** Left out where nobody sees the item. */
  render?(item: object): ReactNode;
  watch(id: string, place: Element): () => void;
};

/** Where a neighbour stands on its way through the carousel: one item's width from the middle. */
const besideMiddle = 0.5 - share / (1 + share);

const Place = memo(function Place({ item, width, isShown, render, watch }: PlaceProps) {
  const place = useRef<View>(null);
  const content = useRef<View>(null);
  const { id } = item;
  useEffect(() => watch(id, place.current as unknown as Element), [id, watch]);

  const isDrawn = !!render;
  useLayoutEffect(() => {
    if (!isDrawn) return;
    const aside = (side: number) => `translateX(${side * 0.16 * width}px) scale(0.8)`;
    return followPlace(content.current, place.current, [
      { offset: besideMiddle, transform: aside(-1) },
      { offset: 0.5, transform: "none" },
      { offset: 1 - besideMiddle, transform: aside(1) },
    ]);
  }, [isDrawn, width]);
  return (
    // Keys and screen readers stay on the item that is shown.
    <View ref={place} inert={!isShown} style={[styles.place, { width }]}>
      <View ref={content}>{render?.(item)}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  scroller: {
    flexDirection: "row",
    overflowX: "auto",
    scrollSnapType: "x mandatory",
    scrollbarWidth: "none",
  },
  gap: { flexShrink: 0 },
  place: { flexShrink: 0, scrollSnapAlign: "center", scrollSnapStop: "always" },
});
