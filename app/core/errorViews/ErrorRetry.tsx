import type { ReactElement } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { useRetryOnReturn } from "~/platform/useRetryOnReturn";
import { CustomerSupport } from "../../configuration/registries";

type ErrorRetryProps = {
  tryAgain(): void;
  restart?(): void;
  /** The backend has answered, without what was asked for. */
  isRefused?: boolean;
  /** In place of the usual words. */
  excuse?: ReactElement;
};

/**
 * Says that the backend can't be reached, and tries again by itself once it can be; or that it doesn't give what somebody
 * wants to see.
 */
export function ErrorRetry({ tryAgain, restart, isRefused, excuse }: ErrorRetryProps) {
  const { spacing } = useTheme();
  useRetryOnReturn(!isRefused && tryAgain);
  return (
    <ScrollView contentContainerStyle={[styles.screen, { padding: spacing.spacing2x, gap: spacing.spacing4x }]}>
      {excuse ?? (isRefused ? notForYou : <ZeroState.Error onPress={() => void CustomerSupport.contactSupport()} />)}
      <View>
        <View style={styles.row}>
          <CommonButton.ActionEmphasis onPress={tryAgain}>Try again</CommonButton.ActionEmphasis>
        </View>
        {restart ? (
          <SentenceButton.Action onPress={restart}>Restart</SentenceButton.Action>
        ) : (
          <View style={styles.placeOfRestart} />
        )}
      </View>
    </ScrollView>
  );
}

const notForYou = (
  <ZeroState.Custom
    image={<Picture name="binoculars" />}
    title="We can't show you this"
    subText="It may have been deleted, or is somebody else's."
  />
);

const styles = StyleSheet.create({
  screen: { flexGrow: 1, justifyContent: "space-evenly" },
  row: { flexDirection: "row", justifyContent: "center" },
  placeOfRestart: { height: 56 }, // so that "Try again" stands in one place
});
