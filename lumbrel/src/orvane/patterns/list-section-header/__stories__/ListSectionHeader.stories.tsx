/*
 * Shows the title of a list section on paper, with the inset divider and with the full-width one.
 */
import { Page } from "~/lumbrel/stories/Page";
import { ListSectionHeader } from "../ListSectionHeader";

export default { title: "Orvane/patterns/List Section Header" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ListSectionHeader label="Section Header" />
    <ListSectionHeader label="Section Header fullWidthDivider" fullWidthDivider />
  </Page>
);
