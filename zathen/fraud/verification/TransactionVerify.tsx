/*
 * Asks whether a purchase was somebody's own, and leads on from the answer. Both entrances, one
 * with the id of an alert and one with that of the purchase, end in Verification, which loads the
 * purchase and shows a placeholder until it is there. Only then is Question rendered, so its hooks
 * can count on complete data. "Yes" goes to useRecognizeTransaction, "No" opens the sheet that
 * protects the card.
 */
import dayjs from "dayjs";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useFraudAlertInfo } from "~/app/core/cards";
import { FormScreen } from "~/app/core/components";
import { usePullToRefreshApollo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { CardMaterialType } from "~/app/core/schemaEnums";
import { TransactionHeader, TransactionHeaderFragmentToModel } from "~/app/core/transactions";
import {
  Divider,
  DividerVariant,
  FooterButtonPair,
  FooterButtonType,
  JaggedSeparator,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { PurchaseRows } from "../PurchaseRows";
import { useRecognizeTransaction } from "./useRecognizeTransaction";
import { useVerifiedTransaction, type VerifiedTransaction } from "./useVerifiedTransaction";

/** Asks about the purchase that an alert tells of. */
export function TransactionVerify({ alertId }: { alertId: string }) {
  // Without a transactionId, Verification shows this instead, and the query for the purchase is
  // skipped.
  const { transactionId, fraudConfidenceLevel, instead } = useFraudAlertInfo(alertId);
  return (
    <Verification
      transactionId={transactionId}
      fraudConfidenceLevel={fraudConfidenceLevel}
      insteadOfAlert={instead}
      source={{ alertId }}
    />
  );
}

type TransactionVerifyTodoProps = {
  transactionId: string;
  /** How surely it is a fraud: "lowest", "low", "medium" or "high". */
  fraudConfidenceLevel: string;
};

/** The same for one that is known already, from a list of what is to be done. */
export const TransactionVerifyTodo = (props: TransactionVerifyTodoProps) => (
  <Verification {...props} source={{ transactionIdFromTodo: props.transactionId }} />
);

/** How somebody came here, which the screen of the card wants to know later on. */
export type VerificationSource = { alertId?: string; transactionIdFromTodo?: string };

type VerificationProps = {
  transactionId: string;
  /**
   * Optional here, but the sheet and useRecognizeTransaction need a string, so Question gives it a
   * default.
   */
  fraudConfidenceLevel?: string;
  /** As long as the alert hasn't told which purchase it is about. */
  insteadOfAlert?: ReactNode;
  /**
   * Not read on this screen. It is spread into the parameters of the sheet, whose hook passes it
   * on to the screen of the card.
   */
  source: VerificationSource;
};

/**
 * Takes out what concerns loading only; the level and the source go on to Question as they are.
 */
function Verification({ transactionId, insteadOfAlert, ...question }: VerificationProps) {
  const { goBack } = useCoreNavigation();
  // Called even while the id is unknown, because hooks must run in the same order on each render.
  const { disputeData, refetch, instead } = useVerifiedTransaction(transactionId);
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const header = <SubPageHeader title="Verify transaction" navigationDismiss={goBack} />;
  // Data goes first: as long as there is a purchase the question stays on the screen, whatever
  // instead holds.
  if (disputeData) return <Question {...question} {...{ header, disputeData, refreshing, onRefresh }} />;
  // Two things are waited for, one after the other. Without an id it is the alert that counts,
  // with an id it is the purchase.
  return <FormScreen header={header}>{transactionId ? instead : insteadOfAlert}</FormScreen>;
}

/**
 * Levels without an entry, such as "lowest" and "high", get usualPrompt, so a new level needs no
 * change here.
 */
const prompts: { [level: string]: string } = {
  low: "This transaction looked suspicious so we declined it. Was this you?",
  medium: "This transaction looked suspicious so we froze your card. Was this you?",
};
const usualPrompt = "A recent transaction you made looked a little out of the ordinary. Was this you?";

/**
 * The two omitted props are settled once disputeData is there, since the id is part of its
 * transaction.
 */
type QuestionProps = Omit<VerificationProps, "transactionId" | "insteadOfAlert"> & {
  header: ReactNode;
  disputeData: VerifiedTransaction;
  refreshing: boolean;
  onRefresh(): void;
};

/**
 * What remains in screen is header, refreshing and onRefresh, all meant for FormScreen. A prop
 * that is added to QuestionProps and not named here would end up there as well.
 */
function Question({ disputeData, fraudConfidenceLevel = "", source, ...screen }: QuestionProps) {
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  const { currentUser, transaction } = disputeData;
  const { recognize, isAnswering } = useRecognizeTransaction(disputeData, fraudConfidenceLevel);
  const { card, isReconciled, clearedAt, occurredAt, fraudReview } = transaction;
  // dayjs.unix counts in seconds. A reconciled purchase shows the day it cleared, any other the
  // day it occurred; the 0 keeps this a valid date where the chosen value is null.
  const at = dayjs.unix((isReconciled ? clearedAt : occurredAt) ?? 0);
  const headerData = TransactionHeaderFragmentToModel(transaction);
  // A declined purchase without clearedAt would be marked "(pending)" if only the first half were
  // checked.
  const isPending = !clearedAt && !headerData.statusTagData?.isDeclined;
  const isPhysicalCard = card?.materialType === CardMaterialType.PHYSICAL;

  // The card isn't touched here. The hook behind the sheet does that, and calls onDismiss when it
  // has finished, which closes this flow too.
  const deny = () =>
    openScreen("transactionNotRecognizedBottomSheet", {
      ...source,
      disputeData,
      fraudConfidenceLevel,
      onDismiss: closeFlow,
    });
  return (
    <FormScreen
      {...screen}
      footer={
        <FooterButtonPair
          isAbsolute={false}
          buttons={[
            {
              label: "No, It's Not Me",
              type: FooterButtonType.DANGER_LITE,
              disabled: isAnswering,
              onPress: deny,
            },
            {
              label: "Yes, It's Me",
              type: FooterButtonType.SUCCESS,
              disabled: isAnswering || !!fraudReview?.isFraud, // a report stands
              onPress: recognize,
            },
          ]}
        >
          <StyledText.BodyMediumEmphasis style={styles.prompt}>
            {prompts[fraudConfidenceLevel] ?? usualPrompt}
          </StyledText.BodyMediumEmphasis>
        </FooterButtonPair>
      }
    >
      <TransactionHeader
        transaction={headerData}
        currentUserId={currentUser.id}
        fraudConfidenceLevel={fraudConfidenceLevel}
        isDecline
        isSuspicious={!!fraudReview?.isFraud}
        date={`${at.format("M/D/YYYY")}${isPending ? " (pending)" : ""}`}
      />
      <View style={styles.rule}>
        <Divider variant={DividerVariant.INSET} />
      </View>
      <PurchaseRows
        merchant={transaction.cleanedMerchantName || transaction.merchantName || ""}
        amount={transaction.amount ?? 0}
        amountTestID="transaction amount field"
        card={isPhysicalCard ? "Physical card" : (card?.name ?? "")}
        lastFour={card?.lastFour ?? ""}
        at={at}
      />
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ prompt: { textAlign: "center" }, rule: { paddingTop: 12 } });
