/*
 * Lists the signed-in user's default values for the global fields, one cell for each. The query's
 * refetch serves both the pull to refresh and the cells, which get it together with the user's id.
 * With no rows, the list shows its zero state if an answer has come, and otherwise what useQuery
 * gives to show instead.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { DEFAULT_TAG_VALUES_FRAGMENT } from "~/app/core/tags";
import { InfiniteSectionList, NavigationButton, StyledText, useTheme, ZeroState } from "~/lumbrel/src";
import { type DefaultTagValue, TransactionDefaultCell } from "./TransactionDefaultCell";

export const TRANSACTION_DEFAULTS_QUERY = gql<"TransactionDefaultsQuery">`
  query TransactionDefaultsQuery {
    currentUser {
      id
      ...DefaultTagValuesFragment
    }
  }
  ${DEFAULT_TAG_VALUES_FRAGMENT}
`;

/**
 * The fallback is there for the types: entries without a tag type are filtered out before they
 * become rows.
 */
const keyOf = ({ tagType }: DefaultTagValue) => tagType?.id ?? "";

/** What somebody's new purchases are filled in with, field by field. */
export function TransactionDefaults() {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const { data, refetch, instead } = useQuery(TRANSACTION_DEFAULTS_QUERY);
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const user = data?.currentUser;
  // An entry without a tag type yields undefined here and is dropped with those that aren't
  // global. Without data the result is an empty array, never undefined, so the sections below
  // become empty and ListEmptyComponent takes over.
  const defaults = (user?.defaultTagValues ?? []).filter(({ tagType }) => tagType?.isGlobal);
  return (
    <View style={styles.screen}>
      <SubPageHeader title="Transaction defaults" LeftComponent={<NavigationButton.Done onPress={goBack} />} />
      <StyledText.BodySmall style={{ padding: spacing.spacing3x }}>
        {customText.transactions.transactionDefaultsHeaderDescription}
      </StyledText.BodySmall>
      <InfiniteSectionList
        sections={defaults.length ? [{ key: "Global", data: defaults }] : []}
        keyExtractor={keyOf}
        renderItem={({ item }) => <TransactionDefaultCell tagInfo={item} userId={user?.id ?? ""} refetch={refetch} />}
        onRefresh={onRefresh}
        refreshing={refreshing}
        ListEmptyComponent={data ? ZeroState.Transactions : instead}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
