/*
 * Lets a user choose one frequency for reimbursement e-mails and saves it at once, without a
 * separate button. The present choice comes from the same query that the settings page uses, and a
 * press runs the mutation. Success leads back to the page before; a failure shows an alert and
 * leaves the list open for another try.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { SimpleSelectorCell } from "~/lumbrel/src/vessra/lists/SimpleSelectorCell";
import { useShowAlerts } from "../core/alerts/alertsContext";
import { gql } from "../core/graphql/gql";
import { useMutation } from "../core/graphql/useMutation";
import { useQuery } from "../core/graphql/useQuery";
import { SubPageHeader } from "../core/headers/SubPageHeader";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { type UserNotificationFrequencyEnum, UserNotificationTypeEnum } from "../core/schemaEnums";
import { frequencies, frequencyText } from "./frequencies";
import { NOTIFICATION_SETTINGS_QUERY } from "./notificationSettingsQuery";

/**
 * The answer brings back the id with the new frequency, two fields that the settings query also
 * reads for each setting.
 */
const UPDATE_USER_NOTIFICATION_SETTING = gql<"UpdateUserNotificationSettingMutation">`
  mutation UpdateUserNotificationSettingMutation($input: UpdateUserNotificationSettingInput!) {
    updateUserNotificationSetting(input: $input) {
      userNotificationSetting {
        id
        frequency
      }
    }
  }
`;

const { REIMBURSEMENTS } = UserNotificationTypeEnum;

type Option = { id: UserNotificationFrequencyEnum };
/**
 * The list selector works on items with an `id`, so each plain frequency is wrapped in an object,
 * in the order of `frequencies`.
 */
const options: Option[] = frequencies.map((id) => ({ id }));

const renderOption = ({ id }: Option, isSelected: boolean) => (
  <SimpleSelectorCell text={frequencyText(id)} isSelected={isSelected} testID="frequency" />
);

/** How often e-mails about reimbursements come. A press chooses it. */
export function ReimbursementNotificationSettingSelectorScreen() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  const { data, instead } = useQuery(NOTIFICATION_SETTINGS_QUERY);
  const [update, { loading: isSaving }] = useMutation(UPDATE_USER_NOTIFICATION_SETTING);
  // Undefined while the data is loading, and also when the user has no setting of this type; the
  // list then has nothing selected.
  const current = data?.currentUser?.notificationSettings?.find(({ type }) => type === REIMBURSEMENTS)?.frequency;

  // Going back waits for the save to succeed, so nobody leaves in the belief that a failed choice
  // was kept.
  const choose = (frequency: UserNotificationFrequencyEnum) =>
    update(
      { type: REIMBURSEMENTS, frequency },
      {
        onSuccess: goBack,
        onFailure: () => showCriticalAlert({ title: "Failed to save changes", message: "Please try again later." }),
      },
    );
  // Only the first item of a change counts. An empty selection gives no option and saves nothing,
  // and presses during a running save are ignored, so that two saves from this screen do not
  // overlap.
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader title="Reimbursements" navigationDismiss={goBack} />
      {!data ? (
        instead
      ) : (
        <ListSelector<Option>
          items={options}
          multiSelect={false}
          selectedItems={current ? [{ id: current }] : []}
          onChange={([option]) => option && !isSaving && choose(option.id)}
          renderRow={renderOption}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
