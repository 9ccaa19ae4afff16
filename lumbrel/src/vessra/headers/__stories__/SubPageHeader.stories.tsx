/*
 * Shows sub page headers with different buttons at their sides, with short and long titles, and
 * with or without a subtitle. The buttons come as ready elements through LeftComponent and
 * RightComponent, so no header here is given navigationDismiss. A second story sets one header
 * above a list with a search bar.
 */
import { ScrollView } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { SampleList } from "~/lumbrel/stories/SampleList";
import { SearchBar } from "../../../orvane/patterns/input-fields/search-bar/SearchBar";
import { NavigationButton } from "../../buttons/NavigationButton";
import { SubPageHeader } from "../SubPageHeader";

export default { title: "Vessra/Sub Page Header" };

/**
 * Taken out of the namespace once, so that the examples can use them as plain tags.
 */
const { BackArrow, Cancel, Create, More, Save } = NavigationButton;
const subtitle = "Corner Bakery - $338.78 - 4/9/2019";
const longTitle = "My Super Long Custom Named Field";

/**
 * The long title appears beside one button as well as between two, with and without a subtitle, to
 * show how it copes with the room that is left.
 */
export const Examples = () => (
  <ScrollView>
    <SubPageHeader LeftComponent={<BackArrow />} RightComponent={<More />} title={longTitle} subtitle={subtitle} />
    <SubPageHeader LeftComponent={<Cancel />} RightComponent={<Save />} title="New Budget" />
    <SubPageHeader LeftComponent={<Cancel />} RightComponent={<Create />} title="New Virtual card" />
    <SubPageHeader LeftComponent={<Cancel />} RightComponent={<Save />} title={longTitle} />
    <SubPageHeader LeftComponent={<BackArrow />} title="GL Account" subtitle={subtitle} />
    <SubPageHeader LeftComponent={<BackArrow />} title={longTitle} subtitle={subtitle} />
    <SubPageHeader LeftComponent={<Cancel />} title={longTitle} subtitle={subtitle} />
    <SubPageHeader
      LeftComponent={<BackArrow />}
      RightComponent={<More />}
      title="Transaction Details"
      subtitle={subtitle}
    />
  </ScrollView>
);

export const ListExample = () => (
  <Page>
    <SubPageHeader LeftComponent={<BackArrow />} RightComponent={<Save />} title="GL Account" subtitle={subtitle} />
    <SampleList header={<SearchBar />} />
  </Page>
);
