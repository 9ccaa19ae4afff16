import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { DEFAULT_TAG_VALUES_FRAGMENT } from "~/app/core/tags";
import {
  InfiniteSectionList,
  LoadingIndicator,
  NavigationButton,
  StyledText,
  useTheme,
  ZeroState,
} from "~/lumbrel/src";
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

const keyOf = ({ tagType }: DefaultTagValue) => tagType?.id ?? "";

/** What somebody's new purchases are filled in with, field by field. */
export function TransactionDefaults() {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const { data, loading, refetch, ErrorComponent } = useQuery(TRANSACTION_DEFAULTS_QUERY, {
    fetchPolicy: "network-only",
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const user = data?.currentUser;
  const defaults = (user?.defaultTagValues ?? []).filter(({ tagType }) => tagType?.isGlobal);
  if (loading && !data) return <LoadingIndicator size="large" />;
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
        ListEmptyComponent={ErrorComponent ?? ZeroState.Transactions}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
