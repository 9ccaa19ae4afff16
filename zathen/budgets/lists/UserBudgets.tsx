import { useCallback, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { BudgetSectionList, UserBudgetCell, ZeroStateBudget } from "~/app/core/components";
import { USER_BUDGET_CELL_FRAGMENT } from "~/app/core/fragments";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery, useRefetchOnReturn } from "~/app/core/graphql";
import { useBudgetOpener } from "~/app/core/hooks";
import { formatBudgetSelectorSections, isDefined } from "~/app/core/services";
import type { UserBudgetCellFragment } from "~/generated/api";
import { SearchBar } from "~/lumbrel/src";

export const GET_USER_BUDGETS_QUERY = gql<"GetUserBudgetsQuery">`
  query GetUserBudgetsQuery($first: Int = 25, $cursor: String, $searchText: String) {
    currentUser {
      id
      budgets(first: $first, after: $cursor, search: $searchText, includeGroups: true) {
        edges {
          node {
            id
            ...UserBudgetCellFragment
          }
        }
        pageInfo {
          ...PageInfoFragment
        }
      }
    }
  }
  ${USER_BUDGET_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The budgets that the user is in, with what they can spend from each. */
export function UserBudgets() {
  const [searchText, setSearchText] = useState("");
  const { data, loading, ErrorComponent, ...result } = useQuery(GET_USER_BUDGETS_QUERY, {
    fetchPolicy: "cache-and-network",
    variables: { searchText },
  });
  const { edges, pageInfo } = data?.currentUser?.budgets ?? {};
  const sections = useMemo(
    () => formatBudgetSelectorSections((edges ?? []).map(({ node }) => node).filter(isDefined)),
    [edges],
  );
  const paging = usePagedList("currentUser.budgets", pageInfo, result);
  useRefetchOnReturn(result.reload);

  const openBudget = useBudgetOpener();
  const renderItem = useCallback(
    ({ item }: { item: UserBudgetCellFragment }) => <UserBudgetCell budget={item} onPress={openBudget(item)} />,
    [openBudget],
  );
  return (
    <View style={styles.fill}>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="your budgets" />
      <BudgetSectionList
        {...paging}
        sections={sections}
        renderItem={renderItem}
        loading={loading}
        ErrorComponent={ErrorComponent}
        searchText={searchText}
        nothingYet={<ZeroStateBudget />}
        testID="your budgets list"
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
