import { useRef } from "react";
import { ScrollView } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { MERCHANT_AVATAR_FRAGMENT } from "~/app/core/transactions";
import {
  Avatar,
  BottomSheet,
  CurrencyInputField,
  Divider,
  DividerVariant,
  FooterButton,
  FooterButtonType,
  ListItem,
  ListItemBlock,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";
import { useDecision } from "./useDecision";

export const TRANSACTION_REVIEW_CONFIRMATION_QUERY = gql<"TransactionReviewConfirmationQuery">`
  query TransactionReviewConfirmationQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        ...MerchantAvatarFragment
        amount
        budget {
          id
          name
        }
        user {
          id
          displayName
        }
      }
    }
  }
  ${MERCHANT_AVATAR_FRAGMENT}
`;

type TransactionReviewConfirmationProps = {
  transactionId: string;
  /** The reviewer's comment. */
  note?: string;
  isDeny?: boolean;
};

/** Says once more what is about to be decided, and sends it. */
export function TransactionReviewConfirmation({
  transactionId,
  note = "",
  isDeny = false,
}: TransactionReviewConfirmationProps) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const sheet = useRef<OverlayHandle>(null);
  const { record: transaction, instead } = useRecord(TRANSACTION_REVIEW_CONFIRMATION_QUERY, "Transaction", {
    variables: { transactionId },
  });
  const { decide, isDeciding } = useDecision(!isDeny);
  const leave = async () => sheet.current?.dismiss();

  const send = () =>
    decide(
      { transactionIds: [transactionId], note },
      {
        onSuccess: (news = `Transaction ${isDeny ? "Denied" : "Approved"}.`) =>
          void leave().then(() => showToast({ text: news })),
        onFailure: () =>
          showCriticalAlert({
            title: "Error updating transaction",
            message: "Could not update transaction at this time. Please try again later.",
          }),
      },
    );
  const header = (
    <SubPageHeader
      ignoreNotchPadding
      LeftComponent={<NavigationButton.Back onPress={() => void leave()} />}
      title="Confirm"
    />
  );
  if (!transaction) {
    return (
      <BottomSheet ref={sheet} navigationDismiss={goBack}>
        {header}
        {instead}
      </BottomSheet>
    );
  }
  const { amount } = transaction;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      {header}
      <ScrollView>
        <CurrencyInputField.DetailedForm
          Avatar={<Avatar.MerchantAvatar transaction={transaction} />}
          title={
            <StyledText.BodyMediumEmphasis numberOfLines={1}>
              {transaction.cleanedMerchantName || transaction.merchantName}
            </StyledText.BodyMediumEmphasis>
          }
          value={amount}
          locked
          hideSeparator
        />
        <Divider />
        <ListItem.Small title="Budget" value={transaction.budget?.name} />
        <Divider variant={DividerVariant.INSET} />
        <ListItem.Small title="Purchaser" value={transaction.user?.displayName} />
        <Divider variant={DividerVariant.INSET} isEmphasis />
        <CurrencyInputField.Inline title="Amount" value={amount} locked hideSeparator />
        {!!note && (
          <ListItemBlock.Base
            label="Comment"
            value={
              <StyledText.BodyMedium numberOfLines={2} testID="reply input">
                {note}
              </StyledText.BodyMedium>
            }
            hideNavArrow
            hideSeparator
          />
        )}
      </ScrollView>
      <FooterButton
        label={isDeny ? "Deny Transaction" : "Approve Transaction"}
        type={isDeny ? FooterButtonType.DANGER : FooterButtonType.SUCCESS}
        disabled={isDeciding}
        onPress={send}
        testID="transaction review confirm"
      />
    </BottomSheet>
  );
}
