import { ScrollView } from "react-native";
import { OrvaneIcons } from "../../../foundation/icon";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { IconButton, IconButtonVariant } from "../../icon-button/IconButton";
import { type NavBarAction, NavBarActionType } from "../NavBarActionItem";
import { NavBarVariant, TopNavigation } from "../TopNavigation";
import { TopNavigationNavIcon } from "../TopNavigationNavIcon";

export default { title: "Orvane/patterns/Top navigation" };

const icons: NavBarAction[] = [
  { type: NavBarActionType.IconAction, icon: OrvaneIcons.Add },
  { type: NavBarActionType.IconAction, icon: OrvaneIcons.Edit, disabled: true },
  {
    type: NavBarActionType.MenuAction,
    actions: [{ actionItems: [{ text: "Delete", Icon: OrvaneIcons.Delete, onPress: () => {} }] }],
  },
];
const text: NavBarAction[] = [{ type: NavBarActionType.TextAction, label: "Select all the rows" }];
const filter = <IconButton Icon={OrvaneIcons.Filter} variant={IconButtonVariant.action} accessibilityLabel="Filter" />;
const Previous = () => <TopNavigationNavIcon.Previous previousLabel="Budgets" />;

export function AllLayouts() {
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.surfaceBasePaper }} contentContainerStyle={{ gap: 24 }}>
      <TopNavigation title="Budgets" actions={icons} RightComponentSearchBar={filter} />
      <TopNavigation
        title="A budget with a long name"
        NavIcon={TopNavigationNavIcon.Close}
        actions={text}
        hideSearchBar
      />
      <TopNavigation title="Travel" NavIcon={Previous} hideSearchBar />
      <TopNavigation title="Budgets" navBarVariant={NavBarVariant.Large} actions={text} />
      <TopNavigation title="Budgets" navBarVariant={NavBarVariant.Large} showNavBarIcon actions={icons} hideSearchBar />
    </ScrollView>
  );
}
