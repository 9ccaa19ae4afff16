import { ScrollView } from "react-native";
import bank from "../../resources/images/bunny_bank.svg?url";
import { FancyCheckListItem } from "../FancyListItem/FancyCheckListItem";
import { FancyListItem } from "../FancyListItem/FancyListItem";

export default { title: "Vessra/lists/FancyListItem" };

const imageSrc = { uri: bank };
const press = () => {};

export const Rows = () => (
  <ScrollView>
    <FancyListItem title="Wrong amount" subtitle="I was charged too much" imageSrc={imageSrc} onPress={press} />
    <FancyListItem
      title="Gift card"
      amount={5000}
      caption="for 5,000 points"
      imageSrc={imageSrc}
      isSelected
      onPress={press}
    />
    <FancyListItem title="Without a picture" subtitle="Something else" isSelected disabled onPress={press} />
    <FancyCheckListItem
      title="Decline charges"
      subtitle="Nobody can spend more than the budget holds"
      imageSrc={imageSrc}
      isSelected
      onPress={press}
    />
    <FancyCheckListItem
      title="Allow overspend, to an extent"
      subtitle="Charges go through up to the buffer that you set"
      imageSrc={imageSrc}
      onPress={press}
    />
  </ScrollView>
);
