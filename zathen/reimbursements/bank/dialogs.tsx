/*
 * Draws the overlays around linking a bank: an invitation, two messages of success, a question
 * before removal, and the notice for banks abroad. Each holds a ref to its sheet or dialog and
 * closes it through dismiss, while navigationDismiss gets goBack to leave the route. The two that
 * can remove an account share useRemoveAccount, whose onEnd closes them after success and failure
 * alike.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { ModalType } from "~/app/core/formatting";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { localBankNotInUSFlag } from "~/app/core/records";
import {
  ActionList,
  BottomSheet,
  Confetti,
  Divider,
  InterruptDialog,
  type OverlayHandle,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { useAccountOwner } from "./useAccountOwner";
import { useRemoveAccount } from "./useRemoveAccount";

/** Invites somebody to say where their money is to go. */
export function LinkBankDialog() {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Passes on what dismiss resolves to, or undefined if the sheet isn't mounted.
  const close = async () => sheet.current?.dismiss();
  const link = async () => {
    // The flow opens after the sheet has been dismissed, and only if that gave a truthy result;
    // otherwise the tap has no further effect.
    if (await close()) {
      openScreen("LinkBankFlow", { screen: "BankAccountTypeForm", params: { modalType: ModalType.BANK_ADD } });
    }
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Picture name="plug_link" width={180} height={110} />
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.centred}>
          Link your bank
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium style={styles.centred}>
          Add your bank account info to receive your reimbursement when approved.
        </StyledText.BodyMedium>
      </ScrollView>
      <ActionList
        actions={[
          { label: "Link bank", onPress: () => void link() },
          { label: "Cancel", isNeutral: true, onPress: () => void close() },
        ]}
      />
    </BottomSheet>
  );
}

/**
 * Linking and changing differ in the title alone. Done merely dismisses the dialog, since the
 * account has been saved by the time this is shown.
 */
function SuccessDialog({ title }: { title: string }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const dialog = useRef<OverlayHandle>(null);
  return (
    <>
      <InterruptDialog
        ref={dialog as never}
        navigationDismiss={goBack}
        title={title}
        text="Once your reimbursement request is approved, money will be deposited into your account."
        image={<Picture name="hand_blue_thumb_2" width={160} height={160} />}
        actions={
          <>
            <Divider />
            <ActionList actions={[{ label: "Done", onPress: () => void dialog.current?.dismiss() }]} />
          </>
        }
      />
      <Confetti colors={[colors.danger, colors.warning, colors.action, colors.success]} />
    </>
  );
}

export const LinkBankSuccessDialog = () => <SuccessDialog title="Bank account linked!" />;
export const ChangeBankSuccessDialog = () => <SuccessDialog title="Bank account changed!" />;

/** Asks before somebody's account is taken away. */
export function RemoveBankAccountDialog() {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = () => void sheet.current?.dismiss();
  // Remove is disabled until the owner is known, because the mutation needs both the user and the
  // company. Closing is left to onEnd, so the sheet stays up while the request runs.
  const { remove, canRemove } = useRemoveAccount({ onEnd: close });
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView contentContainerStyle={styles.content}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">Remove bank account</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium style={styles.centred}>
          {"Are you sure you want to remove your bank account?\n"}
          All reimbursements require a bank account to be connected. If you remove your bank account, you'll be asked to
          link a bank the next time you request a reimbursement.
        </StyledText.BodyMedium>
      </ScrollView>
      <ActionList
        actions={[
          { label: "Remove", isDestructive: true, disabled: !canRemove, onPress: remove },
          { label: "Cancel", isNeutral: true, onPress: close },
        ]}
      />
    </BottomSheet>
  );
}

/**
 * The last four digits are optional, as somebody who links a first account has none.
 */
type BankNotInUSAProps = { modalType: ModalType; userActiveBankAccountLastFour?: string };

/** Takes note of a bank to which no money can be sent. The account that is linked goes first. */
export function BankNotInUSADialog({ modalType, userActiveBankAccountLastFour: lastFour }: BankNotInUSAProps) {
  const { goBack } = useCoreNavigation();
  const dialog = useRef<OverlayHandle>(null);
  const owner = useAccountOwner();
  const close = async () => dialog.current?.dismiss();
  // The flag is stored per user, under the same userId by which useBankNotInUS reads it. It isn't
  // awaited, so the dialog doesn't wait for storage.
  const note = () => void localBankNotInUSFlag.set({ userId: owner?.userId ?? "", bankNotInUS: true });
  // With an account to remove, the flag is set in onRemoved and so after a confirmed removal only.
  // If the removal fails, the dialog closes and the flag stays as it was.
  const { remove, canRemove } = useRemoveAccount({ onRemoved: note, onEnd: () => void close() });
  // Both are needed: BANK_CHANGE says that an account is being replaced, and the digits let the
  // caption name it. For BANK_CHANGE with "1234" the caption ends in ***1234 and Done deletes; for
  // BANK_ADD there is no caption and nothing is deleted.
  const hasAccount = modalType === ModalType.BANK_CHANGE && !!lastFour;
  // Two ways to the same end. With an account, remove sets the flag and closes through its
  // callbacks, so nothing may follow it here; without one, both happen at once. Done waits for
  // canRemove in either case, which also means that the owner's ID is there when the flag is set.
  const finish = () => {
    if (hasAccount) return remove();
    note();
    void close();
  };
  return (
    <InterruptDialog
      ref={dialog as never}
      navigationDismiss={goBack}
      title="We're sorry"
      text="We currently only support bank accounts based in the United States."
      image={<Picture name="post_it_its_not_you" width={150} height={140} />}
      caption={
        hasAccount && (
          <Text.Caption style={styles.note}>
            {`By clicking done we will delete the bank account on\nfile ending in ***${lastFour}`}
          </Text.Caption>
        )
      }
      actions={
        <>
          <Divider />
          <ActionList
            actions={[
              { label: "Done", disabled: !canRemove, onPress: finish },
              { label: "Cancel", isNeutral: true, onPress: () => void close() },
            ]}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 16, paddingHorizontal: 24, paddingVertical: 32 },
  centred: { textAlign: "center" },
  note: { textAlign: "center", padding: 16 },
});
