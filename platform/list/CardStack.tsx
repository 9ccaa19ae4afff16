import {
  type ComponentType,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
} from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { ListProps } from "./List";
import { PullToRefresh } from "./PullToRefresh";
import { useEndReached } from "./useEndReached";

type CardStackProps<Card> = Pick<ListProps<Card>, "onEndReached" | "onRefresh" | "refreshing" | "testID"> & {
  data: readonly Card[];
  /** Must keep its identity between renders, or every card is drawn again. */
  renderCard(card: Card): ReactElement;
  /** How far a card lies below the one before. */
  step: number;
  /** One more, in front of all others. */
  lastCard?: ReactElement;
  /** How high the one in front is, which is seen whole. */
  lastHeight: number;
  PageFailedComponent?: ComponentType<{ onRetry(): void }>;
  ref?: Ref<ScrollView>;
};

/** How far the edges of gathered cards lie apart. Of many, most lie in the same place. */
const edgeStep = 8;

/**
 * Cards as they look out of a wallet: each lies over the lower part of the one before, and those that are scrolled away
 * gather at both ends. The browser holds them there by itself, so that nothing has to run while they move.
 */
export function CardStack<Card extends { id: string }>(props: CardStackProps<Card>) {
  const { data, renderCard, step, lastCard, lastHeight, PageFailedComponent } = props;
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(props.ref, () => scrollView.current as ScrollView, []);
  const { end, hasPageFailed, retryPage } = useEndReached(scrollView, props.onEndReached);

  const count = data.length + (lastCard ? 1 : 0);
  const placeAt = (index: number) => ({
    step,
    top: 10 + edgeStep * Math.min(index, 3),
    bottom: 14 + edgeStep * Math.min(count - 1 - index, 2),
  });
  return (
    <PullToRefresh onRefresh={props.onRefresh} refreshing={props.refreshing ?? false}>
      <ScrollView
        ref={scrollView}
        testID={props.testID}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: lastHeight - step }]}
      >
        {data.map((card, index) => (
          <CardPlace
            key={card.id}
            {...placeAt(index)}
            card={card}
            render={renderCard as (card: object) => ReactElement}
          />
        ))}
        {lastCard && <Place {...placeAt(count - 1)}>{lastCard}</Place>}
        <View ref={end} />
        {hasPageFailed && PageFailedComponent && <PageFailedComponent onRetry={retryPage} />}
      </ScrollView>
    </PullToRefresh>
  );
}

type PlaceProps = {
  step: number;
  /** How far below the upper end of the view the card's upper edge stays at least, and how far above the lower end. */
  top: number;
  bottom: number;
  children?: ReactNode;
};

/** It has no height of its own, so that both limits are those of the card's upper edge. */
const Place = ({ step, top, bottom, children }: PlaceProps) => (
  <View style={[styles.place, { top, bottom, marginBottom: step }]}>{children}</View>
);

type CardPlaceProps = PlaceProps & { card: object; render(card: object): ReactElement };

const CardPlace = memo(({ card, render, ...place }: CardPlaceProps) => <Place {...place}>{render(card)}</Place>);

const styles = StyleSheet.create({
  // A few cards lie at the lower end.
  content: { flexGrow: 1, justifyContent: "flex-end", paddingTop: 10 },
  // React Native's own type lacks the browser's "sticky".
  place: { position: "sticky" as "relative", height: 0 },
});
