/*
 * Shows both check boxes ticked; their value is fixed, so a press changes nothing.
 */
import { Page } from "~/lumbrel/stories/Page";
import { CheckBox } from "../CheckBox";
import { CheckBoxRound } from "../CheckBoxRound";

export default { title: "Vessra/CheckBox" };

export const Round = () => (
  <Page isCentred>
    <CheckBoxRound value />
  </Page>
);

export const _CheckBox = () => (
  <Page isCentred>
    <CheckBox value />
  </Page>
);
