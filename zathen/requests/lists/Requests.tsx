/*
 * Shows the lists of fund requests as tabs, chosen by what the reader is permitted to do.
 * Permissions and the current user come from two separate hooks, and the tabs wait for both; until
 * then the `instead` of whichever is missing fills the screen. The header offers a button for a
 * new request to those who can ask.
 */
import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { useSendRequestFunds } from "~/app/core/funds";
import { gql, useQuery } from "~/app/core/graphql";
import { MainPageProfileHeader } from "~/app/core/headers";
import {
  USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  usePermittedActions,
  useRestrictedPermissions,
} from "~/app/core/permissions";
import { AllRequests, ReceivedRequests, SentRequests } from "./requestLists";

/**
 * One budget is enough here, as the code just checks whether there is any.
 */
export const REQUESTS_QUERY = gql<"RequestsQuery">`
  query RequestsQuery {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
      company {
        id
        defaultBudget {
          id
        }
      }
      budgets(first: 1, role: NONE) {
        edges {
          node {
            id
          }
        }
      }
    }
  }
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

type Tab = "Sent" | "Received" | "All";

/**
 * The mapped type demands a list for every tab, so a tab added to `Tab` without one does not
 * compile.
 */
const lists: { [tab in Tab]: ComponentType<{ userId: string }> } = {
  Sent: SentRequests,
  Received: ReceivedRequests,
  All: AllRequests,
};

/** Requests for funds: one's own, and those that others have sent. */
export function Requests({ startingTab }: { startingTab?: Tab }) {
  const { permittedActions, instead: withoutRights } = usePermittedActions();
  const { data, instead } = useQuery(REQUESTS_QUERY);
  const { requestFunds } = useSendRequestFunds();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const [chosen, choose] = useState(startingTab);
  // The screen may be open already when somebody is led to another tab of it.
  const [asked, setAsked] = useState(startingTab);
  // Setting state while rendering makes React render again at once, before the old tab is painted.
  // The comparison ends it: after the first pass `asked` equals `startingTab`. A tab the reader
  // picks changes `chosen` alone and is kept.
  if (asked !== startingTab) {
    setAsked(startingTab);
    choose(startingTab);
  }

  const { viewAllAllocationRequests: seesAll, recieveAllocationRequests: receives } = permittedActions ?? {};
  const { currentUser } = data ?? {};
  const isMember = !!currentUser?.budgets?.edges.length;
  // Someone who receives requests can still ask if they also belong to a budget with the role
  // queried above.
  const canAsk = permittedActions && !seesAll && (!receives || isMember);
  const ask = {
    label: "+ Request",
    onPress: () => unlessRestricted(currentUser, () => requestFunds(currentUser?.company?.defaultBudget?.id)),
  };
  // With "Received" and "All" and no tab chosen, the search for "Sent" gives -1, which is raised
  // to 0, so "Received" opens.
  const tabs: Tab[] = receives ? (seesAll ? ["Received", "All"] : ["Sent", "Received"]) : ["Sent"];
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="Funds Requests" headerActions={canAsk ? [ask] : []} />
      {!permittedActions ? (
        withoutRights
      ) : !currentUser ? (
        instead
      ) : (
        <CorvenaTabView
          selectedIndex={Math.max(0, tabs.indexOf(chosen ?? "Sent"))}
          onIndexChange={(index) => choose(tabs[index])}
        >
          {tabs.map((tab) => {
            const List = lists[tab];
            return (
              <CorvenaTab key={tab} tabLabel={tab}>
                <List userId={currentUser.id} />
              </CorvenaTab>
            );
          })}
        </CorvenaTabView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
