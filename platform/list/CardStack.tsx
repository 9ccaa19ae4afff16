import {
  type ComponentType,
  memo,
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import type { ListProps } from "./List";
import { PullToRefresh } from "./PullToRefresh";
import { useEndReached } from "./useEndReached";
import { useNearness, type Watch } from "./useNearness";

type CardStackProps<Card> = Pick<ListProps<Card>, "onEndReached" | "onRefresh" | "refreshing" | "testID"> & {
  data: readonly Card[];
  /** Must keep its identity between renders, or every card is drawn again. */
  renderCard(card: Card): ReactElement;
  /** How far a card lies below the one before. */
  step: ViewStyle["height"];
  /** One more, in front of all others. */
  lastCard?: ReactElement;
  /** How high the one in front is, which is seen whole. */
  lastHeight: ViewStyle["height"];
  PageFailedComponent?: ComponentType<{ onRetry(): void }>;
  ref?: Ref<ScrollView>;
};

/** At each end so many cards show their edges, this far apart. All others that gather there lie in one place. */
const edges = 3;
const edgeStep = 8;

/** On most phones no more of them are seen at once: they are drawn before the browser has told where they lie. */
const firstCards = 10;

/**
 * Cards as they look out of a wallet: each lies over the lower part of the one before, and those that are scrolled away
 * gather at both ends. The browser holds them there by itself, so that nothing has to run while they move. However many
 * there are, only those that can be seen soon are drawn.
 */
export function CardStack<Card extends { id: string }>(props: CardStackProps<Card>) {
  const { data, renderCard, step, lastCard, lastHeight, PageFailedComponent } = props;
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(props.ref, () => scrollView.current as ScrollView, []);
  const watch = useNearness(scrollView);
  const { end, hasPageFailed, retryPage } = useEndReached(watch, props.onEndReached);

  const count = data.length + (lastCard ? 1 : 0);
  const place = (index: number) => {
    const fromEnd = count - 1 - index;
    return {
      top: 10 + edgeStep * Math.min(index, edges),
      bottom: 14 + edgeStep * Math.min(fromEnd, edges - 1),
      isEdge: index < edges || fromEnd < edges,
      isFirst: index < firstCards,
      height: fromEnd === 0 ? lastHeight : step,
      watch,
    };
  };
  return (
    <PullToRefresh onRefresh={props.onRefresh} refreshing={props.refreshing ?? false}>
      <ScrollView
        ref={scrollView}
        testID={props.testID}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {data.map((card, index) => (
          <Place key={card.id} {...place(index)} card={card} render={renderCard as (card: object) => ReactElement} />
        ))}
        {lastCard && <Place {...place(count - 1)} card={lastCard} render={itself} />}
        <View ref={end} style={styles.end} />
        {hasPageFailed && PageFailedComponent && <PageFailedComponent onRetry={retryPage} />}
      </ScrollView>
    </PullToRefresh>
  );
}

const itself = (card: object) => card as ReactElement;

type PlaceProps = {
  card: object;
  render(card: object): ReactElement;
  /** How far below the upper end of the view the card's upper edge stays at least, and how far above the lower end. */
  top: number;
  bottom: number;
  /** It shows its edge wherever the stack stands. */
  isEdge: boolean;
  isFirst: boolean;
  /** Of the part that isn't covered. */
  height: ViewStyle["height"];
  watch: Watch;
};

const Place = memo(({ card, render, top, bottom, isEdge, isFirst, height, watch }: PlaceProps) => {
  const ground = useRef<View>(null);
  const [isNear, setIsNear] = useState(isFirst);
  useEffect(() => watch(ground.current!, setIsNear), [watch]);
  return (
    <>
      {(isNear || isEdge) && <View style={[styles.held, { top, bottom }]}>{render(card)}</View>}
      <View ref={ground} style={{ height }} />
    </>
  );
});

const styles = StyleSheet.create({
  // A few cards lie at the lower end.
  content: { flexGrow: 1, justifyContent: "flex-end", paddingTop: 10 },
  // It has no height, so that both limits are those of the card's upper edge. React Native's own type lacks "sticky".
  held: { position: "sticky" as "relative", height: 0, zIndex: 1 },
  end: { height: 1 },
});
