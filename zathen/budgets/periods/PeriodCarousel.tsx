/*
 * Shows one page per period in a pager whose height follows the page in view. The caller owns
 * shownId: a swipe reports the new id through onShow, and a changed shownId moves the pager. It
 * has to be the id of one of the periods, as findIndex otherwise gives -1 for the page.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { platformVariant } from "~/platform/device";
import { movingTime } from "~/platform/motion";
import { type PagerHandle, PagerView } from "~/platform/PagerView";

type PeriodCarouselProps = {
  periods: { id: string; page: ReactNode }[];
  shownId: string;
  onShow(id: string): void;
  isLocked?: boolean;
};

/** Periods side by side, as high as the one in view. */
export function PeriodCarousel({ periods, shownId, onShow, isLocked }: PeriodCarouselProps) {
  const pager = useRef<PagerHandle>(null);
  // Kept by id rather than by position, so a measured height stays with its period when the list
  // changes.
  const [heights, setHeights] = useState<{ [id: string]: number }>({});
  const index = periods.findIndex(({ id }) => id === shownId);
  // Needed for changes from outside, such as a caret.
  useEffect(() => pager.current?.setPage(index), [index]);
  return (
    <PagerView
      // The arrow keys turn what holds nothing else to reach.
      tabIndex={0}
      role="group"
      accessibilityLabel="Budget periods"
      testID="periods"
      ref={pager}
      initialPage={index}
      onPageSelected={(page) => onShow(periods[page]!.id)}
      scrollEnabled={!isLocked}
      style={{
        flexGrow: 0,
        flexBasis: heights[shownId] ?? "auto",
        transitionProperty: "flex-basis",
        transitionDuration: `${platformVariant() === "ios" ? movingTime(300) : 0}ms`,
      }}
    >
      {periods.map(({ id, page }) => (
        <View
          key={id}
          onLayout={({ nativeEvent }) => {
            const { height } = nativeEvent.layout;
            // A height of 0 is no measurement. For an unchanged height the same object goes back,
            // so React has no new state to render.
            if (height) setHeights((known) => (known[id] === height ? known : { ...known, [id]: height }));
          }}
        >
          {page}
        </View>
      ))}
    </PagerView>
  );
}
