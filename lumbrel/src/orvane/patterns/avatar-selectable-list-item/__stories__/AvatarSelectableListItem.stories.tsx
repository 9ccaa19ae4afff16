/*
 * Lists rows with a picture of the app's own, a picture by address or initials, and with
 * descriptions of different lengths. The rows share one `useToggledIds` state, in which a row's ID
 * is its place in `items`.
 */
import type { ComponentProps } from "react";
import { ScrollView } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { useToggledIds } from "~/lumbrel/stories/selections";
import { picture } from "../../../../vessra/resources/images/pictures";
import { AvatarSelectableListItem } from "../AvatarSelectableListItem";

export default { title: "Orvane/patterns/Avatar Selectable List Item" };

const local = picture("person_idea");
const remote = "/icon-192.png";
const description = "This is a test description";
const longDescription = "This is a really long test description that should wrap to the next line";

/**
 * `id` is left out, since `Items` derives it from the index.
 */
const items: Omit<ComponentProps<typeof AvatarSelectableListItem>, "id">[] = [
  { label: "List item label selected", avatarUrl: remote, isSelected: true },
  { label: "List item label with local image resource avatar", avatarUrl: local },
  { label: "List item label no image w/description", description },
  { label: "List item with divider", description, showDivider: true },
  { label: "List item with long label and long description", description: longDescription },
  { label: "List item with label & description", avatarUrl: local, description },
  { label: "List item with long description", avatarUrl: remote, description: longDescription },
];

function Items() {
  const { isToggled, toggle } = useToggledIds();
  // `item` is spread last, so its own values win over those before it: the first row has
  // `isSelected: true` and stays selected whatever `isToggled` returns for "0". The labels serve
  // as keys and have to differ.
  return items.map((item, index) => (
    <AvatarSelectableListItem
      key={item.label}
      id={String(index)}
      initials="RF"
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
