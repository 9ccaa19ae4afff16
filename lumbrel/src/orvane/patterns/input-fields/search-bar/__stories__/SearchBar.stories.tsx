/*
 * Stories that put the search bar above a short list of words and filter it on each change. The
 * wrapper owns the text: the bar reports a change, the state takes it, and the next render shows
 * the words that contain it.
 */
import { type ComponentProps, useState } from "react";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { setPlatformVariant } from "~/platform/device";
import { FilterIcon } from "../../../../foundation/icon/icons/FilterIcon";
import { IconButton, IconButtonVariant } from "../../../icon-button/IconButton";
import { StyledText } from "../../../styled-text/StyledText";
import { SearchBar } from "../SearchBar";

export default { title: "Orvane/patterns/SearchBar" };

/**
 * Kept in lower case, because only the typed text is lowered before comparing. "Cat" finds cat,
 * catapult and catch; an empty search finds them all.
 */
const words = ["cat", "catapult", "catch", "beets", "bears", "battlestar galactica"];

/**
 * The wrapper's text and handler come after the spread, so they win over any passed in.
 */
function Search(props: ComponentProps<typeof SearchBar>) {
  const [searchText, setSearchText] = useState("");
  return (
    <Page ground="surfaceBasePaper">
      <SearchBar {...props} searchText={searchText} onChangeSearchText={setSearchText} />
      {words
        .filter((word) => word.includes(searchText.toLowerCase()))
        .map((word) => (
          <StyledText.BodyMedium key={word} style={{ marginHorizontal: 17, marginVertical: 8 }}>
            {word}
          </StyledText.BodyMedium>
        ))}
    </Page>
  );
}

export const Default = () => <Search />;

const filter = (
  <IconButton
    Icon={FilterIcon}
    iconSize={26}
    variant={IconButtonVariant.action}
    accessibilityLabel="Filter Transactions"
    onPress={logPress}
  />
);

export const RightComponent = () => <Search RightComponentSearchBar={filter} />;

export function OnIos() {
  // Comes before the bar renders, which reads the variant for its shape.
  setPlatformVariant("ios");
  return <Search RightComponentSearchBar={filter} />;
}
