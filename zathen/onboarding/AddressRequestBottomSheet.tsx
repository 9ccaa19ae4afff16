import { StyleSheet, View } from "react-native";
import { defaultAddressWillBeUsed, userHasDismissedTooManyTimes } from "~/app/core/addresses";
import { useShowAlerts } from "~/app/core/alerts";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useUpdateUser } from "~/app/core/people";
import { ButtonBottomSheet, StyledText } from "~/lumbrel/src";

/** Asks somebody where a new card or other mail is to go. Who leaves it again and again gets their company's address. */
export function AddressRequestBottomSheet({ userId }: { userId: string }) {
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert } = useShowAlerts();
  const [updateUser] = useUpdateUser();
  const enterAddress = () =>
    openScreen("addressRequestFormScreen", {
      autoSaveCompany: true,
      onClose: (hasOwnAddress) => hasOwnAddress && openScreen("AddressRequestConfirmationSheet"),
    });
  async function leave() {
    if (!(await userHasDismissedTooManyTimes(userId).catch(() => false))) return;
    const showAddress = () => showCriticalAlert(defaultAddressWillBeUsed);
    // What can't be saved is asked for at the next sign-in.
    updateUser({ userId, useCompanyMailingAddress: true }, { onSuccess: showAddress, onFailure() {} });
  }
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={[
        { label: "Enter my address", onPress: enterAddress },
        { label: "Not now", onPress: leave, isNeutral: true },
      ]}
      hideCancel
      onCancel={leave}
    >
      <View style={styles.content}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          Where should your mail go?
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>
          Tell us your mailing address, so that a new card finds you. Your company's address works, too.
        </StyledText.BodyMedium>
      </View>
    </ButtonBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 24 } });
