import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";

type ErrorRowProps = {
  /** Begins the sentence, as in "Your card". */
  what: string;
  refetch(): Promise<unknown>;
};

/** Stands in for one part of a page that could not be loaded, and leaves the others in sight. */
export function ErrorRow({ what, refetch }: ErrorRowProps) {
  const [isRetrying, setIsRetrying] = useState(false);
  const tryAgain = () => {
    const finish = () => setIsRetrying(false);
    setIsRetrying(true);
    refetch().then(finish, finish);
  };
  return (
    <View style={styles.row}>
      <StyledText.BodyMedium style={styles.text}>{what} could not be loaded.</StyledText.BodyMedium>
      <CommonButton.Action disabled={isRetrying} onPress={tryAgain}>
        Try again
      </CommonButton.Action>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingLeft: 24, paddingVertical: 8 },
  text: { flex: 1 },
});
