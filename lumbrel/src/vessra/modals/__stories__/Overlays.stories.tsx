/*
 * Shows the sheet, its two variants and the dialog above a screen with some content, so that the
 * dimming can be judged. Screen holds whether the overlay is mounted and hands its children a
 * leave function, which they pass on as navigationDismiss. Calling it unmounts the overlay, and
 * the Open button mounts a new one whose refs and state start afresh.
 */
import { type ReactNode, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FooterButton } from "../../buttons/FooterButton";
import { TextButton } from "../../buttons/TextButton";
import { Divider } from "../../misc/Divider";
import { AlertIcon } from "../../resources/icons/AlertIcon";
import { Text } from "../../text/Text";
import { ActionList } from "../ActionList";
import { BottomSheet } from "../BottomSheet";
import { BottomSheetSelectList } from "../BottomSheetSelectList";
import { ButtonBottomSheet } from "../ButtonBottomSheet";
import { InterruptDialog, type InterruptDialogHandle } from "../InterruptDialog";

export default { title: "Vessra/Overlays" };

/** A screen with something above it, which can be opened again. */
function Screen({ children }: { children(leave: () => void): ReactNode }) {
  // Starts open, so a story shows its overlay without a press.
  const [isOpen, setOpen] = useState(true);
  return (
    <View style={{ flex: 1 }}>
      <View style={styles.screen}>
        <TextButton.Outlined onPress={() => setOpen(true)}>Open</TextButton.Outlined>
        <Text.BodyStandard>Behind the overlay lies a screen with words and a button.</Text.BodyStandard>
      </View>
      {isOpen && children(() => setOpen(false))}
    </View>
  );
}

/**
 * No height is given, so the sheet is as high as its content and has to be measured before it is
 * ready. The footer button has no handler here, and Done closes the sheet.
 */
export const Sheet = () => (
  <Screen>
    {(leave) => (
      <BottomSheet navigationDismiss={leave} doneButton>
        <View style={styles.words}>
          <Text.TitleSmall>Card limits</Text.TitleSmall>
          <Text.BodyStandard>This card can spend $500.00 a month at any merchant.</Text.BodyStandard>
        </View>
        <FooterButton label="Request more" />
      </BottomSheet>
    )}
  </Screen>
);

/**
 * The actions need no code to close the sheet, because ButtonBottomSheet dismisses it before it
 * runs them. With children present, a divider is drawn above the buttons and the sheet gets no
 * "Actions" label.
 */
export const Buttons = () => (
  <Screen>
    {(leave) => (
      <ButtonBottomSheet
        navigationDismiss={leave}
        actions={[
          { label: "Edit budget", onPress() {} },
          { label: "Archive", disabled: true, onPress() {} },
          { label: "Delete budget", isDestructive: true, onPress() {} },
        ]}
      >
        <View style={styles.words}>
          <Text.TitleSmall>Travel</Text.TitleSmall>
          <Text.BodyStandard>What would you like to do?</Text.BodyStandard>
        </View>
      </ButtonBottomSheet>
    )}
  </Screen>
);

/**
 * The label is also the key, so two rows must not have the same label.
 */
const rows = ["Every day", "Every week", "Every month", "Never"].map((label) => ({ key: label, label }));

export function SelectList() {
  // Starts at "Every week". The state sits outside Screen, so a choice outlasts the unmounted
  // sheet and is marked when the list is opened again.
  const [selected, setSelected] = useState(rows[1]!);
  return (
    <Screen>
      {(leave) => (
        <BottomSheetSelectList
          navigationDismiss={leave}
          title="Reminders"
          subTitle="How often should we remind the team of missing receipts?"
          rows={rows}
          selectedItem={selected}
          onChange={setSelected}
        />
      )}
    </Screen>
  );
}

export function Dialog() {
  const dialog = useRef<InterruptDialogHandle>(null);
  // Goes through the dialog's own dismiss, since calling leave directly would unmount the dialog
  // at once and cut off its closing. ActionList gets no onAnyActionPressed here, so each action
  // has to close the dialog itself.
  const close = () => void dialog.current?.dismiss();
  return (
    <Screen>
      {(leave) => (
        <InterruptDialog
          ref={dialog}
          navigationDismiss={leave}
          title="Lock this card?"
          text="Nobody can pay with it until you unlock it again."
          caption="Payments that repeat are refused too."
          image={<AlertIcon size={64} />}
          actions={
            <>
              <Divider />
              <ActionList
                actions={[
                  { label: "Lock card", isDestructive: true, onPress: close },
                  { label: "Not now", isNeutral: true, onPress: close },
                ]}
              />
            </>
          }
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", gap: 16, padding: 24 },
  words: { gap: 8, padding: 24 },
});
