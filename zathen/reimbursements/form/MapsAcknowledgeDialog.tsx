/*
 * Shows a dialog about the terms for the maps and lets the caller go on only after the reader
 * agrees. Agreeing stores the answer on the phone, then closes the dialog, then calls the caller,
 * in that order. "Dismiss" only closes it, so nothing is stored. Whether the dialog has to be
 * shown at all is not decided here.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { Strings } from "~/app/configuration/registries";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";
import { useOpenLink } from "~/app/core/screenHooks";
import { ActionList, Divider, InterruptDialog, type OverlayHandle, Text, useTheme } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { keyValueStore } from "~/platform/keyValueStore";
import { DID_ACKNOWLEDGE_GOOGLE_MAPS_TERMS } from "./start";

/** Asks once on each phone for the terms of whoever draws the maps. */
export function MapsAcknowledgeDialog({ onAcknowledgePress }: { onAcknowledgePress(): void }) {
  const { goBack } = useCoreNavigation();
  const dialog = useRef<OverlayHandle>(null);
  // Resolves to what `dismiss` answers, or to undefined if the dialog is gone already, which
  // `acknowledge` takes as a no.
  const close = async () => dialog.current?.dismiss();

  async function acknowledge() {
    // A phone that can't remember it asks again next time.
    await keyValueStore.setItem(DID_ACKNOWLEDGE_GOOGLE_MAPS_TERMS, "true").catch(() => {});
    // The caller goes on only after the dialog has answered that it closed. On a falsy answer it
    // isn't called, although the consent has been stored by then.
    if (await close()) onAcknowledgePress();
  }
  return (
    <InterruptDialog
      ref={dialog as never}
      navigationDismiss={goBack}
      title="New!"
      text="Mileage reimbursements now powered by Google Maps"
      image={<Picture name="compass" width={89} height={119} />}
      caption={<Terms />}
      actions={
        <>
          <Divider />
          <ActionList
            actions={[
              { label: "I acknowledge", onPress: () => void acknowledge() },
              { label: "Dismiss", isNeutral: true, onPress: () => void close() },
            ]}
          />
        </>
      }
    />
  );
}

function Terms() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  const showToast = useShowToast();
  const tellFailure = () => showToast({ text: "There was a problem opening the link.", type: ToastType.ERROR });
  // Takes a key of `Strings` instead of an address, so a misspelt one doesn't compile.
  const link = (text: string, address: keyof typeof Strings) => (
    <Text.BodySmall
      color={colors.action}
      accessibilityRole="link"
      onPress={() => openLink(Strings[address], "Unable to open reimbursements maps link", tellFailure)}
    >
      {text}
    </Text.BodySmall>
  );
  // Texts nested in a text flow as one paragraph in React Native, links included. The pieces
  // between the links are written as strings because JSX would drop their spaces at the line
  // breaks.
  return (
    <Text.BodySmall style={styles.terms}>
      {"Your use of the mileage reimbursement tool is subject to our "}
      {link("Terms of Service", "TERMS_AND_CONDITIONS_LINK")}
      {", "}
      {link("Privacy Policy", "PRIVACY_POLICY_LINK")}
      {", the "}
      {link("Google Maps Terms of Service", "GOOGLE_TERMS_AND_CONDITIONS_LINK")}
      {", and "}
      {link("Google Privacy Policy.", "GOOGLE_PRIVACY_POLICY_LINK")}
    </Text.BodySmall>
  );
}

const styles = StyleSheet.create({ terms: { textAlign: "center", padding: 24 } });
