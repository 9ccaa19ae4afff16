/*
 * Lists the account actions under the page header and turns a press on one into an event for the
 * authentication state machine. The screen neither navigates nor signs out by itself: what follows
 * a press is up to that machine.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import type { AuthEvent } from "~/authentication/machine/events";
import { LockIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/LockIcon";
import { SignOutIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/SignOutIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { MainPageProfileHeader } from "../core/headers/MainPageProfileHeader";
import { loggedInUser } from "../user/loggedInUser";
import { MoreFooter } from "./MoreFooter";

/**
 * `event` is a function so that the user's id is read at the press and not once when the module
 * loads, when somebody else or nobody may be signed in. Titles must differ, as they also serve as
 * React keys.
 */
const rows: { title: string; Icon: typeof LockIcon; event(): AuthEvent }[] = [
  { title: "Login Options", Icon: LockIcon, event: () => ({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }) },
  { title: "Log Out", Icon: SignOutIcon, event: () => ({ type: "LOG_OUT", userId: loggedInUser.get()?.id }) },
];

/**
 * The empty `fill` view after the rows takes the height that is left, which keeps the footer at
 * the bottom.
 */
export function MoreScreen() {
  const { spacing } = useTheme();
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="More" />
      <View style={[styles.fill, { paddingHorizontal: spacing.spacing3x }]}>
        {rows.map(({ title, Icon, event }) => (
          <Pressable
            key={title}
            role="button"
            style={[styles.row, { gap: spacing.spacing2x, paddingVertical: spacing.spacing2x }]}
            onPress={() => Auth.stateMachineService.send(event())}
          >
            <Icon />
            <StyledText.BodyMedium>{title}</StyledText.BodyMedium>
          </Pressable>
        ))}
        <View style={styles.fill} />
        <MoreFooter />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", userSelect: "none" },
});
