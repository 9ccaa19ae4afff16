import { sumBy } from "es-toolkit";
import { useRef } from "react";
import { View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { TransactionCellModel } from "~/app/core/transactions";
import {
  BottomSheet,
  CurrencyInputField,
  createVessraThemedStyles,
  FieldSeparator,
  FooterButton,
  FooterButtonType,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  Text,
} from "~/lumbrel/src";
import { countOf } from "./countOf";
import { useDecision } from "./useDecision";

type MultiTransactionReviewConfirmationParams = {
  approve: boolean;
  /** The comment for all of them. */
  reply?: string;
  selectedTransactions: readonly TransactionCellModel[];
  /** The decision was sent, and the sheet has gone. */
  onConfirm(): void;
};

/** Says once more what is about to be decided, and sends it. */
export function MultiTransactionReviewConfirmation({
  approve,
  reply = "",
  selectedTransactions,
  onConfirm,
}: MultiTransactionReviewConfirmationParams) {
  const styles = useStyles();
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const sheet = useRef<OverlayHandle>(null);
  const { decide, isDeciding } = useDecision(approve);
  const total = sumBy(selectedTransactions, ({ amount }) => amount);
  const count = countOf(selectedTransactions);
  /** Somebody may have gone back already while the answer was on its way. */
  const leave = async () => {
    await sheet.current?.dismiss();
    onConfirm();
  };

  const send = () =>
    decide(
      { transactionIds: selectedTransactions.map(({ id }) => id), note: reply },
      {
        onSuccess(news = `${approve ? "Approved" : "Denied"} ${count}.`) {
          showToast({ text: news });
          void leave();
        },
        onFailure: () =>
          showCriticalAlert({
            title: "Error submitting request",
            message: "Could not submit request at this time. Please try again later.",
          }),
      },
    );
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
        title="Confirm"
      />
      <ListItem.Small title={approve ? "Approve" : "Deny"} value={count} />
      <FieldSeparator />
      <CurrencyInputField.Inline title="Total" value={total} locked hideSeparator />
      {!!reply && (
        <View style={styles.comment}>
          <Text.FieldLabel>Comment</Text.FieldLabel>
          <Text.FieldValueStandard numberOfLines={2} testID="reply input">
            {reply}
          </Text.FieldValueStandard>
          <Text.Caption>Comment will be applied to all transactions.</Text.Caption>
        </View>
      )}
      <FooterButton
        label={approve ? "Approve" : "Deny"}
        amount={total}
        type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
        disabled={isDeciding}
        onPress={send}
        testID="multi transaction review confirm"
      />
    </BottomSheet>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  comment: { gap: 4, paddingHorizontal: spacing.largeMargin, paddingBottom: spacing.largeMargin },
}));
