import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { useQuery } from "../core/graphql/useQuery";
import { SubPageHeader } from "../core/headers/SubPageHeader";
import { openScreen, wayTo } from "../core/navigation/openScreen";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { UserNotificationTypeEnum } from "../core/schemaEnums";
import { frequencyText } from "./frequencies";
import { NOTIFICATION_SETTINGS_QUERY } from "./notificationSettingsQuery";

/** Of what somebody is told, and how. */
export function NotificationSettingsScreen() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { data, ErrorComponent } = useQuery(NOTIFICATION_SETTINGS_QUERY, { fetchPolicy: "cache-and-network" });
  const user = data?.currentUser;
  const openTexts = wayTo("suspiciousActivityDetails");
  const reimbursements = user?.company?.reimbursementsInfo?.active
    ? user.notificationSettings?.find(({ type }) => type === UserNotificationTypeEnum.REIMBURSEMENTS)
    : undefined;
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader title="Notifications" navigationDismiss={goBack} />
      <Divider />
      {!data && (ErrorComponent ? <ErrorComponent /> : <LoadingIndicator size="large" />)}
      {user && openTexts && (
        <>
          <ListItemNormal
            zero
            title="Suspicious activity"
            subtitle={user.smsOptIn ? "Text message" : "Off"}
            navArrowMode={NavArrowMode.Visible}
            onPress={() => openTexts({})}
          />
          <Divider />
        </>
      )}
      {reimbursements?.frequency && (
        <>
          <ListSectionHeader label="Emails" fullWidthDivider />
          <ListItemNormal
            zero
            title="Reimbursements"
            subtitle={frequencyText(reimbursements.frequency)}
            navArrowMode={NavArrowMode.Visible}
            onPress={() => openScreen("ReimbursementNotificationSettingSelectorScreen")}
          />
          <Divider />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
