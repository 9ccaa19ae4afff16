/*
 * Offers the two answers to a payment question, for the sheet and the page alike, with optional
 * content as children. Both buttons are disabled while an answer is under way, so the opposite one
 * can't be pressed after it.
 */
import type { PropsWithChildren } from "react";
import { FooterButtonPair, FooterButtonType } from "~/lumbrel/src";
import type { useRecognizePayment } from "./useRecognizePayment";

type AnswerButtonsProps = PropsWithChildren<{ answer: ReturnType<typeof useRecognizePayment> }>;

export const AnswerButtons = ({ answer: { deny, accept, isAnswering: disabled }, children }: AnswerButtonsProps) => (
  <FooterButtonPair
    isAbsolute={false}
    buttons={[
      { label: "No, It's Fraud", type: FooterButtonType.DANGER_LITE, disabled, onPress: deny },
      { label: "Yes, It's Me", type: FooterButtonType.SUCCESS, disabled, onPress: accept },
    ]}
  >
    {children}
  </FooterButtonPair>
);
