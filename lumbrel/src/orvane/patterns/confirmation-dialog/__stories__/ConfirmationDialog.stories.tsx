import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { OrvaneIcons } from "../../../foundation/icon";
import { CommonButton } from "../../common-button/CommonButton";
import { StyledText } from "../../styled-text/StyledText";
import { ConfirmationDialog, type ConfirmationDialogHandle } from "../ConfirmationDialog";

export default { title: "Orvane/patterns/Confirmation dialog" };

function Shown({ variant }: { variant: PlatformVariant }) {
  const dialog = useRef<ConfirmationDialogHandle>(null);
  const [answer, setAnswer] = useState("none");
  setPlatformVariant(variant);
  useEffect(() => void dialog.current?.show(), []);
  return (
    <View style={{ gap: 16, padding: 16 }}>
      <StyledText.BodyMedium>Answer: {answer}</StyledText.BodyMedium>
      <CommonButton.ActionEmphasis onPress={() => dialog.current?.show()}>Ask again</CommonButton.ActionEmphasis>
      <ConfirmationDialog
        ref={dialog}
        title="The budget has 3 members and unspent money."
        confirmButtonLabel="Delete budget"
        confirmIcon={OrvaneIcons.Delete}
        onConfirm={() => setAnswer("delete")}
        additionalButtonLabel="Archive it instead"
        additionalIcon={OrvaneIcons.Archive}
        onAdditionalButtonPress={() => setAnswer("archive")}
        onCancel={() => setAnswer("cancel")}
      />
    </View>
  );
}

export const OnIOS = () => <Shown variant="ios" />;
export const OnAndroid = () => <Shown variant="android" />;
