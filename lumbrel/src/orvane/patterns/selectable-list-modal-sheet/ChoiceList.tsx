import type { ComponentType } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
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
  data?: readonly Choice[];
  /** Taken instead of `data`. */
  sections?: readonly ChoiceSection[];
};

type SelectionProps = { allowMultiSelect: boolean; selection: readonly string[]; onPress(id: string): void };

const InsetLine = () => <Divider variant={DividerVariant.INSET_LEADING} />;

const heading = ({ section }: { section: ChoiceSection }) => (
  <SectionHeading label={section.key} fullWidthDivider ground="fillPrimary" />
);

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
  const renderItem = ({ item: { id, label, description, Icon } }: { item: Choice }) => (
    <SelectableListItem
      {...{ id, label, description, Icon, onPress }}
      isSelected={selection.includes(id)}
      accessibilityRole={allowMultiSelect ? "checkbox" : "radio"}
    />
  );
  const list = { contentContainerStyle: { paddingBottom: bottom }, ...listProps };
  if (sections) {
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
