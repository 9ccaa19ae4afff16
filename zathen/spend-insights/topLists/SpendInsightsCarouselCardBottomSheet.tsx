/*
 * Opens over the page for one pressed row and shows its total, then the other top lists counted
 * for that row alone. The page's variables are narrowed to the row once, and the same result feeds
 * both the summary query and every list in the carousel, so all figures speak of the same
 * purchases. Leaving for a person or a budget goes through the sheet's dismissal first.
 */
import { useCallback, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { TopSpendReportAggregateType } from "~/app/core/schemaEnums";
import { BottomSheet, IconButton, OrvaneIcons, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";
import { Carousel } from "~/platform/Carousel";
import { useWindowSize } from "~/platform/windowSize";
import { getCarouselCardDrillInDates, type SpendInsightsTimePeriod } from "../periods";
import { SpendInsightsAggregates } from "../report/SpendInsightsAggregates";
import type { AskedReport } from "../report/SpendReport";
import { narrowedTo } from "../reportFilters";
import type { CarouselCard, CarouselCardRow } from "./cards";
import { SpendInsightsCarouselCard } from "./SpendInsightsCarouselCard";

export const SPEND_INSIGHTS_CAROUSEL_CARD_DRILL_IN_QUERY = gql<"SpendInsightsCarouselCardDrillInQuery">`
  query SpendInsightsCarouselCardDrillInQuery(
    $budgetIds: [ID]
    $cardIds: [ID]
    $companyId: ID!
    $dateStart: UnixTime!
    $dateEnd: UnixTime!
    $merchants: [String]
    $tagTypeIds: [ID]
    $tagValueIds: [ID]
    $userIds: [ID]
  ) {
    spendSummaryReport(
      budgetIds: $budgetIds
      cardIds: $cardIds
      companyId: $companyId
      dateStart: $dateStart
      dateEnd: $dateEnd
      merchants: $merchants
      spendTypes: [TRANSACTION]
      tagTypeIds: $tagTypeIds
      tagValueIds: $tagValueIds
      userIds: $userIds
    ) {
      totalSpend
    }
  }
`;

type SheetProps = {
  card: CarouselCard;
  /** The one that was pressed. */
  row: CarouselCardRow;
  /** What the page asks for. */
  asked: AskedReport;
  selectedTimePeriod: SpendInsightsTimePeriod;
  /**
   * The caller leaves out the pressed card, which would have little to compare once everything is
   * narrowed to one of its rows.
   */
  cardsToDisplay: readonly CarouselCard[];
};

/** What was spent on one row of a top list, and how that is spread over the other lists. */
export function SpendInsightsCarouselCardBottomSheet(props: SheetProps) {
  const { card, row, asked, selectedTimePeriod, cardsToDisplay } = props;
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();
  const { height } = useWindowSize();
  // Worked out on the first render and then kept, so the object stays the same and the callback in
  // OtherLists that depends on it does too. The row's own key replaces the page's: with budgetIds
  // ["a", "b"] on the page and budget "b" pressed, it is ["b"]. Spreading asked first keeps the
  // company and the dates in the type, as narrowedTo deals in filters only.
  const [narrowed] = useState(() => ({ ...asked, ...narrowedTo(asked, card, row) }));
  const { data, instead } = useQuery(SPEND_INSIGHTS_CAROUSEL_CARD_DRILL_IN_QUERY, { variables: narrowed });
  const total = data?.spendSummaryReport?.[0];
  // Gives back what dismiss returns, so that RecordButton can wait for it. It is undefined when
  // the sheet isn't mounted.
  const close = () => sheet.current?.dismiss();
  return (
    <BottomSheet ref={sheet} height={height - 110} edges={["bottom"]} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        LeftComponent={
          <IconButton
            Icon={OrvaneIcons.Close}
            iconSize={26}
            accessibilityLabel="Close icon"
            onPress={() => void close()}
          />
        }
        RightComponent={<RecordButton card={card} id={row.reportId ?? ""} close={close} />}
      />
      <ScrollView style={styles.fill}>
        <View style={styles.title}>
          <StyledText.TitleMediumEmphasis numberOfLines={1} accessibilityRole="header">
            {row.aggregateName}
          </StyledText.TitleMediumEmphasis>
          <StyledText.BodySmallItalic>
            {getCarouselCardDrillInDates(selectedTimePeriod, asked)}
          </StyledText.BodySmallItalic>
        </View>
        {total ? <SpendInsightsAggregates isDrillIn totalSpend={total.totalSpend} /> : instead}
        <OtherLists cards={cardsToDisplay} asked={narrowed} />
      </ScrollView>
    </BottomSheet>
  );
}

function OtherLists({ cards, asked }: { cards: readonly CarouselCard[]; asked: AskedReport }) {
  // Starts at the first list. Without any list there is no id to show, and the carousel isn't
  // drawn.
  const [shownId, setShownId] = useState(cards[0]?.id ?? "");
  // Neither callback is passed, so the rows here can't be pressed and no sheet opens from within a
  // sheet.
  const renderCard = useCallback(
    (card: CarouselCard) => <SpendInsightsCarouselCard card={card} asked={asked} />,
    [asked],
  );
  return cards.length > 0 && <Carousel data={cards} shownId={shownId} onShow={setShownId} renderItem={renderCard} />;
}

/**
 * The promise tells whether the sheet did close, and the button acts on that answer.
 */
type RecordButtonProps = { card: CarouselCard; id: string; close(): Promise<boolean> | undefined };

/** Leads to the row's person or budget. What else closes the sheet meanwhile goes first. */
function RecordButton({ card: { aggregateType }, id, close }: RecordButtonProps) {
  const { permittedActions } = usePermittedActions();
  // The next screen opens only after the sheet has closed. If the dismissal resolves to false, or
  // there is no sheet to dismiss, nothing is opened.
  const button = (label: string, open: () => void) => (
    <SentenceButton.Action onPress={() => void close()?.then((isClosed) => isClosed && open())}>
      {label}
    </SentenceButton.Action>
  );
  // The id is never empty for a row pressed in a top list, because rows without one can't be
  // pressed there. The fallback to an empty string at the caller merely satisfies the type.
  if (aggregateType === TopSpendReportAggregateType.USER) {
    return button("View person", () => openScreen("profileDetailsScreen", { userId: id }));
  }
  // While the permissions are unknown this is false, so the button appears once they have come.
  // Merchants and custom fields match neither case and get no button.
  if (aggregateType === TopSpendReportAggregateType.BUDGET && permittedActions?.budgetViewAll) {
    return button("View budget", () => openScreen("budgetManager", { budgetId: id }));
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 }, title: { gap: 4, paddingHorizontal: 24, paddingTop: 8 } });
