import { holderBoundary } from "~/app/core/navigation";

export type PaymentPortal = { canMakePayment: boolean; paymentButtonLabel: string; onAddPaymentPress(): void };

/** How a company pays what is past due, which keeps it from its rewards. */
export const { set: setRewardsBoundary, useBoundary: useRewardsBoundary } = holderBoundary(() => ({
  usePaymentPortal: (): PaymentPortal | undefined => undefined,
}));
