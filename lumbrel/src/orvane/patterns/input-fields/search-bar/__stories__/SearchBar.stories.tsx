import { useState } from "react";
import { View } from "react-native";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { OrvaneIcons } from "../../../../foundation/icon";
import { useOrvaneTheme } from "../../../../theme/orvaneTheme";
import { IconButton, IconButtonVariant } from "../../../icon-button/IconButton";
import { SearchBar } from "../SearchBar";

export default { title: "Orvane/patterns/Search bar" };

const filter = <IconButton Icon={OrvaneIcons.Filter} variant={IconButtonVariant.action} accessibilityLabel="Filter" />;

function Bars({ variant }: { variant: PlatformVariant }) {
  const { colors } = useOrvaneTheme();
  const [text, setText] = useState("Taxi to the airport");
  setPlatformVariant(variant);
  return (
    <View style={{ flex: 1, backgroundColor: colors.surfaceBasePaper }}>
      <SearchBar searchText="" />
      <SearchBar searchText="" RightComponentSearchBar={filter} />
      <SearchBar searchText={text} onChangeSearchText={setText} RightComponentSearchBar={filter} />
    </View>
  );
}

export const OnIOS = () => <Bars variant="ios" />;
export const OnAndroid = () => <Bars variant="android" />;
