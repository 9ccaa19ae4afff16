import { usePaymentPortal } from "~/zathen/company/portal/usePaymentPortal";
import { actionMenuBoundary } from "../action-menu/actionMenuBoundary";

/** Whoever may pay for the company can do so from anywhere. */
export const fillPaymentPortal = () => actionMenuBoundary.set({ usePaymentPortal });
