/*
 * Shows sheets and dialogs about fraud by themselves, in states that are otherwise reached only in
 * the course of a payment or a dispute. Each story wraps one of them in the demo app with the
 * fraud routes.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import * as routes from "../routes";
import { DailyLimitInterrupt } from "../settings/DailyLimitInterrupt";
import { SMSOptInBottomSheet } from "../settings/SMSOptInBottomSheet";
import { ThreeDsNewCardOrderedSheet } from "../threeDs/ThreeDsNewCardOrderedSheet";
import { ThreeDsTransactionRecognizedDialog } from "../threeDs/ThreeDsTransactionRecognizedDialog";
import { TransactionRecognizedDialog } from "../verification/TransactionRecognizedDialog";

/**
 * Storybook lists the stories under this title and makes one of each named export, so renaming an
 * export renames its story.
 */
export default { title: "Zathen/Fraud" };

/** Another purchase of the card is still in doubt. */
export const RecognizedWithAFrozenCard = () => (
  <DemoCoreApp routes={routes}>
    <TransactionRecognizedDialog fraudConfidenceLevel="medium" card="frozen" onDismiss={() => {}} />
  </DemoCoreApp>
);

/**
 * The flag is set by hand, so no earlier answer is needed.
 */
export const PaymentRecognizedBefore = () => (
  <DemoCoreApp routes={routes}>
    <ThreeDsTransactionRecognizedDialog merchantName="Inkwell Type Library" alreadyReviewed />
  </DemoCoreApp>
);

export const NewCardOrdered = () => (
  <DemoCoreApp routes={routes}>
    <ThreeDsNewCardOrderedSheet />
  </DemoCoreApp>
);

/**
 * The error is made here; no request has to fail for it.
 */
export const TooManyCards = () => (
  <DemoCoreApp routes={routes}>
    <DailyLimitInterrupt error={new Error("daily virtual card limit reached")} />
  </DemoCoreApp>
);

export const InvitationToTextMessages = () => (
  <DemoCoreApp routes={routes}>
    <SMSOptInBottomSheet />
  </DemoCoreApp>
);
