/*
 * Shows main page headers with and without a back press, a button at the right and custom colours,
 * and one above a list with a search bar.
 */
import { View } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { SampleList } from "~/lumbrel/stories/SampleList";
import { TextButton } from "../../buttons/TextButton";
import { SearchBar } from "../../inputs/SearchBar";
import { MainPageHeader } from "../MainPageHeader";

export default { title: "Vessra/Main Page Header" };

/**
 * Makes a new element at each call, so the examples share the look and the logged press while the
 * label differs.
 */
const button = (label: string) => <TextButton.Flat onPress={logPress}>{label}</TextButton.Flat>;

export const Examples = () => (
  <View>
    <MainPageHeader title="Budgets" onPressBack={logPress} RightComponent={button("+ Create")} />
    <MainPageHeader title="Transactions" onPressBack={logPress} />
    <MainPageHeader title="Alerts" RightComponent={button("+ Request")} />
    <MainPageHeader title="Titles could be really long" onPressBack={logPress} />
    <MainPageHeader title="Titles could be really long" onPressBack={logPress} RightComponent={button("+ Create")} />
    <MainPageHeader
      title="Custom Colors"
      onPressBack={logPress}
      titleButtonColor="red"
      titleColor="blue"
      backgroundColor="orange"
    />
  </View>
);

/**
 * The header stands outside the list, while the search bar is handed to the list as the list's own
 * header.
 */
export const ListExample = () => (
  <Page>
    <MainPageHeader title="Budgets" RightComponent={button("+ CREATE")} />
    <SampleList header={<SearchBar />} />
  </Page>
);
