import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { ContextualBanner } from "../ContextualBanner";

export default { title: "Orvane/patterns/ContextualBanner" };

const text = "By law we must know who you are before we can issue a card. We never share what you tell us.";
const actionButton = { title: "Learn more", onPress: logPress };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ScrollView contentContainerStyle={{ gap: 16, padding: 16 }}>
      <ContextualBanner title="Why do we ask for this?" text={text} onClose={logPress} />
      <ContextualBanner variant="Success" text={text} actionButton={actionButton} />
      <ContextualBanner
        variant="Warning"
        title="Almost there"
        text={text}
        onClose={logPress}
        actionButton={actionButton}
      />
      <ContextualBanner variant="Error" title="Payment failed" text={text} onClose={logPress} />
      <ContextualBanner text={text} hideIcon />
    </ScrollView>
  </Page>
);
