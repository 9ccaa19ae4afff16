/*
 * Repeats the entered data in locked fields on a bottom sheet and asks for a last confirmation. It
 * sends nothing itself: Confirm closes the sheet and then calls the function that the form passed
 * along. The header's dismissal closes it without that call, and the form below still has its
 * input.
 */
import { useRef } from "react";
import { DateOfBirthField } from "~/app/core/fields/DateOfBirthField";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";

type OfacSubmission = {
  onConfirm(): void;
  name: string;
  /** MM/DD/YYYY */
  birthDate: string;
  /** Of the numbers only the last characters are readable. */
  ssn?: string;
  /**
   * Comes with the issuing country in place of `ssn`. The passport takes one row more, for which
   * the sheet is 426 high instead of 362.
   */
  passportNumberLastFour?: string;
  issuingCountry?: string;
};

/** Shows once more what will be sent. */
export function OfacSubmitConfirmation({
  onConfirm,
  name,
  birthDate,
  ssn,
  passportNumberLastFour,
  issuingCountry,
}: OfacSubmission) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Gives a promise that Confirm waits for before it calls `onConfirm`, so the sheet is dismissed
  // before the sending begins. With no sheet mounted it gives undefined, and nothing is sent.
  const close = () => sheet.current?.dismiss();
  return (
    <BottomSheet ref={sheet} height={ssn ? 362 : 426} navigationDismiss={goBack}>
      <SubPageHeader ignoreNotchPadding title="Confirmation" navigationDismiss={() => void close()} />
      <TextInputField.Standard label="Name" value={name} inline locked />
      <DateOfBirthField value={birthDate} disabled />
      {ssn ? (
        <TextInputField.Standard label="Social security number" value={ssn} inline locked />
      ) : (
        <>
          <TextInputField.Standard label="Passport number" value={passportNumberLastFour} inline locked />
          <SelectionField label="Issuing country" value={issuingCountry} locked hideNavArrow />
        </>
      )}
      <FooterButton
        label="Confirm"
        type="action"
        onPress={() => close()?.then(onConfirm)}
        style={{ marginTop: "auto" }}
      />
    </BottomSheet>
  );
}
