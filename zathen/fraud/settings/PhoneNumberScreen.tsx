/*
 * Edits the customer's cell phone number and tells the opener once it is saved. The field reports
 * the number and its validity on a change, Save sends the number through `useUpdateUser`, and the
 * result either closes the screen or leaves it open with the reason. A refusal by the backend is
 * kept apart from the field's own validation, and either of them blocks Save.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { PhoneNumberField } from "~/app/core/fields";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useUpdateUser } from "~/app/core/people";
import { FooterButton, FooterButtonType, NavigationButton, StyledText } from "~/lumbrel/src";

type PhoneNumberScreenProps = { userId: string; userPhoneNumber?: string | null; onSuccess(): void };

/** Asks for the number that text messages go to. */
export function PhoneNumberScreen({ userId, userPhoneNumber, onSuccess }: PhoneNumberScreenProps) {
  const { goBack } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  const [updateUser] = useUpdateUser();
  const [cellPhone, setCellPhone] = useState(userPhoneNumber ?? "");
  // Starts as false even when a number is filled in: Save stays disabled until the field has
  // reported a valid one.
  const [isValid, setIsValid] = useState(false);
  const [refusal, setRefusal] = useState<string>();

  function save() {
    updateUser(
      { userId, cellPhone },
      {
        onSuccess() {
          // The screen closes before the opener hears of it, so this `goBack` can't take away
          // something that `onSuccess` has just opened.
          goBack();
          onSuccess();
        },
        onFailure({ reason, said }) {
          // A refused number is explained at the field and blocks Save until it is edited. Other
          // failures give a toast and leave Save enabled, so the same number can be sent again.
          if (reason === "invalid") setRefusal(said);
          else showToast({ text: "Could not update phone number", type: ToastType.ERROR });
        },
      },
    );
  }
  return (
    <FormScreen
      header={<SubPageHeader title="Phone number" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />}
      footer={
        <FooterButton
          label="Save"
          type={FooterButtonType.ACTION}
          disabled={!isValid || !cellPhone || !!refusal}
          onPress={save}
        />
      }
    >
      <View style={styles.title}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          Enter your cell phone number
        </StyledText.TitleMediumEmphasis>
      </View>
      <PhoneNumberField
        accessibilityLabel="Phone number"
        label=""
        placeholder="Enter number"
        enforceLength={10}
        hideCountryCode
        pinCursorToEnd={false}
        showValidationMessageBeforeTyping
        externalValidationError={refusal}
        value={cellPhone}
        onChange={(number, isValid) => {
          setCellPhone(number);
          setIsValid(isValid);
          // The refusal was about the number that had been sent. If an edit didn't lift it, Save
          // would stay disabled.
          setRefusal(undefined);
        }}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: { padding: 24 } });
