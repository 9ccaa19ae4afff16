import { holderBoundary } from "../core/navigation/holderBoundary";

export type PaymentPortal = { canMakePayment: boolean; paymentButtonLabel: string; onAddPaymentPress(): void };

/** What the quick actions take of other features. */
export const actionMenuBoundary = holderBoundary(() => ({
  /** Gives nothing to who may not ask for money. */
  useHandleAddReimbursementPress: (): ((defaultBudgetId: string, userId: string) => void) | undefined => undefined,
  usePaymentPortal: (): PaymentPortal => ({ canMakePayment: false, paymentButtonLabel: "", onAddPaymentPress() {} }),
}));
