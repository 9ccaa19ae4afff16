/*
 * Shows a bottom sheet that explains to the customer why card creation or ordering is paused. The
 * sheet only displays: `limitText` chooses the wording from the error's message, so the raw
 * backend text never appears on the screen.
 */
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, StyledText } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { limitText } from "./limitText";

/** Explains why nobody gets another card now. */
export function DailyLimitInterrupt({ error }: { error: Error }) {
  // Passed on as `navigationDismiss`, so that the route goes away together with the sheet.
  const { goBack } = useCoreNavigation();
  return (
    <BottomSheet navigationDismiss={goBack} doneButton edges={["bottom"]}>
      <View style={styles.content}>
        <View style={styles.picture}>
          <Picture name="hand_card" width={160} height={160} />
        </View>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          Unusual activity detected
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>{limitText(error.message)}</StyledText.BodyMedium>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
  picture: { alignItems: "center" },
});
