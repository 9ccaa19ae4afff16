/*
 * Lists the stories as a searchable tree that is flattened into rows for one virtual list. The
 * search text, the opened component and the chosen story go through rowsOf, which returns
 * headings, components and stories in the order they appear. renderRow then picks a view for each
 * row, and a press either opens a component or hands a story to the parent.
 */
import { groupBy } from "es-toolkit";
import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { Pressable, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CaretDownIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretDownIcon";
import { CaretUpIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretUpIcon";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { List, type ListHandle } from "~/platform/list/List";
import { type Story, stories } from "./stories";

/**
 * The kinds are told apart by the property that only one of them has, heading or story, so a
 * component row must have neither. Keys are the family with a slash at its end, the title, or the
 * story's id.
 */
type Row =
  | { key: string; heading: string }
  | { key: string; component: string; stories: Story[]; isOpen: boolean }
  | { key: string; story: Story; isChosen: boolean };

type StoryTreeProps = { chosen?: Story; onChoose(story: Story): void };

/** All stories under the components that they show, and those under their families. */
export function StoryTree({ chosen, onChoose }: StoryTreeProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const [searchText, setSearchText] = useState("");
  // One title at most is open by hand, and opening another closes it. At first it is the component
  // of the chosen story, so that story is in view.
  const [opened, setOpened] = useState(chosen?.title);
  const rows = useMemo(() => rowsOf(searchText, opened, chosen), [searchText, opened, chosen]);

  const list = useRef<ListHandle>(null);
  // Runs only after the first render, so that later choices don't move the list under the finger.
  // A component at row 5 scrolls the list to row 4, because the sticky heading would cover the
  // topmost row. Index 0 needs no scrolling, and -1 means that nothing is chosen.
  useEffect(() => {
    const index = rows.findIndex(({ key }) => key === chosen?.title);
    if (index > 0) list.current?.scrollToIndex({ index: index - 1, animated: false }); // below the family's heading
  }, []);

  const renderRow = useCallback(
    ({ item: row }: { item: Row }) => {
      if ("heading" in row) return <Heading label={row.heading} />;
      if ("story" in row) {
        return <StoryRow name={row.story.name} isChosen={row.isChosen} onPress={() => onChoose(row.story)} />;
      }
      // A component with a single story is not opened: its row stands for that story and chooses
      // it directly.
      const [only, ...others] = row.stories;
      const toggle = () => setOpened(row.isOpen ? undefined : row.key);
      return others.length === 0 ? (
        <StoryRow name={row.component} isChosen={only === chosen} onPress={() => onChoose(only!)} isComponent />
      ) : (
        <ComponentRow name={row.component} count={row.stories.length} isOpen={row.isOpen} onPress={toggle} />
      );
    },
    [chosen, onChoose],
  );

  return (
    <View style={[styles.tree, { paddingTop: insets.top }]}>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} placeholder="Search stories" />
      <List
        ref={list}
        data={rows}
        renderItem={renderRow}
        keyExtractor={({ key }) => key}
        isSticky={(row) => "heading" in row}
        expectedRowHeight={48}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<StyledText.BodyMedium style={styles.empty}>No story has this name.</StyledText.BodyMedium>}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/** While somebody searches, every component that is found shows its stories. */
function rowsOf(searchText: string, opened: string | undefined, chosen: Story | undefined): Row[] {
  // An empty text is part of every string, so without a search all stories are found.
  const wanted = searchText.trim().toLowerCase();
  // Title and name are searched as one text: "can full" finds the story Full of "Plants/Watering
  // can".
  const found = stories.filter(({ title, name }) => `${title} ${name}`.toLowerCase().includes(wanted));
  // The family of the component before. This relies on stories being sorted by family; otherwise a
  // heading would come twice, with the same key. Components without a family come first and get no
  // heading, since this starts out empty.
  let family = "";
  return Object.entries(groupBy(found, ({ title }) => title)).flatMap(([title, ofComponent]): Row[] => {
    // A group exists only because a story was put into it, so there is always a first one. All in
    // a group share a title, and with it the family and component.
    const [first] = ofComponent as [Story];
    const heading = first.family === family ? [] : [{ key: `${first.family}/`, heading: first.family }];
    family = first.family;
    const isOpen = wanted !== "" || title === opened;
    // A single story gets no row of its own, as the component's row already stands for it.
    const shown = isOpen && ofComponent.length > 1 ? ofComponent : [];
    return [
      ...heading,
      { key: title, component: first.component, stories: ofComponent, isOpen },
      ...shown.map((story) => ({ key: story.id, story, isChosen: story === chosen })),
    ];
  });
}

function Heading({ label }: { label: string }) {
  const styles = useStyles();
  return <ListSectionHeader label={label} fullWidthDivider style={styles.heading} />;
}

type RowProps = { name: string; onPress(): void };

/**
 * The count is of the stories in the row, so during a search it covers only those that were found.
 */
function ComponentRow({ name, count, isOpen, onPress }: RowProps & { count: number; isOpen: boolean }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  return (
    <Pressable role="button" aria-expanded={isOpen} onPress={onPress} style={styles.row}>
      <StyledText.BodyMedium numberOfLines={1} style={styles.name}>
        {name}
      </StyledText.BodyMedium>
      <StyledText.BodySmall color={colors.textTertiary}>{count}</StyledText.BodySmall>
      <Caret size={20} fill={colors.iconSecondary} />
    </Pressable>
  );
}

/**
 * With isComponent the row stands for a component with one story: it gets the larger text and no
 * indent, to line up with the other components.
 */
function StoryRow({ name, isChosen, isComponent, onPress }: RowProps & { isChosen: boolean; isComponent?: boolean }) {
  const styles = useStyles();
  const Name = isComponent ? StyledText.BodyMedium : StyledText.BodySmall;
  return (
    <Pressable
      role="button"
      aria-current={isChosen}
      onPress={onPress}
      style={[styles.row, !isComponent && styles.story]}
    >
      <Name numberOfLines={1} style={styles.name}>
        {name}
      </Name>
      {isChosen && <CheckIcon size={20} />}
    </Pressable>
  );
}

/**
 * The tree fills whatever holds it, the area of the canvas or the side panel. Headings need a
 * ground of their own because rows pass beneath them while they stick.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  tree: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0, backgroundColor: colors.surfaceBasePaper },
  list: { paddingBottom: spacing.spacing3x },
  empty: { padding: spacing.spacing3x, textAlign: "center" },
  heading: { backgroundColor: colors.surfaceBasePaper },
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.spacing1x,
    paddingHorizontal: spacing.spacing3x,
    userSelect: "none",
  },
  name: { flex: 1 },
  story: { minHeight: 44, paddingLeft: spacing.spacing5x },
}));
