import { createContext, use, useEffect, useMemo, useState } from "react";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { COMPANY_PERMITTED_ACTIONS_FRAGMENT } from "../core/permissions/companyPermittedActions";
import { loggedInUser } from "../user/loggedInUser";
import { buildDefaultTabOptions, type FeatureTab } from "./allTabs";
import { barSize, sortTabs } from "./sortTabs";
import { TAB_OPTIONS_FRAGMENT } from "./tabOptions";
import { fetchUserTabs } from "./userTabs";

const TABS_QUERY = gql<"TabsQuery">`
  query TabsQuery {
    currentUser {
      id
      ...TabOptionsFragment
      company {
        id
        ...CompanyPermittedActionsFragment
      }
    }
  }
  ${TAB_OPTIONS_FRAGMENT}
  ${COMPANY_PERMITTED_ACTIONS_FRAGMENT}
`;

/** Where the signed-in user finds what: the tabs of the bar, and those that "More" lists. */
export type FeatureTabs = {
  /** In the order that holds as long as nobody changes it. */
  defaultTabs: FeatureTab[];
  /** In the user's own order. */
  allTabs: FeatureTab[];
  bottomTabs: FeatureTab[];
  moreTabs: FeatureTab[];
};

const FeatureTabsContext = createContext<FeatureTabs>({ defaultTabs: [], allTabs: [], bottomTabs: [], moreTabs: [] });

export const FeatureTabsProvider = FeatureTabsContext.Provider;
export const useFeatureTabs = () => use(FeatureTabsContext);

/**
 * Undefined until the phone has said which order the user has chosen, so that no bar is seen that changes at once. Whoever
 * loses a right, or gets one, has other tabs from then on.
 */
export function useLoadedFeatureTabs(): FeatureTabs | undefined {
  const { data } = useQuery(TABS_QUERY, { changesRarely: true });
  const current = data?.currentUser;
  const user = current?.company?.permittedActions ? current : loggedInUser.get();
  const userId = user?.id;
  const [chosen, setChosen] = useState<string[]>();
  useEffect(() => {
    if (userId) fetchUserTabs(userId).then(setChosen);
  }, [userId]);
  return useMemo(() => {
    if (!user || !chosen) return;
    const defaultTabs = buildDefaultTabOptions(user);
    const allTabs = sortTabs(defaultTabs, chosen);
    return { defaultTabs, allTabs, bottomTabs: allTabs.slice(0, barSize), moreTabs: allTabs.slice(barSize) };
  }, [user, chosen]);
}
