import { ScrollView } from "react-native";
import { Tag } from "../../misc/Tag";
import { Text } from "../../text/Text";
import { ListItemBlock } from "../ListItemBlock";

export default { title: "Vessra/lists/ListItemBlock" };

const press = () => {};

export const Blocks = () => (
  <ScrollView>
    <ListItemBlock.Base
      label="Budget"
      value="Travel"
      sub="Ends in June"
      labelAccessoryView={<Tag.Success text="Active" />}
      onPress={press}
    />
    <ListItemBlock.Base label="Owner" value="Ada Lovelace" caption="Since March" locked onPress={press} />
    <ListItemBlock.Currency label="Available" value="231233" action onPress={press} />
    <ListItemBlock.Currency
      label="Points"
      value={12500}
      leftAlignValueAccessory
      valueAccessoryView={<Text.Caption>points</Text.Caption>}
      hideNavArrow
    />
    <ListItemBlock.Card label="Card number" value="•••• 1234" sub="12/27" card testID="card" />
    <ListItemBlock.Currency label="Spent" value="0" inactive onPress={press} />
  </ScrollView>
);
