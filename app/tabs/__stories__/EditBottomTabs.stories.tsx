/*
 * Shows the tab editor with a fixed set of tabs in place of those a user would have loaded. Access
 * checks are skipped, and each tab opens "home", since some real first routes are functions of a
 * user.
 */
import { CoreApp } from "~/app/core/testing/CoreApp";
import { AllTabs, type FeatureTab, type TabId } from "../allTabs";
import { EditBottomTabs } from "../EditBottomTabs";
import { FeatureTabsProvider } from "../featureTabs";
import { barSize, sortTabs } from "../sortTabs";

export default { title: "App/EditBottomTabs" };

const defaultTabs = sortTabs(
  Object.entries(AllTabs).map(([id, tab]): FeatureTab => ({ ...tab, id: id as TabId, initialRoute: "home" })),
);
/**
 * People and Cards come first among the movable tabs, so the bar reads Home, People, Quick
 * actions, Virtual cards, More.
 */
const allTabs = sortTabs(defaultTabs, ["PeopleTab", "CardsTab"]);
const featureTabs = {
  defaultTabs,
  allTabs,
  bottomTabs: allTabs.slice(0, barSize),
  moreTabs: allTabs.slice(barSize),
};

/** Every tab that there is; nobody has all of them. */
export const OwnOrder = () => (
  <CoreApp>
    <FeatureTabsProvider value={featureTabs}>
      <EditBottomTabs />
    </FeatureTabsProvider>
  </CoreApp>
);
