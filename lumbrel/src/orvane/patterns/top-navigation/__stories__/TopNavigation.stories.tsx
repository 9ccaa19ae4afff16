/*
 * Stories that show the top navigation bar in two settings: as a catalogue of prop combinations,
 * and above content that scrolls. The catalogue is driven by data: each entry in the groups is a
 * set of props, and one wrapper turns it into a bar with search text of its own. The scrolling
 * stories share a page layout and differ in what lies below the bar: a plain scroll view, a flat
 * list or a section list.
 */
import { range } from "es-toolkit";
import { type ComponentProps, type PropsWithChildren, useState } from "react";
import { ScrollView, View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { sampleActions } from "~/lumbrel/stories/sampleActions";
import { platformVariant } from "~/platform/device";
import { InfiniteFlatList } from "../../../../vessra/lists/InfiniteFlatList";
import { InfiniteSectionList } from "../../../../vessra/lists/InfiniteSectionList";
import { FilterIcon } from "../../../foundation/icon/icons/FilterIcon";
import { HomeIcon } from "../../../foundation/icon/icons/HomeIcon";
import { IconIcon } from "../../../foundation/icon/icons/IconIcon";
import { IconButton, IconButtonVariant } from "../../icon-button/IconButton";
import { SectionHeading } from "../../infinite-lists/InfiniteSectionList";
import { StyledText } from "../../styled-text/StyledText";
import { type NavBarAction, NavBarActionType } from "../NavBarActionItem";
import { NavBarVariant, TopNavigation } from "../TopNavigation";
import { TopNavigationNavIcon } from "../TopNavigationNavIcon";

export default { title: "Orvane/patterns/Top Navigation" };

const { IconAction, MenuAction, TextAction } = NavBarActionType;
const { first, second, third } = sampleActions;

/** Android has room for one more. */
const actions: NavBarAction[] = [
  { type: IconAction, icon: IconIcon, onPress: logPress },
  ...(platformVariant() === "android" ? [{ type: IconAction, icon: IconIcon, disabled: true } as const] : []),
  { type: MenuAction, actions: [{ actionItems: [first, second, third] }] },
];
/**
 * Returns a list of one, since the bar takes its actions as a list. When the second argument is
 * left out, disabled is undefined.
 */
const textAction = (label: string, disabled?: boolean): NavBarAction[] => [
  { type: TextAction, label, disabled, onPress: logPress },
];

/**
 * An element, not a component: it is made once when the module loads, and the inline and the large
 * entry that name it share it. It carries the name of the bar's prop so that the entries can use
 * the shorthand.
 */
const RightComponentSearchBar = (
  <IconButton Icon={FilterIcon} iconSize={26} variant={IconButtonVariant.action} accessibilityLabel="filter" />
);

type Bar = ComponentProps<typeof TopNavigation>;
/**
 * Spread first into the entries of the large group, so that each of them states only what it adds.
 */
const large: Bar = { navBarVariant: NavBarVariant.Large };
const hideSearchBar = true;

/**
 * The empty entry is the plain bar, with nothing but what the wrapper supplies. The entries after
 * it add one or more props, so a change in the bar can be traced to the prop that causes it.
 */
const groups: { [layout: string]: Bar[] } = {
  inline: [
    {},
    { RightComponentSearchBar },
    { actions },
    { actions: textAction("Super long Action text that should be truncated") },
    { hideSearchBar },
    { hideSearchBar, actions },
    { hideSearchBar, actions: textAction("Action") },
    {
      hideSearchBar,
      NavIcon: TopNavigationNavIcon.Close,
      actions: [{ type: IconAction, icon: HomeIcon, accessibilityLabel: "Home", onPress: logPress }],
    },
  ],
  large: [
    large,
    { ...large, showNavBarIcon: true },
    { ...large, RightComponentSearchBar },
    { ...large, actions },
    { ...large, actions: textAction("Action", true) },
    { ...large, hideSearchBar },
    { ...large, hideSearchBar, actions },
    { ...large, hideSearchBar, showNavBarIcon: true, actions: textAction("Action", true) },
  ],
};

/**
 * The search text is state of this component, so typing in one bar leaves the others in the
 * catalogue unchanged. The entry's props come after the title and before the search props and the
 * icon's handler: an entry may replace the title, but not those.
 */
function SearchableNavBar(props: Bar) {
  const [searchText, setSearchText] = useState("");
  return (
    <View style={{ paddingVertical: 16 }}>
      <TopNavigation
        title="Title"
        {...props}
        searchText={searchText}
        onChangeSearchText={setSearchText}
        navIconClicked={logPress}
      />
    </View>
  );
}

/**
 * Returns an element instead of calling the wrapper as a function, because each bar must be a
 * component instance to keep its own state.
 */
const renderBar = (bar: Bar) => <SearchableNavBar {...bar} />;

export const _Default = () => <Catalogue groups={groups} renderItem={renderBar} />;

/**
 * Children are taken out and placed below the bar; the other props go to the bar and may replace
 * the title. Unlike the catalogue's wrapper, this one supplies no search text and no handlers.
 */
const AboveScrolling = ({ children, ...bar }: PropsWithChildren<Bar>) => (
  <Page ground="surfaceBasePaper">
    <TopNavigation title="Title" {...bar} />
    {children}
  </Page>
);

/**
 * The end of range is exclusive, so range(1, 51) gives the fifty lines from 1 to 50.
 */
const Lines = ({ variant }: { variant: NavBarVariant }) => (
  <AboveScrolling navBarVariant={variant} showNavBarIcon>
    <ScrollView contentContainerStyle={{ gap: 16, padding: 16 }}>
      {range(1, 51).map((line) => (
        <StyledText.BodyMedium key={line}>Content {line}</StyledText.BodyMedium>
      ))}
    </ScrollView>
  </AboveScrolling>
);

export const _ScrollViewInline = () => <Lines variant={NavBarVariant.Inline} />;
export const _ScrollViewLarge = () => <Lines variant={NavBarVariant.Large} />;

/**
 * Serves the flat list and the section list alike, as both call it with an object that has the
 * text under item.
 */
const renderLine = ({ item }: { item: string }) => (
  <View style={{ paddingHorizontal: 8, paddingVertical: 16 }}>
    <StyledText.BodyMedium>{item}</StyledText.BodyMedium>
  </View>
);
/**
 * The key is made from the index because the text can't tell the rows apart: the flat list holds
 * "Text" fifty times, with keys from item-0 to item-49.
 */
const keyOf = (_: string, index: number) => `item-${index}`;

export const _ScrollViewFlatList = () => (
  <AboveScrolling>
    <InfiniteFlatList data={Array<string>(50).fill("Text")} keyExtractor={keyOf} renderItem={renderLine} />
  </AboveScrolling>
);

/**
 * Both sections hold the same ten lines, Content 1 to Content 10. The section's key tells them
 * apart and is also the text of its heading.
 */
const sections = ["Hello", "World"].map((key) => ({ key, data: range(1, 11).map((line) => `Content ${line}`) }));
const renderHeading = ({ section }: { section: { key: string } }) => (
  <SectionHeading label={section.key} ground="surfaceBasePaper" />
);

export const _ScrollViewSectionList = () => (
  <AboveScrolling>
    <InfiniteSectionList<string, (typeof sections)[number]>
      sections={sections}
      keyExtractor={keyOf}
      renderSectionHeader={renderHeading}
      renderItem={renderLine}
    />
  </AboveScrolling>
);
