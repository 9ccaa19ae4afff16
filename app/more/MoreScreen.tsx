import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import type { AuthEvent } from "~/authentication/machine/events";
import { AuthenticatorIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/AuthenticatorIcon";
import { LockIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/LockIcon";
import { SignOutIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/SignOutIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { MainPageProfileHeader } from "../core/headers/MainPageProfileHeader";
import { openScreen, wayTo } from "../core/navigation/openScreen";
import type { FeatureTab } from "../tabs/allTabs";
import { useFeatureTabs } from "../tabs/featureTabs";
import { loggedInUser } from "../user/loggedInUser";
import { MoreFooter } from "./MoreFooter";

type Row = { title: string; Icon: FeatureTab["Icon"]; onPress(): void };

const send = (event: AuthEvent) => Auth.stateMachineService.send(event);

const settings: Row[] = [
  { title: "Login Options", Icon: LockIcon, onPress: () => send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }) },
  { title: "Edit Nav Bar", Icon: AuthenticatorIcon, onPress: () => openScreen("editBottomTabs") },
  { title: "Log Out", Icon: SignOutIcon, onPress: () => send({ type: "LOG_OUT", userId: loggedInUser.get()?.id }) },
];

export function MoreScreen() {
  const { spacing } = useTheme();
  const tabs = useFeatureTabs().moreTabs.map(({ tabLabel, Icon, initialRoute }) => ({
    title: tabLabel,
    Icon,
    onPress: () => wayTo<string>(initialRoute)?.(),
  }));
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="More" />
      <View style={[styles.fill, { paddingHorizontal: spacing.spacing3x }]}>
        <ScrollView style={styles.fill}>
          {[...tabs, ...settings].map(({ title, Icon, onPress }) => (
            <Pressable
              key={title}
              role="button"
              style={[styles.row, { gap: spacing.spacing2x, paddingVertical: spacing.spacing2x }]}
              onPress={onPress}
            >
              <Icon />
              <StyledText.BodyMedium>{title}</StyledText.BodyMedium>
            </Pressable>
          ))}
        </ScrollView>
        <MoreFooter />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", userSelect: "none" },
});
