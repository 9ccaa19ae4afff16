/*
 * Shows what surrounds the widget for linking a bank: a sheet ahead of it, two messages for
 * failures and a notice about slow loading. These components hold no state of their own; the
 * opener passes the callbacks and tells by a flag whether it has failed before. A first failure
 * offers another try, a second one doesn't. Adding an account by its numbers is offered only where
 * `openManualGiactForm` was given, so leaving that out withdraws the choice.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ActionDialog } from "~/app/core/components";
import { useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, type SheetAction, StyledText, useTheme } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

type ByHand = {
  /** Left out for whoever may not add an account by its numbers. */
  openManualGiactForm?(): void;
};

/**
 * Gives a list of one action or none, so that callers can spread it among their own actions
 * without a condition. Without a form, spreading it before a closing button leaves just that
 * button.
 */
const byHand = (label: string, onPress: ByHand["openManualGiactForm"]): SheetAction[] =>
  onPress ? [{ label, onPress }] : [];
/**
 * The empty handler is there because an action needs one; nothing has to happen beyond leaving the
 * dialog.
 */
const close = (label: string): SheetAction => ({ label, isNeutral: true, onPress() {} });

/** What somebody can expect of linking their bank. */
export function MxWidgetInformationSheet({ openMxWidget, openManualGiactForm }: ByHand & { openMxWidget(): void }) {
  const { appName } = customText;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const cancel = () =>
    APM.log.info("Abandon Link a Bank Connection: User abandoned flow through MX information bottom sheet");
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      hideCancel
      actions={[
        { label: "Continue", onPress: openMxWidget },
        { label: "Cancel", isNeutral: true, onPress: () => void cancel() },
      ]}
    >
      <View style={styles.sheet}>
        <View style={styles.picture}>
          <Picture name="plug_link" width={160} height={80} />
        </View>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          Let’s connect your bank!
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>Linking your bank account will let you make payments in minutes.</StyledText.BodyMedium>
        <StyledText.BodyMedium>Here’s what to expect:</StyledText.BodyMedium>
        <StyledText.BodyMedium>
          • Connecting your bank with {appName} links all associated checking accounts.
        </StyledText.BodyMedium>
        <StyledText.BodyMedium>
          • You’ll be able to choose a primary payment account and disable accounts that you don't want to use to make
          payments to {appName}.
        </StyledText.BodyMedium>
        {openManualGiactForm && (
          <StyledText.CaptionLarge>
            You can also{" "}
            <StyledText.CaptionLarge
              color={colors.action}
              onPress={() => {
                // The sheet goes first, so that the form doesn't open on top of it.
                goBack();
                openManualGiactForm();
              }}
            >
              link your account manually.
            </StyledText.CaptionLarge>{" "}
            This process may take 2-4 days to complete.
          </StyledText.CaptionLarge>
        )}
      </View>
    </ButtonBottomSheet>
  );
}

const notLoaded = "An error occurred while trying to access bank account linking. Please try again.";

type ErrorLoadingProps = ByHand & {
  /** It isn't the first time. */
  widgetFailedState: boolean;
  /**
   * Run by "Try again": useLinkBank passes a function that opens the widget once more, so it does
   * more than close something.
   */
  closeWidgetFailure(): void;
};

/** The bank's window could not be opened. */
export function ErrorLoadingMXDialog(props: ErrorLoadingProps) {
  // On a first failure the manual form isn't offered, even when `openManualGiactForm` is given;
  // that waits for the second.
  if (!props.widgetFailedState) {
    return (
      <ActionDialog
        title="Hmm, something went wrong"
        text={notLoaded}
        image={<Picture name="earth_2" width={160} height={160} />}
        actions={[{ label: "Try again", onPress: props.closeWidgetFailure }, close("Close")]}
      />
    );
  }
  // `closeWidgetFailure` isn't used from here on: "Try again later" merely closes. Whoever may not
  // add an account by hand sees that button alone.
  return (
    <ActionDialog
      title="Let’s try something else"
      text={`${notLoaded}\n\nIf you need to link a bank account instantly, you can try again later.`}
      image={<Picture name="person_idea" width={160} height={160} />}
      actions={[...byHand("Link manually", props.openManualGiactForm), close("Try again later")]}
    />
  );
}

type ErrorConnectingProps = ByHand & {
  /** It isn't the first time. */
  failed: boolean;
  /**
   * Its result is ignored, so it has to report its own outcome, as the asynchronous one from
   * useLinkBank does with a toast.
   */
  tryAgain(): void;
};

/** The bank has let somebody in, but its accounts could not be imported. */
export function ErrorConnectingAccountSheet({ failed, tryAgain, openManualGiactForm }: ErrorConnectingProps) {
  const { goBack } = useCoreNavigation();
  const title = failed ? "We cannot connect your bank at this time" : "Couldn’t connect bank";
  // The actions follow from two values. With `failed` false and a form given there are two, "Try
  // again" and the manual way; with `failed` true the first is dropped and the manual way is left.
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      preventDismissingFromTapOutside
      actions={[
        ...(failed ? [] : [{ label: "Try again", onPress: tryAgain }]),
        ...byHand("Manually add your bank", openManualGiactForm),
      ]}
    >
      <View style={styles.sheet}>
        <View style={styles.picture}>
          <Picture name="earth_2" width={160} height={130} />
        </View>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">{title}</StyledText.TitleMediumEmphasis>
        {failed ? (
          <StyledText.BodyMedium>
            We apologize, but another error has occurred. Please manually add your bank to proceed.
          </StyledText.BodyMedium>
        ) : (
          <>
            <StyledText.BodyMedium>We’re so sorry, but we weren’t able to connect your bank.</StyledText.BodyMedium>
            <StyledText.BodyMedium>
              You can try again, just to be safe, or manually add your bank.
            </StyledText.BodyMedium>
          </>
        )}
      </View>
    </ButtonBottomSheet>
  );
}

/**
 * There is nothing to choose here, so it takes no props and its button has an empty handler.
 */
export const TakingLongerThanExpectedDialog = () => (
  <ActionDialog
    title="Accounts are taking longer to load than expected"
    text="To make sure you’re not waiting around for your accounts to load, we’ll email you when they have finished."
    image={<Picture name="mailbox_2" width={160} height={130} />}
    actions={[{ label: "Close", onPress() {} }]}
  />
);

const styles = StyleSheet.create({
  sheet: { padding: 24, gap: 16 },
  picture: { alignItems: "center" },
});
