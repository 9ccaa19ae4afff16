import { StyleSheet, View } from "react-native";
import { defaultAddressWillBeUsed, userHasDismissedTooManyTimes } from "~/app/core/addresses";
import { useShowAlerts } from "~/app/core/alerts";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useUpdateUser } from "~/app/core/people";
import { ButtonBottomSheet, StyledText } from "~/lumbrel/src";

type AddressRequestBottomSheetProps = {
  userId: string;
  /** Their first card comes once they have ordered it, and isn't to be waited for. */
  canOrderCard?: boolean;
};

/** Asks somebody where a new card or other mail is to go. Who leaves it again and again gets their company's address. */
export function AddressRequestBottomSheet({ userId, canOrderCard }: AddressRequestBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert, showToast } = useShowAlerts();
  const [updateUser] = useUpdateUser();
  function confirm() {
    if (canOrderCard) showToast({ text: "Address saved." });
    else openScreen("AddressRequestConfirmationSheet");
  }
  const enterAddress = () =>
    openScreen("addressRequestFormScreen", {
      autoSaveCompany: true,
      onClose: (hasOwnAddress) => hasOwnAddress && confirm(),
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
