import { useState } from "react";
import { View } from "react-native";
import { NavigationButton } from "../../buttons/NavigationButton";
import { SearchBar } from "../SearchBar";

export default { title: "Vessra/inputs/SearchBar" };

export function Bars() {
  const [text, setText] = useState("Taxi");
  return (
    <View>
      <SearchBar />
      <SearchBar RightComponent={<NavigationButton.Edit />} />
      <SearchBar searchText={text} onChangeSearchText={setText} />
    </View>
  );
}
