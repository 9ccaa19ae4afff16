/*
 * Joins two sources in one scrolling list: the to-dos form its header, and the alerts are its
 * rows. Each source loads and fails on its own, so one can be shown while the other reports an
 * error. Alerts pass from the query through the model and `validateAlert` before they become rows.
 */
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { InfiniteFlatList } from "~/lumbrel/src/vessra/lists/InfiniteFlatList";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { ErrorRow } from "../core/errorViews/ErrorRow";
import { gql } from "../core/graphql/gql";
import { usePagedList } from "../core/graphql/pagedList";
import { PAGE_INFO_FRAGMENT } from "../core/graphql/pageInfo";
import { useQuery } from "../core/graphql/useQuery";
import { MainPageProfileHeader } from "../core/headers/MainPageProfileHeader";
import { useScrollToTopFlatList } from "../core/screenHooks/bottomTabs";
import { AlertListItem } from "./AlertListItem";
import {
  ALERT_LIST_ITEM_FRAGMENT,
  AlertListItemFragmentToModel,
  type AlertModel,
  alertHasDetailView,
  validateAlert,
} from "./alertModel";
import { ToDos, useToDos } from "./toDos";

/**
 * The screen passes no variables, so the first request has no cursor and asks for 25 alerts.
 */
const ACTIONABLE_ALERTS_QUERY = gql<"ActionableAlertsQuery">`
  query ActionableAlertsQuery($cursor: String, $first: Int = 25) {
    currentUser {
      id
      actionableAlerts(first: $first, after: $cursor) {
        edges {
          node {
            id
            ...AlertListItemFragment
          }
        }
        pageInfo {
          ...PageInfoFragment
        }
      }
    }
  }
  ${ALERT_LIST_ITEM_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** Behind the bell: what somebody has to do, and below it what happened, the newest first. */
export function AlertsScreen() {
  const toDos = useToDos();
  const alerts = useQuery(ACTIONABLE_ALERTS_QUERY);
  // Until the data is there, the id is empty and the rows open nothing.
  const { id: userId = "", actionableAlerts } = alerts.data?.currentUser ?? {};
  const list = usePagedList("currentUser.actionableAlerts", actionableAlerts?.pageInfo, {
    ...alerts,
    // Comes after the spread to replace the query's own `refetch`: a refresh of the page has to
    // renew the to-dos as well.
    refetch: () => Promise.all([alerts.refetch(), toDos.refetch()]),
  });
  // Stays undefined until there is data, which the code below tells apart from an empty list.
  // Empty nodes drop out in `flatMap`, so [a, null, b] becomes [a, b].
  const shown = useMemo(
    () =>
      actionableAlerts?.edges
        .flatMap(({ node }) => node ?? [])
        .map(AlertListItemFragmentToModel)
        .filter(validateAlert),
    [actionableAlerts],
  );
  const scrollView = useScrollToTopFlatList();
  const renderAlert = ({ item }: { item: AlertModel }) => (
    <AlertListItem alert={item} isPressable={alertHasDetailView(item.type)} userId={userId} />
  );
  // The indicator stands only for a half that has no data and is still loading. A refresh with
  // data on the page leaves the list where it is.
  const isLoading = (!toDos.rows && toDos.loading) || (!shown && alerts.loading);
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="Notifications" hideRightAction />
      {isLoading ? (
        <LoadingIndicator size="large" />
      ) : (
        <InfiniteFlatList
          {...list}
          ref={scrollView}
          data={shown ?? []}
          renderItem={renderAlert}
          ListHeaderComponent={<Header toDos={toDos} hasAlerts={Boolean(shown?.length)} />}
          ListEmptyComponent={!shown ? alerts.instead : toDos.rows?.length === 0 ? <Nothing /> : null}
        />
      )}
    </View>
  );
}

/**
 * Drawn only after the loading check, so missing rows mean that the to-dos aren't on their way
 * either. `Boolean` keeps a length of 0 from being drawn as a bare number, which React Native
 * refuses outside a text.
 */
const Header = ({ toDos, hasAlerts }: { toDos: ReturnType<typeof useToDos>; hasAlerts: boolean }) => (
  <>
    {!toDos.rows && <ErrorRow what="Your to-do list" refetch={toDos.refetch} />}
    {Boolean(toDos.rows?.length) && <ListSectionHeader label="To-do list" fullWidthDivider />}
    <ToDos rows={toDos.rows ?? []} />
    {hasAlerts && <ListSectionHeader label="What happened" fullWidthDivider />}
  </>
);

/**
 * Needs both halves to be loaded and empty. If the to-dos failed, their rows are undefined rather
 * than empty, and the error row stands without this claim.
 */
const Nothing = () => (
  <ZeroState.Custom
    image={useThemeImages().zeroState.alerts}
    title="You're all caught up"
    subText="When we need something from you, we'll let you know."
  />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
