/*
 * Collects a missing date of birth, or shows the known one in a disabled field. Submitting doesn't
 * save yet: it opens the confirmation sheet, and that one calls save. Success closes the screen
 * and runs onCompleted; failure offers another round through the sheet or a skip, which ends the
 * same way as success. The screen is locked and its header has no way back, so these are the exits
 * it offers.
 */
import dayjs from "dayjs";
import { Keyboard, StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { HelpLinks } from "~/app/core/appEnums";
import { FormScreen } from "~/app/core/components";
import { DateOfBirthField } from "~/app/core/fields";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { LockedScreen, openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useDateOfBirthForm } from "~/app/core/people";
import { useOpenLink } from "~/app/core/screenHooks";
import { Divider, FooterButton, FooterButtonType, StyledText, TextInputField, useTheme } from "~/lumbrel/src";

export const DATE_OF_BIRTH_REQUEST_FORM_SCREEN_QUERY = gql<"DateOfBirthRequestFormScreenQuery">`
  query DateOfBirthRequestFormScreenQuery {
    currentUser {
      id
      displayName
      dateOfBirth
    }
  }
`;

/**
 * A known date is brought into this format so that it looks like a typed one in the field and on
 * the sheet.
 */
const asShown = "MM/DD/YYYY";

/** Asks for the date of birth of a card's holder. It is left by saving or, when that fails, by skipping. */
export function DateOfBirthRequestFormScreen({ onCompleted }: { onCompleted?(): void }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalDecision } = useShowAlerts();
  const openLink = useOpenLink();
  const { data, instead } = useQuery(DATE_OF_BIRTH_REQUEST_FORM_SCREEN_QUERY);
  // Until the query has answered, both fallbacks leave the user, the name and the date empty, so
  // the hooks below can run on each render.
  const { currentUser } = data ?? {};
  const { displayName, dateOfBirth: known } = currentUser ?? {};
  const name = displayName ?? "";
  // The hook learns whether a date is known already and keeps the typed one. What remains in form
  // includes the save function used below.
  const { typedDate, onChange, canSave, isSaving, ...form } = useDateOfBirthForm(currentUser?.id, !!known);
  // A stored "1990-04-07" becomes "04/07/1990". It wins over anything typed.
  const birthDate = known ? dayjs(known).format(asShown) : typedDate;
  // Goes back before telling the caller. In the other order, goBack could close a screen that
  // onCompleted has just opened.
  const complete = () => {
    goBack();
    onCompleted?.();
  };
  // Refers to save, which is declared further down and itself refers to confirm. That works
  // because neither runs while the component renders.
  const confirm = () => openScreen("dateOfBirthRequestConfirmationBottomSheet", { name, birthDate, onConfirm: save });

  const save = () =>
    form.save({
      onSuccess() {
        showToast({ text: "Information saved. Thank you!" });
        complete();
      },
      // Trying again leads back through the confirmation sheet, not straight to save. Skipping
      // calls complete, so onCompleted can't take it for granted that a date was stored.
      onFailure: () =>
        showCriticalDecision({
          title: "Failed to save information",
          message: "Please try again or skip for now.",
          confirmButtonLabel: "Try again",
          onConfirm: confirm,
          dismissButtonLabel: "Skip",
          onDismiss: complete,
        }),
    });

  const link = { color: colors.action, style: styles.link };
  return (
    <LockedScreen>
      <FormScreen
        header={<SubPageHeader title="Update info" />}
        isBusy={isSaving}
        footer={
          <FooterButton
            type={FooterButtonType.ACTION}
            label="Submit"
            disabled={!canSave}
            onPress={() => {
              // Puts the keyboard away first so it doesn't cover the sheet that opens next.
              Keyboard.dismiss();
              confirm();
            }}
          />
        }
      >
        <StyledText.BodyMedium style={styles.text}>
          To improve our card program and help verify your identity, please provide your date of birth.{" "}
          <StyledText.BodyMedium
            {...link}
            onPress={() =>
              openLink(HelpLinks.PERSONAL_INFO_ARTICLE_LINK, "Error opening PERSONAL_INFO_ARTICLE_LINK URL")
            }
          >
            Learn more.
          </StyledText.BodyMedium>
        </StyledText.BodyMedium>
        <Divider />
        {!currentUser ? (
          instead
        ) : (
          <>
            <TextInputField.Standard label="Name" value={name} inline locked />
            <DateOfBirthField value={birthDate} disabled={!!known} onChange={onChange} />
            <StyledText.BodySmall
              color={link.color}
              style={[link.style, styles.text]}
              onPress={() =>
                openLink(HelpLinks.DATA_SECURITY_ARTICLE_LINK, "Error opening DATA_SECURITY_ARTICLE_LINK URL")
              }
            >
              How do we keep your data safe?
            </StyledText.BodySmall>
          </>
        )}
      </FormScreen>
    </LockedScreen>
  );
}

const styles = StyleSheet.create({ text: { padding: 24 }, link: { textDecorationLine: "underline" } });
