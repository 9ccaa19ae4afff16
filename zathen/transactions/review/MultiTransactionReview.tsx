/*
 * Shows the selected purchases with their number, total and dates, and collects an optional reply
 * before a decision on all of them. The rows and the total come from the models passed in, and
 * only the dates are asked of the backend. Approve and deny both open the same confirmation
 * screen, with the reply and the selection. Nothing is approved or denied here.
 */
import { sumBy } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ApproveDenyButton } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { TransactionCellModel } from "~/app/core/transactions";
import {
  FormattedCurrency,
  InfiniteSectionList,
  NavigationButton,
  PageAmount,
  SectionHeader,
  Text,
  useVessraTheme,
} from "~/lumbrel/src";
import { dateRange } from "../dateRange";
import { countOf } from "./countOf";
import { MultiTransactionReviewDetailCell } from "./MultiTransactionReviewDetailCell";

/**
 * Asks only for the two ends of the period, since the rest is in the selection already.
 */
export const GET_MULTI_TRANSACTION_SUMMARY = gql<"GetMultiTransactionSummary">`
  query GetMultiTransactionSummary($filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        transactionBulk {
          summary(filters: $filters) {
            unlockedTransactionsStartDate
            unlockedTransactionsEndDate
          }
        }
      }
    }
  }
`;

/**
 * Gives the text for the summary at the top of the list. It doesn't hold the page back: the rows
 * and the total are there while the query is still running.
 */
function useDateRange(transactions: readonly TransactionCellModel[]): string {
  const transactionIds = transactions.map(({ id }) => id);
  const { data } = useQuery(GET_MULTI_TRANSACTION_SUMMARY, { variables: { filters: { transactionIds } } });
  // The empty object covers loading, failure and a user without a company, so dateRange may get
  // undefined for both ends.
  const { unlockedTransactionsStartDate: start, unlockedTransactionsEndDate: end } =
    data?.currentUser?.company?.transactionBulk?.summary ?? {};
  return dateRange(start, end);
}

/**
 * Kept outside the component, as is keyOf, so that the list gets the same functions on each
 * render, such as after every letter of the reply.
 */
const renderRow = ({ item }: { item: TransactionCellModel }) => <MultiTransactionReviewDetailCell transaction={item} />;
/**
 * Keys come from the position, not the id. That suits a selection that is fixed while the screen
 * is open; if rows could be removed or reordered, keys would pass from one purchase to another.
 */
const keyOf = (_: TransactionCellModel, index: number) => `item-${index}`;

type MultiTransactionReviewParams = { selectedTransactions: readonly TransactionCellModel[] };

/** Lets somebody look at what they have selected before they approve or deny all of it. */
export function MultiTransactionReview({ selectedTransactions }: MultiTransactionReviewParams) {
  const { colors } = useVessraTheme();
  const { goBack } = useCoreNavigation();
  // Held here and not on the confirmation screen, so the text is still there when somebody returns
  // without confirming.
  const [reply, setReply] = useState("");
  const dates = useDateRange(selectedTransactions);
  // Adds up the whole selection, so 1250 and 300 give 1550, and an empty selection gives 0. The
  // same figure appears in the summary and in the section heading.
  const total = sumBy(selectedTransactions, ({ amount }) => amount);
  // Returns a handler, so calling confirm(true) while rendering opens nothing yet. It is made anew
  // on each render and therefore carries the latest reply. The confirmation gets goBack as
  // onConfirm, which lets it close this screen too.
  const confirm = (approve: boolean) => () =>
    openScreen("multiTransactionReviewConfirmation", { approve, reply, selectedTransactions, onConfirm: goBack });
  return (
    <View style={styles.fill}>
      <SubPageHeader LeftComponent={<NavigationButton.Back onPress={goBack} />} title="Review" />
      <InfiniteSectionList
        useVessraStyle
        sections={[{ key: `TRANSACTIONS (${selectedTransactions.length})`, data: selectedTransactions }]}
        keyExtractor={keyOf}
        renderItem={renderRow}
        renderSectionHeader={({ section }) => (
          <SectionHeader
            useVessraStyle
            label={section.key}
            rightContent={
              <Text.BodyStandard>
                <FormattedCurrency value={total} />
              </Text.BodyStandard>
            }
          />
        )}
        ListHeaderComponent={
          <View style={[styles.summary, { backgroundColor: colors.alternateBackground }]}>
            <Text.BodyEmphasis>{countOf(selectedTransactions)}</Text.BodyEmphasis>
            <PageAmount value={total} />
            <Text.BodyStandard testID="transaction date">{dates}</Text.BodyStandard>
          </View>
        }
      />
      <ApproveDenyButton reply={reply} onChangedReply={setReply} onApprove={confirm(true)} onDeny={confirm(false)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, summary: { alignItems: "center", paddingVertical: 24, gap: 4 } });
