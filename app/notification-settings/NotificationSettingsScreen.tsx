/*
 * Shows what a user is told and how, all from one settings query. The row on suspicious activity
 * appears as soon as there is a user; the one on reimbursement e-mails needs an active
 * reimbursement feature at the company and a setting that has a frequency. Nothing is changed
 * here: each row shows the present choice as its subtitle and opens a screen of its own.
 */
import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { useQuery } from "../core/graphql/useQuery";
import { SubPageHeader } from "../core/headers/SubPageHeader";
import { openScreen } from "../core/navigation/openScreen";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { UserNotificationTypeEnum } from "../core/schemaEnums";
import { frequencyText } from "./frequencies";
import { NOTIFICATION_SETTINGS_QUERY } from "./notificationSettingsQuery";

/** Of what somebody is told, and how. */
export function NotificationSettingsScreen() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { data, instead } = useQuery(NOTIFICATION_SETTINGS_QUERY);
  const user = data?.currentUser;
  // The company's switch comes first: without an active `reimbursementsInfo` the setting is not
  // even looked up, though the user may have one. A missing list, or one without this type, gives
  // undefined too, and the whole "Emails" section with its header stays away.
  const reimbursements = user?.company?.reimbursementsInfo?.active
    ? user.notificationSettings?.find(({ type }) => type === UserNotificationTypeEnum.REIMBURSEMENTS)
    : undefined;
  // `instead` fills the page for as long as there is no user, which includes an answer whose
  // `currentUser` is null.
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader title="Notifications" navigationDismiss={goBack} />
      <Divider />
      {!user && instead}
      {user && (
        <>
          <ListItemNormal
            zero
            title="Suspicious activity"
            subtitle={user.smsOptIn && user.cellPhone ? "Text message" : "Off"}
            navArrowMode={NavArrowMode.Visible}
            onPress={() => openScreen("suspiciousActivityDetails")}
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
