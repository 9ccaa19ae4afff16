import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { LightbulbIcon } from "../../../orvane/foundation/icon/icons/LightbulbIcon";
import { HistoryBlock } from "../HistoryBlock";

export default { title: "Vessra/HistoryBlock" };

const user = { firstName: "Ada", lastName: "North" };
const changes = ["Monthly limit: $5,000", "Owner: Grace South"];

export const _Default = () => (
  <Page ground="background">
    <ScrollView>
      <HistoryBlock label="Today" user={user} title="Ada North" body="Edited the budget" blockItems={changes} />
      <HistoryBlock label="Card number" body="•••• 4242" hasChevron onPress={logPress} />
      <HistoryBlock
        avatar={<LightbulbIcon />}
        title="Pro Tip"
        body="Ask your team to add a receipt on the day of the purchase."
        caption="You can change this at any time."
      />
      <HistoryBlock
        label="Yesterday"
        user={user}
        title="Ada North"
        body="Created the budget"
        subtext="From a phone"
        blockItems={changes}
        hasChevron
        disabled
        onPress={logPress}
      />
    </ScrollView>
  </Page>
);
