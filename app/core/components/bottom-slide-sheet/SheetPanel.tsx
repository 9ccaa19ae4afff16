/*
 * Works out where the sliding panel stands from the phase, from whether it is raised and from the
 * finger, and draws it with its content. It doesn't decide to open, close or rise: the distance of
 * a drag goes to `onDragged`, and the owner answers with new props. The measured heights tell
 * whether the content scrolls, and that in turn decides whether a drag is taken by the whole panel
 * or by its top strip alone, so that scrolling and dragging don't compete.
 */
import { Fragment, type ReactNode, useState } from "react";
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useDrag } from "~/lumbrel/src/interaction/useDrag";
import { useCoveredHeight } from "~/lumbrel/src/interaction/useKeyboard";
import { keyOf, type PagedListProps } from "~/lumbrel/src/lists/PagedList";
import type { OverlayPhase } from "~/lumbrel/src/overlay/useOverlay";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { InfiniteFlatList } from "~/lumbrel/src/vessra/lists/InfiniteFlatList";
import { platformVariant } from "~/platform/device";
import { movingTime } from "~/platform/motion";

/**
 * In milliseconds. The owner times its overlay with the same constant, so that the panel isn't
 * removed before it has slid out.
 */
export const slidingTime = 200;

export type SheetPanelProps<Item> = {
  /**
   * In any phase but "open" the panel stands its whole height below its place.
   */
  phase: OverlayPhase;
  isRaised: boolean;
  /**
   * Positive is downwards, negative upwards.
   */
  onDragged(distance: number): void;
  children?: ReactNode;
  /** Rows below the children. */
  flatListProps?: PagedListProps<Item>;
  /**
   * Used only when the content is in a `ScrollView`. The panel's own `scrollEnabled`, `onLayout`
   * and `onContentSizeChange` come after these and win.
   */
  scrollViewProps?: ScrollViewProps;
  childrenStyle?: StyleProp<ViewStyle>;
  /** Drawn over the lower edge of the screen, wherever the sheet stands. */
  FloatingComponent?: ReactNode;
  /** The sheet is as high as its content, if the screen is. */
  adjustToContentHeight?: boolean;
  /**
   * Has no effect with `adjustToContentHeight`. Without either, the panel is as high as the space
   * it lies in.
   */
  modalHeight?: number;
  /** The height that stays when the sheet is down. */
  alwaysOpen?: number;
  /**
   * When false, neither the panel nor its handle follows a finger.
   */
  panGestureEnabled?: boolean;
  /**
   * Gets the full height of the panel even when it is down: one of 400 that leaves 100 standing
   * tells 400.
   */
  setLayoutHeight?(height: number): void;
};

/** What slides: a finger moves it by its handle, or anywhere when there is nothing to scroll. */
export function SheetPanel<Item>({ phase, isRaised, onDragged, alwaysOpen, ...props }: SheetPanelProps<Item>) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const coveredHeight = useCoveredHeight();
  const { draggedBy, dragHandlers } = useDrag(onDragged);
  // Both are 0 until the `ScrollView` has been laid out, so the content counts as fitting at
  // first.
  const [heights, setHeights] = useState({ content: 0, view: 0 });
  const isDown = alwaysOpen !== undefined && !isRaised;
  const { adjustToContentHeight, flatListProps, panGestureEnabled = true } = props;

  // A sheet that takes its height from its content can't hold a list that scrolls by itself, so
  // there the rows are drawn inside the `ScrollView` instead.
  const isList = flatListProps && !adjustToContentHeight;
  // The 1 allows for fractions of a pixel: content of 600.5 in a view of 600 doesn't scroll, 640
  // does. A sheet that is down never scrolls, which leaves its whole surface free to be dragged
  // up.
  const scrolls = !isDown && (isList || heights.content > heights.view + 1);
  const handlers = panGestureEnabled ? dragHandlers : undefined;

  // A sheet that is down can't be dragged further down: 30 becomes 0, while -30 stays.
  const distance = Math.min(draggedBy ?? 0, isDown ? 0 : Number.POSITIVE_INFINITY);
  // The percentage refers to the panel's own height. One of 400 with 100 standing, dragged by -40,
  // is moved down by 400 - 100 - 40 = 260.
  const offset = phase !== "open" ? "100%" : `${isDown ? `100% - ${alwaysOpen}px` : "0px"} + ${distance}px`;
  const duration = `${movingTime(slidingTime)}ms`;
  // `max` stops the panel at its full height, as going higher would lift its lower edge off the
  // bottom. The animation serves the first appearance and the transition each later move. While a
  // finger drags, the transition takes no time, or the panel would lag behind.
  const place = {
    height: adjustToContentHeight ? undefined : (props.modalHeight ?? "100%"),
    transform: `translateY(max(0px, calc(${offset})))`,
    animationDuration: duration,
    transitionDuration: draggedBy === undefined ? duration : "0ms",
  } as const;
  return (
    <>
      <View
        {...(scrolls ? undefined : handlers)}
        testID="bottom-slide-sheet"
        onLayout={({ nativeEvent }) => props.setLayoutHeight?.(nativeEvent.layout.height)}
        style={[
          styles.panel,
          phase === "open" && styles.slidingIn,
          platformVariant() === "android" && [styles.androidBorder, { borderColor: colors.inactive }],
          { backgroundColor: colors.background },
          !scrolls && styles.draggable,
          place,
        ]}
      >
        <View style={[styles.content, { paddingBottom: bottom }, props.childrenStyle]}>
          {isList ? (
            <>
              {props.children}
              <InfiniteFlatList ItemSeparatorComponent={null} {...flatListProps} scrollEnabled={scrolls} />
            </>
          ) : (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              {...props.scrollViewProps}
              scrollEnabled={!isDown}
              onLayout={({ nativeEvent }) => setHeights((now) => ({ ...now, view: nativeEvent.layout.height }))}
              onContentSizeChange={(_, content) => setHeights((now) => ({ ...now, content }))}
            >
              {props.children}
              {flatListProps && <Rows {...flatListProps} />}
            </ScrollView>
          )}
        </View>
        <View {...(scrolls ? handlers : undefined)} style={[styles.top, styles.draggable]}>
          <View testID="bottom-slide-sheet-handle" style={[styles.handle, { backgroundColor: colors.neutral }]} />
        </View>
      </View>
      {props.FloatingComponent && (
        <View style={[styles.floating, { bottom: coveredHeight }]}>{props.FloatingComponent}</View>
      )}
    </>
  );
}

/** A few rows, which give the sheet their height. */
const Rows = <Item,>(props: PagedListProps<Item>) => {
  // Draws all rows at once, so it suits short data only. A separator goes before each row but the
  // first: three rows have two.
  const { data, renderItem, keyExtractor = keyOf, ItemSeparatorComponent: Separator } = props;
  return data.map((item, index) => (
    <Fragment key={keyExtractor(item, index)}>
      {Separator && index > 0 && <Separator />}
      {renderItem({ item, index })}
    </Fragment>
  ));
};

/**
 * The top padding of `content` equals the height of `top`, which lies over it, so the strip for
 * dragging covers no content at rest. Change both together.
 */
const styles = StyleSheet.create({
  panel: {
    maxHeight: "100%",
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: "hidden",
    boxShadow: "0 7px 30px #000000b3",
    transitionProperty: "transform",
  },
  slidingIn: { animationKeyframes: { from: { transform: "translateY(100%)" } } },
  androidBorder: { borderWidth: 0.5, borderBottomWidth: 0 },
  // The browser must not take the drag for its own.
  draggable: { touchAction: "none", userSelect: "none" },
  content: { flexShrink: 1, paddingTop: 25 },
  top: { position: "absolute", top: 0, left: 0, right: 0, height: 25, alignItems: "center" },
  handle: { width: 45, height: 6, marginVertical: 4, borderRadius: 3 },
  floating: { position: "absolute", left: 0, right: 0 },
});
