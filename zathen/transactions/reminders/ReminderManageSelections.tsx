/*
 * Shows three groups of purchases, those selected, those left out and those that can't be chosen,
 * and keeps a draft of the selection while rows are ticked. The groups come from the props and the
 * ticks from the draft, which is why a row doesn't move when it is toggled. Searching narrows the
 * rows but leaves the draft alone. Done hands the draft to the caller and goes back, while Cancel
 * only goes back, so the draft is lost.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { type TransactionCellModel, TransactionStatusTag } from "~/app/core/transactions";
import {
  Avatar,
  AvatarSize,
  formatUsCurrency,
  InfiniteSectionList,
  ListItem,
  NavigationButton,
  NextPart,
  partsLine,
  SearchBar,
  StyledText,
  ValueAlignment,
  ZeroState,
} from "~/lumbrel/src";
import { dateRange } from "../dateRange";

type Transactions = readonly TransactionCellModel[];

type ReminderManageSelectionsProps = {
  currentUserId: string;
  /** Those that nobody can be reminded of. */
  transactions: Transactions;
  /**
   * Those selected when the screen opens. They fill the first group and are the draft's starting
   * value.
   */
  nudgeableTransactions: Transactions;
  unselectedTransactions: Transactions;
  /**
   * Gets the whole new selection, not just what changed.
   */
  refetchNudgeableTransactions(selected: Transactions): void;
};

const idsOf = (transactions: Transactions) => transactions.map(({ id }) => id);

/**
 * The check for length matters because Math.min and Math.max of nothing give Infinity and
 * -Infinity.
 */
function datesOf(transactions: Transactions): string {
  const days = transactions.map(({ date }) => date);
  return days.length ? dateRange(Math.min(...days), Math.max(...days)) : "";
}

/**
 * Expects searchText to be trimmed and in lower case already. Amounts are in cents and compared as
 * plain decimals: 125000 becomes "1250.00", which "1250" finds but "1,250" doesn't. A zero amount
 * becomes an empty text, so searching for "0.00" won't find it by its amount. An empty search
 * matches everything.
 */
function has({ cleanedMerchantName, spenderName, amount }: TransactionCellModel, searchText: string): boolean {
  const names = [cleanedMerchantName, spenderName].map((name) => name.trim().toLowerCase());
  return [...names, amount ? (amount / 100).toFixed(2) : ""].some((text) => text.includes(searchText));
}

/** Lets somebody choose which purchases a reminder is about. Rows stay in their places, whatever is chosen. */
export function ReminderManageSelections({
  currentUserId,
  transactions: conflicted,
  nudgeableTransactions: given,
  unselectedTransactions: unselected,
  refetchNudgeableTransactions,
}: ReminderManageSelectionsProps) {
  const { goBack } = useCoreNavigation();
  // The props only seed this state. Later changes to them would alter the groups but not the
  // ticks.
  const [selected, setSelected] = useState(given);
  const [searchText, setSearchText] = useState("");
  const selectedIds = idsOf(selected);

  // Works from the previous state, so that quick presses on several rows don't overwrite each
  // other.
  const toggle = (transaction: TransactionCellModel) =>
    setSelected((before) => {
      // If removing the id made the list shorter, the purchase was selected and is now out.
      // Otherwise it is added at the end: from a and b, toggling b leaves a, and toggling c gives
      // a, b, c.
      const others = before.filter(({ id }) => id !== transaction.id);
      return others.length < before.length ? others : [...before, transaction];
    });
  const finish = () => {
    refetchNudgeableTransactions(selected);
    goBack();
  };
  const search = searchText.trim().toLowerCase();
  // Groups left empty by the search are dropped with their headings, and when none remain the list
  // shows its empty state. A ticked row that the search hides still counts in the title and is
  // still handed over by Done.
  const sections = [
    { key: "SELECTED TRANSACTIONS", data: given },
    { key: "UNSELECTED TRANSACTIONS", data: unselected },
    { key: "CONFLICTED TRANSACTIONS", data: conflicted },
  ]
    .map(({ key, data }) => ({ key, data: data.filter((transaction) => has(transaction, search)) }))
    .filter(({ data }) => data.length > 0);
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title={`${selected.length} selected`}
        subtitle={datesOf(selected)}
        LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
        RightComponent={
          <NavigationButton.Done disabled={!selected.length || isEqual(selectedIds, idsOf(given))} onPress={finish} />
        }
      />
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} />
      <InfiniteSectionList<TransactionCellModel>
        useVessraStyle
        sections={sections}
        renderItem={({ item }) => (
          <ReminderRow
            transaction={item}
            currentUserId={currentUserId}
            checked={selectedIds.includes(item.id)}
            toggle={toggle}
          />
        )}
        ListEmptyComponent={ZeroState.Search}
      />
    </View>
  );
}

type ReminderRowProps = {
  transaction: TransactionCellModel;
  currentUserId: string;
  checked: boolean;
  toggle(transaction: TransactionCellModel): void;
};

/**
 * The checkbox and the row itself do the same thing. A purchase that can't be nudged is disabled,
 * so it never gets into the draft from here.
 */
function ReminderRow({ transaction, currentUserId, checked, toggle }: ReminderRowProps) {
  const { cleanedMerchantName, spenderName, userAvatar, amount, isNudgeable, statusTagData } = transaction;
  const choose = () => toggle(transaction);
  return (
    <ListItem.Normal
      multiSelect
      checked={checked}
      onChecked={choose}
      onPress={choose}
      disabled={!isNudgeable}
      hasBackgroundColor={checked && isNudgeable}
      title={cleanedMerchantName}
      subtitle={
        <View style={partsLine}>
          <View style={styles.spender}>
            <Avatar.UserAvatar user={userAvatar} size={AvatarSize.Small} />
            <StyledText.BodySmall numberOfLines={1} style={styles.name}>
              {spenderName}
            </StyledText.BodySmall>
          </View>
          <NextPart>
            <TransactionStatusTag currentUserId={currentUserId} data={statusTagData} />
          </NextPart>
        </View>
      }
      value={formatUsCurrency(amount)}
      valueAlignment={ValueAlignment.Top}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spender: { flexDirection: "row", alignItems: "center", flexShrink: 1, maxWidth: "100%" },
  name: { flexShrink: 1, marginLeft: 8 },
});
