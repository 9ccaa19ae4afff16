/*
 * Shows the percentage field empty with a placeholder of 50, and filled with 75.
 */
import { Page } from "~/lumbrel/stories/Page";
import { PercentageTextInput } from "../PercentageTextInput";

export default { title: "Vessra/PercentageTextInput" };

export const Examples = () => (
  <Page isCentred>
    <PercentageTextInput placeholder={50} />
    <PercentageTextInput placeholder={50} value={75} />
  </Page>
);
