/*
 * Shows two groups of switches, with which somebody chooses email or mobile messages about the
 * spend target. One query loads the settings for both groups, and the switches appear only once
 * its data is there. From then on each switch keeps its own state, changes it at once when
 * pressed, and saves just its own channel. If saving fails, the switch goes back.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { NotificationPreferencesFragment } from "~/generated/api";
import { NavigationButton, StyledText, ToggleInputField } from "~/lumbrel/src";
import { SINGLE_CARD_BUDGET_NOTIFICATIONS_QUERY, useUpdateUserPreferences } from "./notifications";

/**
 * `name` is the alias under which the query returns a group, and `group` is what the mutation
 * sends to change it. Both must match the query in `./notifications`. Thanks to `as const`,
 * `data[name]` is checked against the query's type.
 */
const groups = [
  {
    name: "cardApproachingTarget",
    group: "scb_card_approaching_target",
    title: "Get notified when you’re within 20% of your spend target.",
  },
  {
    name: "cardTargetExceeded",
    group: "scb_card_target_exceeded",
    title: "Get notified when you reach or exceed your spend target.",
  },
] as const;

/** Lets somebody choose how they hear that a card has spent what it should. */
export function CardNotificationSettings() {
  const { goBack } = useCoreNavigation();
  // While there is no data, `instead` is what gets rendered in place of the switches.
  const { data, instead } = useQuery(SINGLE_CARD_BUDGET_NOTIFICATIONS_QUERY, { isLoadedOnce: true });
  return (
    <FormScreen
      header={
        <SubPageHeader
          ignoreNotchPadding
          title="Notifications"
          LeftComponent={<NavigationButton.Close onPress={goBack} />}
        />
      }
    >
      {data ? (
        <>
          <StyledText.BodyMedium style={styles.introduction}>
            Choose the notifications you'd like to receive for this card.
          </StyledText.BodyMedium>
          {groups.map(({ name, group, title }) => (
            <Group key={group} group={group} title={title} preference={data[name]?.[0]} />
          ))}
        </>
      ) : (
        instead
      )}
    </FormScreen>
  );
}

type GroupProps = { group: string; title: string; preference?: NotificationPreferencesFragment };

/**
 * A group without a stored preference shows both channels as off, since `!!undefined` is false.
 */
const Group = ({ group, title, preference }: GroupProps) => (
  <>
    <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.heading}>
      {title}
    </StyledText.BodyMediumEmphasis>
    <Channel group={group} label="Email" channel="sendEmail" isOn={!!preference?.sendEmail} />
    <Channel group={group} label="Mobile" channel="sendMobilePush" isOn={!!preference?.sendMobilePush} />
  </>
);

type ChannelProps = { group: string; label: string; channel: "sendEmail" | "sendMobilePush"; isOn: boolean };

function Channel({ group, label, channel, isOn }: ChannelProps) {
  const showToast = useShowToast();
  const [update] = useUpdateUserPreferences();
  // `isOn` counts only when the switch first mounts. That works because the switches aren't
  // rendered before the data is there.
  const [value, setValue] = useState(isOn);
  const toggle = (next: boolean) => {
    setValue(next);
    // Sends only the channel that was pressed. Turning on Mobile for the first group sends `{
    // group: "scb_card_approaching_target", sendMobilePush: true }` and leaves `sendEmail` out.
    update(
      { notificationPreferences: [{ group, [channel]: next }] },
      {
        onSuccess: () => showToast({ text: "Success!" }),
        onFailure() {
          // Undoes the change that was shown in advance: if `next` was true, the switch returns to
          // false.
          setValue(!next);
          showToast({ text: "Failed to save changes." });
        },
      },
    );
  };
  return <ToggleInputField label={label} value={value} onToggle={toggle} hideSeparator />;
}

const styles = StyleSheet.create({
  introduction: { padding: 24 },
  heading: { paddingHorizontal: 24, paddingTop: 16, paddingBottom: 8 },
});
