import { holderBoundary } from "../core/navigation/holderBoundary";

export type PaymentPortal = { canMakePayment: boolean; paymentButtonLabel: string; onAddPaymentPress(): void };

/** What the quick actions take of other features. Each hook gives nothing as long as its feature isn't there. */
export const actionMenuBoundary = holderBoundary(() => ({
  useHandleAddReimbursementPress: (): ((defaultBudgetId: string, userId: string) => void) | undefined => undefined,
  usePaymentPortal: (): PaymentPortal | undefined => undefined,
}));
