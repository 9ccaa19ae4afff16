import { useEffect, useRef } from "react";
import { View } from "react-native";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { CommonButton } from "../../common-button/CommonButton";
import { CriticalAlert, CriticalDecision } from "../CriticalMessage";
import type { CriticalMessageHandle, CriticalMessageProps } from "../CriticalMessageBase";

export default { title: "Orvane/patterns/Critical message" };

const question = {
  title: "Allow access to your camera",
  message: "Corvena needs it to take pictures of receipts.",
  confirmButtonLabel: "Open settings",
};

function Shown({ variant, Message = CriticalDecision, ...props }: Partial<CriticalMessageProps> & ShownProps) {
  const message = useRef<CriticalMessageHandle>(null);
  setPlatformVariant(variant);
  useEffect(() => message.current?.show(), []);
  return (
    <View style={{ flex: 1, justifyContent: "flex-end" }}>
      <CommonButton.ActionEmphasis onPress={() => message.current?.show()}>Show again</CommonButton.ActionEmphasis>
      <Message {...question} {...props} ref={message} />
    </View>
  );
}
type ShownProps = { variant: PlatformVariant; Message?: typeof CriticalAlert };

export const DecisionOnIOS = () => <Shown variant="ios" />;
export const DecisionOnAndroid = () => <Shown variant="android" />;
export const ShortDecisionOnAndroid = () => <Shown variant="android" confirmButtonLabel="Ok" />;
export const AlertOnIOS = () => <Shown variant="ios" Message={CriticalAlert} message="" />;
export const AlertOnAndroid = () => <Shown variant="android" Message={CriticalAlert} />;
