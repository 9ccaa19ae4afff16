import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { CompactBanner } from "../CompactBanner";

export default { title: "Orvane/patterns/CompactBanner" };

const long = "Your company's account is frozen. Your team can't spend until a payment has arrived.";

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ScrollView>
      <CompactBanner text="Cards ship on Monday" onClose={logPress} />
      <CompactBanner variant="Success" text="You're all set" showNavArrow onNavigationPress={logPress} />
      <CompactBanner variant="Warning" text={long} onClose={logPress} />
      <CompactBanner variant="Error" text={long} showNavArrow onNavigationPress={logPress} />
      <CompactBanner text={long} showIcon={false} showCloseIcon={false} />
    </ScrollView>
  </Page>
);
