import { range } from "es-toolkit";
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "../../text/Text";
import { ListSelector } from "../ListSelector";

export default { title: "Vessra/ListSelector" };

type Item = { id?: number; title: string };

const itemsOf = (first: number, last: number): Item[] =>
  range(first, last + 1).map((id) => ({ id, title: `Item # ${id}` }));
const items = itemsOf(1, 8);

const renderRow = ({ id, title }: Item, isSelected: boolean) => (
  <View style={styles.row}>
    <Text.BodyStandard>{title}</Text.BodyStandard>
    <Text.BodyStandard>
      {String(id)} {isSelected ? "selected" : "not selected"}
    </Text.BodyStandard>
  </View>
);

function Example(props: Omit<ComponentProps<typeof ListSelector<Item>>, "renderRow">) {
  const [selected, setSelected] = useState<Item[]>([]);
  return <ListSelector renderRow={renderRow} selectedItems={selected} onChange={setSelected} {...props} />;
}

export const SingleSelect = () => <Example items={items} multiSelect={false} />;
export const MultiSelect = () => <Example items={items} multiSelect />;

const sections = [
  { key: "Section 1", data: items },
  { key: "Section 2", data: itemsOf(9, 16) },
];
export const Sectioned = () => <Example sections={sections} multiSelect />;

export const FetchingNextPage = () => <Example items={items} multiSelect fetchingNextPage />;

const withoutIds: Item[] = [{ title: "this does not have id" }, { title: "neither does this" }, ...items];

/** What has no id can't be selected. */
export const BadDataItemsDontHaveId = () => <Example items={withoutIds} multiSelect={false} />;
BadDataItemsDontHaveId.storyName = "bad data (items don't have id)";

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", padding: 16 },
});
