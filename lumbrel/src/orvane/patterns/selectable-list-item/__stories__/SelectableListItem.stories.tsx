/*
 * Shows the selectable row with its mixes of icon, description, divider and long text. The rows
 * share one set of toggled ids, so several can be chosen at a time.
 */
import { ScrollView } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { useToggledIds } from "~/lumbrel/stories/selections";
import { HomeIcon as Icon } from "../../../foundation/icon/icons/HomeIcon";
import { SelectableListItem, type SelectableListItemProps } from "../SelectableListItem";

export default { title: "Orvane/patterns/SelectableListItem" };

const description = "This is a test description";
const longDescription = "This is a really long test description that should wrap to the next line";

/**
 * The `id` is left out because `Items` gives each row its index. The labels serve as React keys
 * and so must differ.
 */
const items: Omit<SelectableListItemProps, "id">[] = [
  { label: "List item label no icon" },
  { label: "List item label selected", isSelected: true },
  { label: "List item label with icon", Icon },
  { label: "List item label no icon w/description", description },
  { label: "List item with divider", description, showDivider: true },
  { label: "List item label no icon and long description", description: longDescription },
  { label: "List item label with icon and description", description, Icon },
  { label: "List item label with icon and long description", description: longDescription, Icon },
];

function Items() {
  const { isToggled, toggle } = useToggledIds();
  // The item's own props are spread last and win over those before them. The second row has
  // `isSelected: true`, so it stays checked however often it is pressed, while the others follow
  // the toggled ids.
  return items.map((item, index) => (
    <SelectableListItem
      key={item.label}
      id={String(index)}
      isSelected={isToggled(String(index))}
      onPress={toggle}
      {...item}
    />
  ));
}

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ScrollView>
      <Items />
    </ScrollView>
  </Page>
);
