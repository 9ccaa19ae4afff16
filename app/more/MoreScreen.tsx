/*
 * Loads the menu's data with a single query and lays out its sections. MoreScreen hands the user
 * to Menu, which passes them to the hooks that turn permissions into rows, and MenuRows draws
 * those. When the query fails, Menu is rendered all the same with an undefined user, so that rows
 * without need of data, such as Logout, stay within reach.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { PullToRefresh } from "~/platform/list/PullToRefresh";
import { ErrorRow } from "../core/errorViews/ErrorRow";
import { usePullToRefreshApollo } from "../core/graphql/pullToRefresh";
import { useQuery } from "../core/graphql/useQuery";
import { MainPageProfileHeader } from "../core/headers/MainPageProfileHeader";
import { useScrollToTopScrollView } from "../core/screenHooks/bottomTabs";
import { MenuRows } from "./MenuRows";
import { MoreFooter } from "./MoreFooter";
import { type MenuUser, MORE_MENU_QUERY } from "./moreMenuQuery";
import { useOtherRows } from "./otherRows";
import { ProfileRow } from "./ProfileRow";
import { useSettingsRows } from "./settingsRows";
import { useTabRows } from "./tabRows";

/** Whatever has no place in the bar. */
export function MoreScreen() {
  // What counts is whether there is data: loading anew keeps the present menu instead of the
  // spinner, and a failure shows the ErrorRow only if there is nothing older to show.
  const { data, loading, refetch } = useQuery(MORE_MENU_QUERY);
  const [refreshing, refresh] = usePullToRefreshApollo(refetch);
  const scrollView = useScrollToTopScrollView();
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="More" />
      <Divider />
      <PullToRefresh refreshing={refreshing} onRefresh={refresh}>
        <ScrollView ref={scrollView} testID="scrollview">
          {loading && !data ? (
            <LoadingIndicator size="large" />
          ) : (
            <>
              {!data && <ErrorRow what="Part of this menu" refetch={refetch} />}
              <Menu user={data?.currentUser} />
            </>
          )}
        </ScrollView>
      </PullToRefresh>
    </View>
  );
}

/**
 * The three hooks are called within the JSX and have to run at every render in the same order.
 * None may move behind a condition on the user, as ProfileRow stands; they take an undefined user
 * instead.
 */
function Menu({ user }: { user: MenuUser }) {
  return (
    <>
      {user && <ProfileRow user={user} />}
      <MenuRows rows={useTabRows(user)} />
      <ListSectionHeader label="App Settings" fullWidthDivider />
      <MenuRows rows={useSettingsRows(user)} />
      <ListSectionHeader label="Other" fullWidthDivider />
      <MenuRows rows={useOtherRows(user)} />
      <MoreFooter />
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
