/*
 * Shows a company's statements as an endless list, filtered by kind, with a picker above it to
 * change the kind. The filter is state of the list and a variable of the query, so choosing
 * another kind asks the server again. While that answer is on its way, the picker keeps its
 * choices from the previous one but the rows do not stay. A press on a row opens that statement by
 * its id.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { TrackStatementEvents } from "~/app/core/analytics";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { useScrollToTopFlatList } from "~/app/core/screenHooks";
import type { StatementType } from "~/generated/api";
import {
  FormattedCurrency,
  InfiniteFlatList,
  ListItem,
  PickerInputField,
  StyledText,
  Tag,
  Text,
  useTheme,
  ValueAlignment,
  ZeroState,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { formatDays } from "./statementDays";
import { typeNames, typeOfCycle } from "./statementTypes";

/**
 * The node can be of any type, hence the spread on Company. The filters come along with each page
 * of statements, so the picker needs no request of its own.
 */
export const GET_ALL_FILTER_STATEMENTS_QUERY = gql<"GetAllFilterStatementsQuery">`
  query GetAllFilterStatementsQuery($companyId: ID!, $cursor: String, $first: Int = 50, $filter: StatementType) {
    node(id: $companyId) {
      id
      ... on Company {
        statementInformation {
          statementFilters
        }
        allStatements(first: $first, after: $cursor, filter: $filter) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              beginDate
              endDate
              balance
              companyProgram {
                id
                readableNetworkName
              }
            }
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

type StatementsProps = { companyId: string; billingFrequency?: string | null };

/** The company's statements of one kind, the newest first. */
export function Statements({ companyId, billingFrequency }: StatementsProps) {
  const list = useScrollToTopFlatList();
  // The starting kind is worked out from the billing frequency on the first render only. A
  // frequency that changes or arrives later doesn't move the filter, which also means it can't
  // undo a choice somebody has made.
  const [filter, setFilter] = useState<StatementType | undefined>(() => typeOfCycle(billingFrequency));
  const {
    record: company,
    instead,
    ...result
  } = useRecord(GET_ALL_FILTER_STATEMENTS_QUERY, "Company", { variables: { companyId, filter } });
  const { allStatements } = company ?? {};
  // The choice stays in sight while it is followed.
  const before = result.previousData?.node;
  // After a change of filter the record is missing until the new answer comes, and without this
  // fallback the picker would vanish for that time. The check of __typename narrows the earlier
  // node to a company, as only that type has filters.
  const known = company ?? (before?.__typename === "Company" ? before : undefined);
  const filters = known?.statementInformation?.statementFilters ?? [];
  const paging = usePagedList("node.allStatements", allStatements?.pageInfo, result);
  // Taken from the current answer alone and not from `known`, so rows of the former kind never
  // stand under the new choice.
  const statements = (allStatements?.edges ?? []).flatMap(({ node }) => node ?? []);
  // An empty list means two things: with a company there really are no statements of this kind,
  // without one the answer is still missing or failed and `instead` is shown. The header stays in
  // both cases, so the kind can still be changed.
  return (
    <InfiniteFlatList
      {...paging}
      ref={list}
      testID="statements scrollview"
      data={statements}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={<StatementsHeader {...{ filter, filters, setFilter }} hasRows={statements.length > 0} />}
      ListEmptyComponent={company ? <NoStatements filter={filter} /> : instead}
      renderItem={({ item: { id, beginDate, endDate, balance, companyProgram } }) => (
        <ListItem.Normal
          title={<StyledText.BodyMedium>{formatDays({ beginDate, endDate })}</StyledText.BodyMedium>}
          subtitle={
            <View style={styles.tag}>
              <Tag.Primary outline text={companyProgram?.readableNetworkName ?? ""} />
            </View>
          }
          value={
            <Text.AmountSummary>
              <FormattedCurrency value={balance} />
            </Text.AmountSummary>
          }
          valueAlignment={ValueAlignment.Top}
          onPress={() => {
            // The event takes a text, so a statement without a begin date is reported with an
            // empty one.
            TrackStatementEvents.Single({ dateOfStatement: beginDate ?? "" });
            openScreen("StatementDetailsScreen", { selectedStatementId: id });
          }}
        />
      )}
    />
  );
}

type StatementsHeaderProps = {
  filter?: StatementType;
  filters: readonly StatementType[];
  /**
   * Handed through the navigation parameters to the selector screen, which calls it with the
   * chosen kind. That sets the state in Statements and with it the query's variable.
   */
  setFilter(filter: StatementType): void;
  /**
   * The column titles only make sense above rows, so they are left out while the list is empty.
   */
  hasRows: boolean;
};

function StatementsHeader({ filter, filters, setFilter, hasRows }: StatementsHeaderProps) {
  const { colors } = useTheme();
  // The picker appears only if there is something else to choose. With filters [A] and A selected
  // it is hidden; with [A, B] it is shown, and so it is with [A] and nothing selected. An empty
  // list of filters hides it too.
  return (
    <View style={{ backgroundColor: colors.alternateBackground }}>
      {filters.some((kind) => kind !== filter) && (
        <PickerInputField
          label="View by"
          placeholder="Select"
          value={filter && typeNames[filter]}
          hideSeparator
          onPress={() =>
            openScreen("StatementFilterSelector", {
              statementFilters: filters,
              selectedStatementFilter: filter,
              onSelectedStatementFilter: setFilter,
            })
          }
        />
      )}
      {hasRows && (
        <View style={styles.columns}>
          <Text.ListHeader>Date range</Text.ListHeader>
          <Text.ListHeader>Balances</Text.ListHeader>
        </View>
      )}
    </View>
  );
}

function NoStatements({ filter }: { filter?: StatementType }) {
  // The space belongs to the word, so the sentences read well without a filter too. A type name
  // "Monthly" gives "Your first monthly statement will be arriving soon.", no filter gives "Your
  // first statement will be arriving soon."
  const kind = filter ? `${typeNames[filter].toLowerCase()} ` : "";
  return (
    <ZeroState.Custom
      image={<Picture name="spot_document_single" width={200} height={180} />}
      title={`Your first ${kind}statement will be arriving soon.`}
      subText={`Your ${kind}statements will appear at the end of your first ${kind}billing cycle.`}
    />
  );
}

const styles = StyleSheet.create({
  tag: { alignItems: "flex-start", paddingTop: 4 },
  columns: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: 16,
    justifyContent: "space-between",
    paddingHorizontal: 24,
    paddingVertical: 8,
  },
});
