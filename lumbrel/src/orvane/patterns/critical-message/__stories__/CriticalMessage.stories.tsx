/*
 * Shows alerts and decisions, with standard and with custom texts, once for each platform.
 * `Messages` sets the variant and holds the status line, while each `Opener` renders the component
 * it is given as `Message` and shows it through a ref. Answers come back through `tell` and
 * replace the status.
 */
import { type ComponentProps, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { CommonButton } from "../../common-button/CommonButton";
import { StyledText } from "../../styled-text/StyledText";
import { CriticalAlert, CriticalDecision } from "../CriticalMessage";
import type { CriticalMessageHandle } from "../CriticalMessageBase";

export default { title: "Orvane/patterns/CriticalMessage" };

/**
 * Partial, since `Opener` supplies the title and both callbacks itself.
 */
type OpenerProps = Partial<ComponentProps<typeof CriticalDecision>> & {
  label: string;
  Message: typeof CriticalDecision | typeof CriticalAlert;
  tell(status: string): void;
};

/**
 * Because onDismiss is passed by default, the alerts here have a "Cancel" button as well. The time
 * in the status makes two equal answers in a row distinguishable. Props of a story are spread last
 * and win over these defaults.
 */
function Opener({ label, Message, tell, ...props }: OpenerProps) {
  const message = useRef<CriticalMessageHandle>(null);
  return (
    <>
      <CommonButton.ActionEmphasis onPress={() => message.current?.show()}>{label}</CommonButton.ActionEmphasis>
      <Message
        ref={message}
        title="Title"
        onConfirm={() => tell(`${Date.now()} confirmed`)}
        onDismiss={() => tell(`${Date.now()} dismissed`)}
        {...props}
      />
    </>
  );
}

function Messages({ variant }: { variant: PlatformVariant }) {
  const [status, setStatus] = useState("");
  // Has to happen before the children render, as CriticalMessageBase asks for the variant on
  // rendering and chooses both the body and the timing of reports by it.
  setPlatformVariant(variant);
  return (
    <Page ground="surfaceBasePaper">
      <View style={styles.column}>
        <StyledText.BodyMedium>{status}</StyledText.BodyMedium>
        <Opener label="Standard critical alert" Message={CriticalAlert} tell={setStatus} />
        <Opener
          label="Critical alert custom text"
          Message={CriticalAlert}
          tell={setStatus}
          message="Critical alert message that the text is really really long."
        />
        <Opener label="Standard critical decision" Message={CriticalDecision} tell={setStatus} />
        <Opener
          label="Critical decision custom text"
          Message={CriticalDecision}
          tell={setStatus}
          message="Critical decision message that explains what each of the two answers will do."
          confirmButtonLabel="Confirm*"
          dismissButtonLabel="Dismiss*"
        />
      </View>
    </Page>
  );
}

export const _Default = () => <Messages variant="ios" />;
export const OnAndroid = () => <Messages variant="android" />;

const styles = StyleSheet.create({ column: { flex: 1, justifyContent: "space-evenly", padding: 24 } });
