/*
 * Shows two choices, sending and requesting funds, in a bottom sheet and starts the chosen one
 * after the sheet is dismissed. Both actions go through choose, while the dismiss button closes
 * the sheet and does nothing more.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, Divider, FancyButton, type OverlayHandle, SentenceButton } from "~/lumbrel/src";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";

type TransferFundsBottomsheetProps = {
  /** Either runs when the sheet has gone. */
  sendOnPress(): void;
  requestOnPress(): void;
};

/** Offers to give money, or to ask for some. */
export function TransferFundsBottomsheet({ sendOnPress, requestOnPress }: TransferFundsBottomsheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Builds a press handler; the action doesn't run while rendering. It needs a truthy result from
  // dismiss, so a dismissal that reports false, or a ref that is still null and gives undefined,
  // starts nothing.
  const choose = (action: () => void) => async () => {
    if (await sheet.current?.dismiss()) action();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <View style={styles.choices}>
        <FancyButton.Action
          actionText="Send funds"
          imageSrc={picture("instant_money_2")}
          onPress={choose(sendOnPress)}
        />
        <FancyButton.Action
          actionText="Request funds"
          imageSrc={picture("penny_holder")}
          onPress={choose(requestOnPress)}
        />
      </View>
      <Divider />
      <SentenceButton.Neutral onPress={() => void sheet.current?.dismiss()} testID="dismiss button">
        Dismiss
      </SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ choices: { flexDirection: "row", gap: 15, padding: 24 } });
