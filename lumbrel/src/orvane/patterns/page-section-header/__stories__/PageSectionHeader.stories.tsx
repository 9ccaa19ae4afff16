/*
 * Shows the title of a page section alone and then with a button, whose presses go to the stories'
 * `logPress`.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { PageSectionHeader } from "../PageSectionHeader";

export default { title: "Orvane/patterns/Page Section Header" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <PageSectionHeader label="Section header" />
    <PageSectionHeader label="Section header" actionButton={{ title: "Button label", onPress: logPress }} />
  </Page>
);
