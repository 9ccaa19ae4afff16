/*
 * Leads people to the outside partners for gift cards and travel. The gift card dialog warns that
 * the app is being left and opens the site only on Continue; if that fails, the error is logged
 * and a toast tells of it. The travel sheet explains the way from booking to reimbursement in
 * numbered steps, with links to the partner and to a help page. Neither of them redeems points:
 * travel is redeemed afterwards, through the usual flow.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CustomerSupport, customText, Strings } from "~/app/configuration/registries";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { HelpLinks } from "~/app/core/appEnums";
import { ActionDialog } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useOpenLink } from "~/app/core/screenHooks";
import {
  BottomSheet,
  FooterButton,
  FooterButtonType,
  type OverlayHandle,
  SentenceButton,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { open } from "~/platform/links";
import { Illustration } from "../points/Illustration";

/** Tells that gift cards are chosen elsewhere, and leads there. */
export function ConnectToGiftCardPartnerDialog() {
  const { appName } = customText;
  const { APM } = useFeatureAPM();
  const showToast = useShowToast();

  function openCorvenaGiftCardPartner() {
    // Not awaited, so that a slow event log does not hold up the link. The visit is logged before
    // the link is tried, and therefore counts even when opening fails.
    void CustomerSupport.logEvent("Visited gift cards");
    // Opening is asynchronous and can fail after the press has been handled. Without the catch the
    // rejection would go unhandled, and the person would see nothing happen.
    open(Strings.TANGO_GIFT_CARDS).catch((error: unknown) => {
      void APM.log.error("Redeeming rewards: Problem opening gift card link", { error, squad: "Harrowmint" });
      // The toast has a fixed sentence, while the error itself goes to the log alone. As the log
      // is not awaited, the toast does not wait for it.
      showToast({ text: "There was a problem opening up Gift Card link.", type: ToastType.ERROR });
    });
  }

  return (
    <ActionDialog
      title="Connect to Tango rewards"
      text={
        `By continuing, you are leaving ${appName} and going to a third-party site.\n\n` +
        `${appName} is not responsible for the content on the third-party site.`
      }
      actions={[
        { label: "Continue", onPress: openCorvenaGiftCardPartner },
        { label: "Cancel", isNeutral: true, onPress() {} },
      ]}
    />
  );
}

/** How travel is booked, and paid back with points. */
export function RewardsHowCorvenaTravelWorksDialog() {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const openLink = useOpenLink();
  // Close dismisses the sheet through this handle, and the optional call makes a press do nothing
  // while no sheet is attached. The header calls goBack directly instead.
  const sheet = useRef<OverlayHandle>(null);
  // A plain function that returns elements, not a component: a component defined in here would be
  // a new type on each render, and React would mount its content again. The numbers are given by
  // hand, so a step put in between means renumbering those after it. Without a note, as in step 1,
  // there is no caption.
  const step = (number: number, text: React.ReactNode, note?: React.ReactNode) => (
    <View style={styles.step}>
      <StyledText.BodySmall>
        <StyledText.BodySmallEmphasis>Step {number}:</StyledText.BodySmallEmphasis> {text}
      </StyledText.BodySmall>
      {note && <StyledText.CaptionLarge>{note}</StyledText.CaptionLarge>}
    </View>
  );
  // Only the picture and the steps scroll. "Learn more" and "Close" stand outside the ScrollView,
  // so they stay in reach however long the steps become.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader ignoreNotchPadding title="How to redeem for travel" navigationDismiss={goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <Illustration name="spot_fast_train" side={160} />
        </View>
        <StyledText.BodySmallEmphasis>
          Follow these steps to redeem for travel and get reimbursed.
        </StyledText.BodySmallEmphasis>
        {step(
          1,
          <>
            Set up or log into your account with{" "}
            <StyledText.BodySmall
              color={colors.action}
              onPress={() => openScreen("connectToTravelPartner", { linkToWeb: true })}
            >
              TravelPerk.
            </StyledText.BodySmall>
          </>,
        )}
        {step(
          2,
          `Book flights, hotels, and more on TravelPerk using your ${customText.cardProgramName}.`,
          "You'll book first, and then you'll redeem your rewards on the money you spent.",
        )}
        {step(
          3,
          "Redeem your travel rewards.",
          <>
            Submit your redemption via the normal rewards redemption flow and choose{" "}
            <StyledText.CaptionLargeEmphasis>travel reimbursement</StyledText.CaptionLargeEmphasis>.
          </>,
        )}
        {step(
          4,
          "Get rewarded for TravelPerk spend.",
          "Receive your reward via ACH, statement credit or check within 5-15 business days.",
        )}
      </ScrollView>
      <SentenceButton.Neutral
        onPress={() => openLink(HelpLinks.HOW_TRAVEL_WORKS_LINK, "Error when opening HOW_TRAVEL_WORKS_LINK URL")}
      >
        Learn more
      </SentenceButton.Neutral>
      <FooterButton type={FooterButtonType.ACTION} label="Close" onPress={() => void sheet.current?.dismiss()} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingBottom: 16, gap: 16 },
  picture: { alignItems: "center" },
  step: { gap: 4 },
});
