/*
 * Lists the choices of a sheet, either plain or in sections, and marks those in `selection`. The
 * selection belongs to the owner: a row reports its `id` through `onPress` and is drawn anew when
 * the owner passes another selection. When the list mounts, it jumps to the first chosen row.
 */
import { type ComponentType, type RefObject, useEffect, useRef } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ListHandle } from "~/platform/list/List";
import type { PagedListProps } from "../../../lists/PagedList";
import type { IconProps } from "../../foundation/icon/Drawing";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { Divider, DividerVariant } from "../divider/Divider";
import { InfiniteFlatList } from "../infinite-lists/InfiniteFlatList";
import { InfiniteSectionList, SectionHeading } from "../infinite-lists/InfiniteSectionList";
import { SelectableListItem } from "../selectable-list-item/SelectableListItem";

export type Choice = { id: string; label: string; description?: string; Icon?: ComponentType<IconProps> };

/** The key is the section's title. */
export type ChoiceSection = { key: string; data: readonly Choice[] };

export type ChoiceListProps = Omit<PagedListProps<Choice>, "data" | "renderItem"> & {
  /**
   * While this is undefined and there are no sections, nothing is drawn. An empty array still
   * draws a list.
   */
  data?: readonly Choice[];
  /** Taken instead of `data`. */
  sections?: readonly ChoiceSection[];
};

type SelectionProps = { allowMultiSelect: boolean; selection: readonly string[]; onPress(id: string): void };

/**
 * Defined once, outside the component, so that a render doesn't hand the list a new separator type
 * and mount every line again.
 */
const InsetLine = () => <Divider variant={DividerVariant.INSET_LEADING} />;

const heading = ({ section }: { section: ChoiceSection }) => (
  <SectionHeading label={section.key} fullWidthDivider ground="fillPrimary" />
);

/** How many rows are left in sight above the chosen one. */
const rowsAbove = 3;

/** Brings a row of a list into sight as soon as it shows. */
function useFirstInSight(list: RefObject<ListHandle | null>, row: number) {
  // The effect runs only on mounting, so a later press or newly loaded data doesn't move the list
  // under the finger.
  useEffect(() => {
    // Rows 0 to 3 need no scrolling, and -1 means that nothing is chosen. Row 10 scrolls to 7.
    if (row <= rowsAbove) return;
    const scroll = () => list.current?.scrollToIndex({ index: row - rowsAbove, animated: false });
    // After the first frame the list knows how high its rows are.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(scroll);
    });
    // `frame` holds the latest request, so this cancels whichever of the two is still waiting.
    return () => cancelAnimationFrame(frame);
  }, []);
}

export function ChoiceList({
  data,
  sections,
  allowMultiSelect,
  selection,
  onPress,
  ...listProps
}: ChoiceListProps & SelectionProps) {
  const { spacing } = useOrvaneTheme();
  const { bottom } = useSafeAreaInsets();
  const ref = useRef<ListHandle>(null);
  // In a sectioned list the headings count as rows too, so each is represented by an undefined
  // entry. With two sections of 100 choices, choice 50 of the second (counted from 0) is row 1 +
  // 100 + 1 + 50 = 152, and the list scrolls to 149.
  const rows = sections ? sections.flatMap((section) => [undefined, ...section.data]) : (data ?? []);
  useFirstInSight(
    ref,
    rows.findIndex((choice) => choice && selection.includes(choice.id)),
  );
  const renderItem = ({ item: { id, label, description, Icon } }: { item: Choice }) => (
    <SelectableListItem
      {...{ id, label, description, Icon, onPress }}
      isSelected={selection.includes(id)}
      accessibilityRole={allowMultiSelect ? "checkbox" : "radio"}
    />
  );
  // A `contentContainerStyle` from the caller replaces the bottom inset as a whole. The `ref`
  // comes last because the scrolling above depends on it.
  const list = { contentContainerStyle: { paddingBottom: bottom }, ...listProps, ref };
  if (sections) {
    // Separators stand only between rows, so the last row of a section gets space below it
    // instead.
    return (
      <InfiniteSectionList<Choice, ChoiceSection>
        {...list}
        sections={sections}
        renderSectionHeader={heading}
        ItemSeparatorComponent={InsetLine}
        renderItem={({ item, index, section }) => (
          <View style={index === section.data.length - 1 && { paddingBottom: spacing.spacing2x }}>
            {renderItem({ item })}
          </View>
        )}
      />
    );
  }
  return data ? (
    <InfiniteFlatList {...list} data={data} dividerVariant={DividerVariant.INSET_LEADING} renderItem={renderItem} />
  ) : null;
}
