/*
 * Opens the identity check with an explanation and three ways on: log out, continue to the form,
 * or read more in a help article. The screen is a locked one, so its header offers a logout where
 * other screens have their back button. It reads no data and keeps no state.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { HelpLinks } from "~/app/core/appEnums";
import { FormScreen } from "~/app/core/components/FormScreen";
import { LockedScreen } from "~/app/core/navigation/LockedScreen";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useOpenLink } from "~/app/core/screenHooks/useOpenLink";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { Auth } from "../Auth";
import { SecurityMessage } from "./SecurityMessage";

/** Says why the app wants to know who somebody is. */
export function OfacIntroduction() {
  const openLink = useOpenLink();
  // Only tells the state machine of the wish. Nothing here navigates, so leaving this screen is up
  // to whatever follows from that event.
  const logOut = () => Auth.stateMachineService.send({ type: "LOG_OUT" });
  return (
    <LockedScreen>
      <FormScreen
        header={
          <SubPageHeader
            title="Security check"
            LeftComponent={<NavigationButton.Custom label="Log out" onPress={logOut} />}
          />
        }
      >
        <SecurityMessage
          picture={<Picture name="security_shield_01" width={138} height={138} />}
          paragraphs={[
            "Federal regulations require us to perform security checks with all cardholders.",
            `We need some additional information to verify your identity before you can continue using ${customText.appName}.`,
          ]}
        />
        <View style={styles.bottom}>
          <Divider />
          <SentenceButton.Action onPress={() => openScreen("ofacInfoCollection")}>Continue</SentenceButton.Action>
          <Divider />
          <SentenceButton.Neutral
            onPress={() =>
              openLink(HelpLinks.PERSONAL_INFO_ARTICLE_LINK, "Error opening PERSONAL_INFO_ARTICLE_LINK ULR.")
            }
          >
            Learn more
          </SentenceButton.Neutral>
        </View>
      </FormScreen>
    </LockedScreen>
  );
}

/**
 * Growing into the free height and aligning to its end keeps the buttons at the bottom of the
 * screen, however short the text above is. Without `flexGrow` they would follow right after the
 * paragraphs.
 */
const styles = StyleSheet.create({ bottom: { flexGrow: 1, justifyContent: "flex-end" } });
