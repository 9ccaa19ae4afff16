/*
 * Loads and draws one top list: a header, then a row for each entry of the report. The card
 * decides what is compared, and asked decides which purchases count, so the same component serves
 * both the page and the sheet of a single row. Budget cards also fetch the budgets' lineage in the
 * same query, from which the rows get their subtitles. Deleting and pressing are handed to the
 * callbacks, and without these the card is for reading alone.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { groupPath } from "~/app/core/budgets";
import { Panel } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { TopSpendReportAggregateType } from "~/app/core/schemaEnums";
import type { SpendInsightsCarouselCardQuery } from "~/generated/api";
import {
  Divider,
  formatUsCurrency,
  IconButton,
  ListItem,
  OrvaneIcons,
  StyledText,
  Text,
  ZeroState,
} from "~/lumbrel/src";
import type { AskedReport } from "../report/SpendReport";
import { type CarouselCard, type CarouselCardRow, cardPlace } from "./cards";

/**
 * The variables passed below leave out $first, so its default of 10 sets the length of the list.
 * The alias reportId gives the entries the field names of CarouselCardRow.
 */
export const SPEND_INSIGHTS_CAROUSEL_CARD_QUERY = gql<"SpendInsightsCarouselCardQuery">`
  query SpendInsightsCarouselCardQuery(
    $aggregateType: TopSpendReportAggregateType!
    $aggregateTagTypeId: ID
    $budgetIds: [ID]
    $cardIds: [ID]
    $companyId: ID!
    $dateStart: UnixTime!
    $dateEnd: UnixTime!
    $first: Int = 10
    $merchants: [String]
    $tagTypeIds: [ID]
    $tagValueIds: [ID]
    $userIds: [ID]
    $fetchBudgets: Boolean!
  ) {
    currentUser @include(if: $fetchBudgets) {
      id
      company {
        id
        budgets(first: 100, budgetIds: $budgetIds) {
          edges {
            node {
              id
              lineage {
                id
                name
              }
            }
          }
        }
      }
    }
    topSpendReport(
      aggregateType: $aggregateType
      aggregateTagTypeId: $aggregateTagTypeId
      budgetIds: $budgetIds
      cardIds: $cardIds
      companyId: $companyId
      dateStart: $dateStart
      dateEnd: $dateEnd
      first: $first
      merchants: $merchants
      spendTypes: [TRANSACTION]
      tagTypeIds: $tagTypeIds
      tagValueIds: $tagValueIds
      userIds: $userIds
    ) {
      reportId: aggregateId
      aggregateName
      total
    }
  }
`;

type CardProps = {
  card: CarouselCard;
  asked: AskedReport;
  /**
   * Called with the card's id. The button for it appears only if the card is deletable as well, so
   * built-in cards have none even where this is given.
   */
  onCardDelete?(id: string): void;
  /** Without it the rows are only looked at. */
  onRowPress?(card: CarouselCard, row: CarouselCardRow): void;
};

const { BUDGET, CUSTOM_TAG } = TopSpendReportAggregateType;

/** The ten on which the most was spent. */
export function SpendInsightsCarouselCard({ card, asked, onCardDelete, onRowPress }: CardProps) {
  // The field's id goes along only for a card that compares a custom field, where the card's id is
  // the field's. Built-in cards use the aggregate type as their id, which names no field.
  const { data, instead } = useQuery(SPEND_INSIGHTS_CAROUSEL_CARD_QUERY, {
    variables: {
      ...asked,
      aggregateType: card.aggregateType,
      aggregateTagTypeId: card.aggregateType === CUSTOM_TAG ? card.id : undefined,
      fetchBudgets: card.aggregateType === BUDGET,
    },
    errorPolicy: "all", // the report may be missing while the budgets are there
    needs: ["total"],
  });
  // Null entries are dropped, but a missing report stays undefined and isn't turned into an empty
  // list. The two are drawn differently: undefined shows the hook's substitute, and [] shows the
  // empty state.
  const rows = data?.topSpendReport?.flatMap((row) => row ?? []);
  return (
    <Panel style={styles.card}>
      <View style={styles.header}>
        <Text.SectionHeader numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {card.title}
        </Text.SectionHeader>
        {card.isDeletable && onCardDelete && (
          <IconButton
            Icon={OrvaneIcons.Close}
            iconSize={22}
            accessibilityLabel="Close icon"
            onPress={() => onCardDelete(card.id)}
          />
        )}
      </View>
      {!rows && instead}
      {rows?.map(({ reportId, aggregateName, total }, index) => {
        // Fills the gaps once, so that whoever gets the pressed row needn't deal with a null name
        // or total. The empty name is kept in the row, and only the title shows a dash for it.
        const row = { reportId, aggregateName: aggregateName ?? "", total: total ?? 0 };
        // What has no id can't be asked for: nothing would be found, or everything.
        const isPressable = onRowPress && reportId;
        // Entries without an id take their position as key, since null would give several of them
        // the same one.
        return (
          <Fragment key={reportId ?? index}>
            {index > 0 && <Divider />}
            <ListItem.Normal
              zero
              title={row.aggregateName || "—"}
              subtitle={groupsOf(reportId, data)}
              value={<StyledText.BodyMediumEmphasis>{formatUsCurrency(row.total)}</StyledText.BodyMediumEmphasis>}
              onPress={isPressable ? () => onRowPress(card, row) : undefined}
            />
          </Fragment>
        );
      })}
      {rows?.length === 0 && (
        <View style={styles.nothing}>
          <ZeroState.Insights />
        </View>
      )}
    </Panel>
  );
}

/** The groups around a budget. */
function groupsOf(id: string | null, data: SpendInsightsCarouselCardQuery | undefined): string | undefined {
  // On cards that don't compare budgets the query skips currentUser, so the list falls back to
  // empty and the row has no subtitle.
  const { edges = [] } = data?.currentUser?.company?.budgets ?? {};
  // The query reads at most 100 budgets. A row whose budget isn't among them is still listed, just
  // without its groups. A null id stops here before the search.
  const budget = id && edges.find(({ node }) => node?.id === id)?.node;
  // An empty path becomes undefined too, so that the row gets no subtitle at all instead of a
  // blank one.
  return (budget && groupPath(budget)) || undefined;
}

const styles = StyleSheet.create({
  card: { ...cardPlace },
  header: { flexDirection: "row", alignItems: "center", height: 48, paddingLeft: 24, paddingRight: 8 },
  title: { flex: 1 },
  nothing: { margin: 24 },
});
