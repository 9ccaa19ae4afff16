/*
 * Shows the pair of footer buttons alone and below a card with text. Both pages use the alternate
 * background, against which the card and the neutral button stand out.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { Text } from "../../text/Text";
import { ButtonType } from "../FooterButton";
import { FooterButtonPair } from "../FooterButtonPair";

export default { title: "Vessra/Footer Button Pair" };

/**
 * Without children the pair draws no card, only the divider and the row of buttons.
 */
export const NoChildren = () => (
  <Page ground="alternateBackground">
    <FooterButtonPair
      buttons={[
        { label: "Deny", type: ButtonType.NEUTRAL, onPress: logPress },
        { label: "Approve", type: ButtonType.ACTION, onPress: logPress },
      ]}
    />
  </Page>
);

/**
 * The text is a template literal, so its line breaks are kept; indenting the later lines would put
 * the spaces into the text.
 */
export const WithChildren = () => (
  <Page ground="alternateBackground">
    <FooterButtonPair
      buttons={[
        { label: "Fraud", type: ButtonType.DANGER, onPress: logPress },
        { label: "This Was Me", type: ButtonType.NEUTRAL, onPress: logPress },
      ]}
    >
      <Text.Caption>
        {`*Please review this transaction decline.
If you do not recognize this transaction, select “fraud” below.
If you do recognize this transaction, select “this was me” below.`}
      </Text.Caption>
    </FooterButtonPair>
  </Page>
);
