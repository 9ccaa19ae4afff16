import { createContext, use, useEffect, useState } from "react";
import { loggedInUser } from "../user/loggedInUser";
import { buildDefaultTabOptions, type FeatureTab } from "./allTabs";
import { barSize, sortTabs } from "./sortTabs";
import { fetchUserTabs } from "./userTabs";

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

async function loadFeatureTabs(): Promise<FeatureTabs | undefined> {
  const user = loggedInUser.get();
  if (!user) return;
  const defaultTabs = buildDefaultTabOptions(user);
  const allTabs = sortTabs(defaultTabs, await fetchUserTabs(user.id));
  return { defaultTabs, allTabs, bottomTabs: allTabs.slice(0, barSize), moreTabs: allTabs.slice(barSize) };
}

/**
 * Undefined until the phone has said which order the user has chosen, so that no bar is seen that changes at once. Who
 * is signed in, and what they may do, changes only with a new load of the app, which also begins with new tabs.
 */
export function useLoadedFeatureTabs(): FeatureTabs | undefined {
  const [tabs, setTabs] = useState<FeatureTabs>();
  useEffect(() => {
    loadFeatureTabs().then(setTabs);
  }, []);
  return tabs;
}
