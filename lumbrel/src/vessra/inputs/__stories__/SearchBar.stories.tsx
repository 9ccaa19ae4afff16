/*
 * Shows a search bar whose text, held by the story, filters a short list of words as it changes.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { Text } from "../../text/Text";
import { SearchBar } from "../SearchBar";

export default { title: "Vessra/SearchBar" };

/**
 * Kept in small letters: the filter lowers the typed text alone, so a word with a capital could be
 * missed.
 */
const words = ["cat", "catapult", "catch", "beets", "bears", "battlestar galactica"];

export function Example() {
  const [searchText, setSearchText] = useState("");
  return (
    <Page>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} />
      {words
        .filter((word) => word.includes(searchText.toLowerCase()))
        .map((word) => (
          <Text.BodyStandard key={word} style={{ marginHorizontal: 17, marginVertical: 8 }}>
            {word}
          </Text.BodyStandard>
        ))}
    </Page>
  );
}
