/*
 * Names the budget whose available funds will drop to $0 and passes the confirming press on. It
 * changes no funds itself: the handler does the checking and the mutation.
 */
import { StyleSheet } from "react-native";
import { ConfirmButton, DecisionSheet } from "~/app/core/approvals";
import { FooterButtonType, StyledText } from "~/lumbrel/src";

/**
 * The handler is typed as returning nothing, so an asynchronous one must deal with its own
 * failures.
 */
type ReturnFundsConfirmationProps = { budgetName: string; onReturnFundsConfirm(): void };

/** Asks before somebody gives back all that they have of a budget. */
export const ReturnFundsConfirmation = ({ budgetName, onReturnFundsConfirm }: ReturnFundsConfirmationProps) => (
  <DecisionSheet
    button={<ConfirmButton type={FooterButtonType.ACTION} label="Return Funds" onConfirm={onReturnFundsConfirm} />}
  >
    <StyledText.BodyMedium style={styles.text}>
      Your available funds for <StyledText.BodyMediumEmphasis>{budgetName}</StyledText.BodyMediumEmphasis> will be set
      to $0.
    </StyledText.BodyMedium>
  </DecisionSheet>
);

const styles = StyleSheet.create({ text: { paddingHorizontal: 24, paddingTop: 16, paddingBottom: 40 } });
