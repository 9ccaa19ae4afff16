/*
 * Shows the code input empty and filled; each Code holds its own characters, so typing in one
 * leaves the other alone.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { CharInput } from "../CharInput";

export default { title: "Vessra/CharInput" };

function Code({ initial = "" }: { initial?: string }) {
  const [chars, setChars] = useState(initial);
  return <CharInput chars={chars} onChangedChars={setChars} />;
}

export const Default = () => (
  <Page>
    <Code />
    <Code initial="4821" />
  </Page>
);
