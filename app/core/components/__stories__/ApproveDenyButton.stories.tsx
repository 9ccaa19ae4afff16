/*
 * Shows `ApproveDenyButton` in its states, below the content it belongs to. A small wrapper keeps
 * the reply, so the field can be typed in, and presses are only logged.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { ApproveDenyButton } from "../ApproveDenyButton";

export default { title: "Pellion/ApproveDenyButton" };

/**
 * `reply` is just the first text; afterwards the state holds it. The handlers follow the spread,
 * so a story can't replace them.
 */
function Review({ reply: initial = "", ...props }: ComponentProps<typeof ApproveDenyButton>) {
  const [reply, setReply] = useState(initial);
  return (
    <Page ground="background">
      <View style={{ flex: 1, padding: 24 }}>
        <Text.BodyStandard>What is reviewed</Text.BodyStandard>
      </View>
      <ApproveDenyButton {...props} reply={reply} onChangedReply={setReply} onApprove={logPress} onDeny={logPress} />
    </Page>
  );
}

export const _Default = () => <Review />;
export const WithReply = () => <Review reply="Thanks for the receipt!" label="Approve & Pay" />;
export const Disabled = () => <Review disabled />;
/** Whoever lacks the budget for it can still deny. */
export const ApproveDisabled = () => <Review isApproveDisabled />;
