/*
 * Holds somebody on a locked screen until their date of birth is stored. The query tells whether a
 * date is already known, the form hook keeps what is typed and saves it, and the footer button
 * starts the saving. Success leaves the screen and then tells the caller; failure asks whether to
 * try again and otherwise stays.
 */
import { Keyboard } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { HelpLinks } from "~/app/core/appEnums";
import { FormScreen } from "~/app/core/components";
import { DateOfBirthField } from "~/app/core/fields";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { LockedScreen, useCoreNavigation } from "~/app/core/navigation";
import { useDateOfBirthForm } from "~/app/core/people";
import { useOpenLink } from "~/app/core/screenHooks";
import {
  ContextualBanner,
  ContextualBannerVariant,
  FooterActionBar,
  PageSectionHeader,
  PrimaryActionButtonVariant,
  useTheme,
} from "~/lumbrel/src";

export const COMPLETE_USER_SETUP_QUERY = gql<"CompleteUserSetupQuery">`
  query CompleteUserSetupQuery {
    currentUser {
      id
      hasDateOfBirth
    }
  }
`;

const reason =
  "To comply with applicable laws and requirements for financial institutions, we’re required to collect personal information.";

/** Asks somebody for what is still missing before they can go on. Nothing but an answer leads out. */
export function CompleteUserSetupScreen({ onSubmit }: { onSubmit?(): void }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalDecision } = useShowAlerts();
  const openLink = useOpenLink();
  const { data, instead } = useQuery(COMPLETE_USER_SETUP_QUERY);
  const { currentUser } = data ?? {};
  // Compared with true, so a user who hasn't loaded counts as not known. The field is shown only
  // for a loaded user without a date, and the toast is left out when there was nothing to update.
  const isKnown = currentUser?.hasDateOfBirth === true;
  const { typedDate, onChange, canSave, isSaving, save } = useDateOfBirthForm(currentUser?.id, isKnown);

  // Passes itself on as the answer to "Try again", so each failure can lead to another attempt
  // with the same date until one succeeds or the person cancels.
  const submit = () =>
    save({
      onSuccess() {
        if (!isKnown) showToast({ text: "Date of birth updated." });
        // The screen is left before the caller hears of it, so whatever onSubmit opens comes after
        // this screen has been told to go.
        goBack();
        onSubmit?.();
      },
      onFailure: () =>
        showCriticalDecision({
          title: "Failed to update date of birth",
          message: "Please try again.",
          confirmButtonLabel: "Try again",
          onConfirm: submit,
          dismissButtonLabel: "Cancel",
        }),
    });

  const learnMore = () =>
    openLink(HelpLinks.PERSONAL_INFO_ARTICLE_LINK, "Error opening PERSONAL_INFO_ARTICLE_LINK URL");
  // The header gets no dismiss handler, unlike that of other pages, so it offers no way around the
  // question.
  return (
    <LockedScreen>
      <FormScreen
        backgroundColor={colors.alternateBackground}
        isBusy={isSaving}
        header={<SubPageHeader title="Complete your setup" />}
        footer={
          <FooterActionBar
            primaryActionButton={{
              title: "Submit",
              variant: PrimaryActionButtonVariant.ActionEmphasis,
              disabled: !canSave,
              // The keyboard goes first, so that it doesn't cover the toast or the alert that
              // follows.
              onPress() {
                Keyboard.dismiss();
                submit();
              },
            }}
          />
        }
      >
        {!currentUser && instead}
        {currentUser && (
          <ContextualBanner
            variant={ContextualBannerVariant.Info}
            text={reason}
            actionButton={{ title: "Learn more", onPress: learnMore }}
          />
        )}
        {currentUser && !isKnown && (
          <>
            <PageSectionHeader label="Personal information" />
            <DateOfBirthField value={typedDate} onChange={onChange} hideSeparator />
          </>
        )}
      </FormScreen>
    </LockedScreen>
  );
}
