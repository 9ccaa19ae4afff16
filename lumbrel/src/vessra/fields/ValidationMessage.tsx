/*
 * Shows a message as a caption, with an asterisk before it unless hideAsterisk is set.
 */
import { View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";
import { Asterisk } from "./Asterisk";

type ValidationMessageProps = { id?: string; message: string; color?: string; hideAsterisk?: boolean };

/** What is wrong with a field, read out as soon as it appears. */
export function ValidationMessage({ id, message, color, hideAsterisk }: ValidationMessageProps) {
  const styles = useStyles();
  // The polite live region lets a screen reader finish what it is saying before it reads the
  // message, so an error that appears during typing doesn't cut other speech off.
  return (
    <View id={id} accessibilityLiveRegion="polite" style={styles.line}>
      <Text.Caption color={color}>
        {!hideAsterisk && (
          <>
            <Asterisk />{" "}
          </>
        )}
        {message}
      </Text.Caption>
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  line: { paddingHorizontal: spacing.largeMargin, paddingVertical: spacing.smallMargin },
}));
