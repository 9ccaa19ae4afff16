import {
  type ComponentType,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useMemo,
  useRef,
} from "react";
import {
  Keyboard,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { Box } from "../plain";
import { PullToRefresh } from "./PullToRefresh";
import { useHeldPlace } from "./useHeldPlace";
import { useVisibleRows } from "./useVisibleRows";

/** A component, or an element that is already made. */
type Slot = ComponentType | ReactElement | null;

export type ListHandle = {
  scrollToOffset(options: { offset: number; animated?: boolean }): void;
  scrollToIndex(options: { index: number; animated?: boolean }): void;
};

/** What became of the page that a list has asked for. It may have been added without a row of it being shown. */
export type PageOutcome = "added" | "failed" | undefined;

export type ListProps<Item> = {
  data: readonly Item[];
  /** Must keep its identity between renders, or every row is drawn again. */
  renderItem(row: { item: Item; index: number }): ReactNode;
  keyExtractor(item: Item, index: number): string;
  /** Section headings: such a row stays at the top until the next one arrives. */
  isSticky?(item: Item): boolean;
  /** A guess, until rows have been measured. */
  expectedRowHeight?: number;
  /** May promise a `PageOutcome`: it is called again as long as pages are added and the end is still near. */
  onEndReached?(): unknown;
  /** How many of the list's own heights before its end `onEndReached` is called. */
  onEndReachedThreshold?: number;
  onRefresh?(): void;
  refreshing?: boolean;
  ListHeaderComponent?: Slot;
  ListFooterComponent?: Slot;
  ListEmptyComponent?: Slot;
  /** Takes the footer's place when a page couldn't be loaded. */
  PageFailedComponent?: ComponentType<{ onRetry(): void }>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ListHandle>;
} & Pick<
  ScrollViewProps,
  "style" | "testID" | "onScroll" | "scrollEnabled" | "keyboardShouldPersistTaps" | "keyboardDismissMode"
>;

/**
 * The app's one list. However long it is, only the rows near the screen exist;
 * each may have its own height, which is measured when the row is drawn.
 */
export function List<Item>(props: ListProps<Item>) {
  const scrollView = useRef<ScrollView>(null);
  const rows = useRef<RowsHandle>(null);
  const isTouched = useRef(false);

  useImperativeHandle(props.ref, () => {
    const scrollToOffset: ListHandle["scrollToOffset"] = ({ offset, animated = true }) =>
      scrollView.current?.scrollTo({ y: offset, animated });
    return {
      scrollToOffset,
      scrollToIndex: ({ index, animated }) =>
        scrollToOffset({ offset: rows.current?.offsetOfRow(index) ?? 0, animated }),
    };
  });

  return (
    <PullToRefresh onRefresh={props.onRefresh} refreshing={props.refreshing ?? false} style={props.style}>
      <ScrollView
        ref={scrollView}
        testID={props.testID}
        style={styles.fill}
        contentContainerStyle={props.contentContainerStyle}
        scrollEnabled={props.scrollEnabled}
        keyboardShouldPersistTaps={props.keyboardShouldPersistTaps}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => rows.current?.moveViewport({ height: nativeEvent.layout.height })}
        onTouchStart={() => {
          isTouched.current = true;
        }}
        onTouchEnd={() => {
          isTouched.current = false;
        }}
        onScroll={(event) => {
          rows.current?.moveViewport({ offset: event.nativeEvent.contentOffset.y });
          // The page also scrolls by itself, to make room for the keyboard that has just opened.
          if (isTouched.current && props.keyboardDismissMode === "on-drag") Keyboard.dismiss();
          props.onScroll?.(event);
        }}
      >
        <View onLayout={({ nativeEvent }) => rows.current?.moveViewport({ headerHeight: nativeEvent.layout.height })}>
          {contentOf(props.ListHeaderComponent)}
        </View>
        <Rows {...props} ref={rows} />
      </ScrollView>
    </PullToRefresh>
  );
}

type RowsHandle = Pick<ReturnType<typeof useVisibleRows>, "moveViewport" | "offsetOfRow">;

/** What follows the header. It alone is drawn again as somebody scrolls. */
function Rows<Item>({ ref, ...props }: Omit<ListProps<Item>, "ref"> & { ref: Ref<RowsHandle> }) {
  const { data, keyExtractor, isSticky, renderItem, PageFailedComponent } = props;
  const keys = useMemo(() => data.map(keyExtractor), [data, keyExtractor]);
  const { heights, observeRow, first, last, moveViewport, offsetOfRow, hasPageFailed, retryPage } = useVisibleRows({
    keys,
    expectedRowHeight: props.expectedRowHeight ?? 72,
    onEndReached: props.onEndReached,
    onEndReachedThreshold: props.onEndReachedThreshold ?? 0.5,
  });
  useImperativeHandle(ref, () => ({ moveViewport, offsetOfRow }));
  const drawn = useRef<View>(null);
  useHeldPlace(drawn);

  const row = (index: number) => {
    const item = data[index] as Item;
    const key = keys[index] as string;
    const sticky = isSticky?.(item) ?? false;
    return (
      <Row key={key} id={key} item={item} index={index} sticky={sticky} render={renderItem} observe={observeRow} />
    );
  };
  /** The place of rows that aren't drawn. */
  const gap = (name: string, from: number, to: number) => (
    <Box key={name} style={{ height: heights.offset(to) - heights.offset(from) }} />
  );

  // The first row's section heading is drawn however far above it stands, so that it can stay at the top.
  let heading = first;
  while (isSticky && heading > 0 && !isSticky(data[heading] as Item)) heading -= 1;
  const headingAbove = isSticky && heading < first ? [row(heading), gap("below heading", heading + 1, first)] : [];

  return (
    <>
      {keys.length === 0 && contentOf(props.ListEmptyComponent)}
      <Box ref={drawn} style={styles.rows}>
        {gap("above", 0, headingAbove.length ? heading : first)}
        {headingAbove}
        {Array.from({ length: last - first + 1 }, (_, index) => row(first + index))}
        {gap("below", last + 1, keys.length)}
      </Box>
      {hasPageFailed && PageFailedComponent ? (
        <PageFailedComponent onRetry={retryPage} />
      ) : (
        contentOf(props.ListFooterComponent)
      )}
    </>
  );
}

function contentOf(slot: Slot | undefined): ReactNode {
  if (!slot || isValidElement(slot)) return slot;
  const Component = slot as ComponentType;
  return <Component />;
}

type RowProps = {
  id: string;
  item: unknown;
  index: number;
  sticky: boolean;
  render(row: { item: never; index: number }): ReactNode;
  observe(key: string, row: Element): () => void;
};

const Row = memo(function Row({ id, item, index, sticky, render, observe }: RowProps) {
  return (
    // In a browser a view's handle is its element.
    <Box
      style={[styles.row, sticky && styles.sticky]}
      ref={(view) => (view ? observe(id, view as unknown as Element) : undefined)}
    >
      {render({ item: item as never, index })}
    </Box>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The browser lays out simple blocks one after the other, where a flexible box would ask each row twice.
  rows: { display: "block" } as object,
  // A row that stays as it is needs no new drawing when others come and go.
  row: { contain: "content" } as object,
  // React Native's own type lacks the browser's "sticky".
  sticky: { position: "sticky" as "relative", top: 0, zIndex: 1 },
});
