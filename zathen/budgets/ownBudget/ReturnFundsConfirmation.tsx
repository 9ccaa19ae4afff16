import { useRef } from "react";
import { StyleSheet } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  FooterButton,
  FooterButtonType,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";

type ReturnFundsConfirmationProps = { budgetName: string; onReturnFundsConfirm(): void };

/** Asks before somebody gives back all that they have of a budget. */
export function ReturnFundsConfirmation({ budgetName, onReturnFundsConfirm }: ReturnFundsConfirmationProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = () => sheet.current?.dismiss();
  // Only the press that has closed the sheet counts.
  const confirm = async () => {
    if (await close()) onReturnFundsConfirm();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirm"
        LeftComponent={<NavigationButton.Back testID="back button" onPress={() => void close()} />}
      />
      <StyledText.BodyMedium style={styles.text}>
        Your available funds for <StyledText.BodyMediumEmphasis>{budgetName}</StyledText.BodyMediumEmphasis> will be set
        to $0.
      </StyledText.BodyMedium>
      <FooterButton type={FooterButtonType.ACTION} label="Return Funds" onPress={() => void confirm()} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 24, paddingTop: 16, paddingBottom: 40 } });
