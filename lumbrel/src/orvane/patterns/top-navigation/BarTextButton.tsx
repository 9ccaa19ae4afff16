import { Keyboard } from "react-native";
import { CommonButton, type CommonButtonProps } from "../common-button/CommonButton";

const longestLabel = 15;

/** A text button of the bar, which has little room. Like the bar's icons it puts the keyboard away first. */
export function BarTextButton({ label = "", onPress, ...props }: CommonButtonProps & { label?: string }) {
  return (
    <CommonButton.Action
      {...props}
      onPress={(event) => {
        Keyboard.dismiss();
        onPress?.(event);
      }}
    >
      {label.length > longestLabel ? `${label.slice(0, longestLabel)}...` : label}
    </CommonButton.Action>
  );
}
