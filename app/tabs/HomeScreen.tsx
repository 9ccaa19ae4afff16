/*
 * Greets the signed-in user by name, with their company's name beneath it, clear of the screen's
 * top inset. The user comes from an observable, so a change to it renders the texts anew; without
 * a user, the optional chains leave out the names.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useObservable } from "~/platform/observable";
import { loggedInUser } from "../user/loggedInUser";

export function HomeScreen() {
  const { colors, spacing } = useTheme();
  const { top } = useSafeAreaInsets();
  const user = useObservable(loggedInUser);
  return (
    <View style={[styles.fill, { paddingTop: top + spacing.spacing4x, paddingHorizontal: spacing.spacing3x }]}>
      <StyledText.TitleMediumEmphasis>Hello, {user?.displayName}</StyledText.TitleMediumEmphasis>
      <StyledText.BodyMedium color={colors.textSecondary}>{user?.company?.name}</StyledText.BodyMedium>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
