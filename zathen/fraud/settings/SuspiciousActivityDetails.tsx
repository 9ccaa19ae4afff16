/*
 * Switches text alerts for suspicious purchases on or off. Switching on takes a detour through the
 * phone number screen, whose success callback does the saving, while switching off saves at once.
 * During a save the switch shows the choice, and after it the query's data again.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useUpdateUser } from "~/app/core/people";
import { StyledText, SwitchField, useTheme } from "~/lumbrel/src";

export const SUSPICIOUS_ACTIVITY_QUERY = gql<"SuspiciousActivityQuery">`
  query SuspiciousActivityQuery {
    currentUser {
      id
      smsOptIn
      cellPhone
    }
  }
`;

/** Whether a text message warns somebody of suspicious purchases, which takes a number. */
export function SuspiciousActivityDetails() {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  const { data, instead } = useQuery(SUSPICIOUS_ACTIVITY_QUERY);
  const [updateUser] = useUpdateUser();
  /** What was chosen and isn't saved yet. */
  const [chosen, setChosen] = useState<boolean>();
  const header = <SubPageHeader title="Suspicious activity" navigationDismiss={goBack} />;
  const { currentUser } = data ?? {};
  if (!currentUser) return <FormScreen header={header}>{instead}</FormScreen>;

  const { id: userId, cellPhone } = currentUser;
  function save(smsOptIn: boolean) {
    // Moves the switch before the backend has answered: `chosen` wins over the loaded value, even
    // when it is false.
    setChosen(smsOptIn);
    const end = (text: string) => {
      // Dropped after a failure as well, so that the switch returns to the position that the
      // loaded data gives it.
      setChosen(undefined);
      showToast({ text });
    };
    updateUser(
      { userId, smsOptIn },
      { onSuccess: () => end("Success!"), onFailure: () => end("Failed to save changes.") },
    );
  }
  // Switching on asks for the number even if one is known, which is then filled in. Whoever
  // cancels there never reaches `save`, so `chosen` stays undefined and the switch stays off.
  const toggle = (isOn: boolean) =>
    isOn
      ? openScreen("phoneNumberScreen", { userId, userPhoneNumber: cellPhone, onSuccess: () => save(true) })
      : save(false);
  // An opt-in without a number counts as off: with `smsOptIn` true and `cellPhone` null the switch
  // shows off, and turning it on asks for the number.
  return (
    <FormScreen header={header}>
      <View style={styles.text}>
        <StyledText.BodyMedium color={colors.textSecondary}>
          Receive a text message when suspicious activity arises on your account.
        </StyledText.BodyMedium>
      </View>
      <SwitchField
        label="Text message"
        value={chosen ?? !!(currentUser.smsOptIn && cellPhone)}
        onValueChange={toggle}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ text: { padding: 24 } });
