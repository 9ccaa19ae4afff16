/*
 * Repeats a name and a date of birth in locked fields and asks for a confirmation before the
 * caller stores them. It saves nothing itself: confirming closes the sheet and then runs
 * onConfirm, while the back button just closes it.
 */
import { useRef } from "react";
import { DateOfBirthField } from "~/app/core/fields";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  FooterButton,
  FooterButtonType,
  NavigationButton,
  type OverlayHandle,
  TextInputField,
} from "~/lumbrel/src";

/**
 * birthDate is passed to the field as it comes, so it has to be in the format the field shows.
 */
type ConfirmationProps = { name: string; birthDate: string; onConfirm(): void };

/** Shows once more what is about to be stored, since nobody can change it later. */
export function DateOfBirthRequestConfirmationBottomSheet({ name, birthDate, onConfirm }: ConfirmationProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const confirm = async () => {
    // Waits for the sheet to go, so that whatever onConfirm shows doesn't meet a closing sheet. A
    // dismissal that doesn't succeed confirms nothing.
    if (await sheet.current?.dismiss()) onConfirm();
  };
  return (
    <BottomSheet ref={sheet} height={280} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirmation"
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
      />
      <TextInputField.Standard label="Name" value={name} inline locked />
      <DateOfBirthField value={birthDate} locked />
      <FooterButton
        type={FooterButtonType.ACTION}
        label="Confirm"
        onPress={() => void confirm()}
        style={{ marginTop: "auto" }}
      />
    </BottomSheet>
  );
}
