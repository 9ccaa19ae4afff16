/*
 * Shows the three text button styles, each enabled and disabled.
 */
import { Page } from "~/lumbrel/stories/Page";
import { TextButton } from "../TextButton";

export default { title: "Vessra/Text Buttons" };

/**
 * Typing the prop by Filled fits the others too, since one factory makes them all.
 */
const Buttons = ({ Button }: { Button: typeof TextButton.Filled }) => (
  <Page isCentred>
    <Button>Button</Button>
    <Button disabled>Button</Button>
  </Page>
);

export const _Filled = () => <Buttons Button={TextButton.Filled} />;
export const _Outlined = () => <Buttons Button={TextButton.Outlined} />;
export const _Flat = () => <Buttons Button={TextButton.Flat} />;
