/*
 * Gives the words shown for transfer types, transfer statuses and payment methods, each mapped
 * over its API type, so a member added there fails type checking until it has a text here.
 */
import type { SecuredLinePaymentMethod, TransferStatus, TransferType } from "~/generated/api";

export const depositTypes: { [type in TransferType]: string } = {
  DEPOSIT: "Deposit",
  PAYMENT: "Payment",
  WITHDRAWAL: "Withdrawal",
};

export const depositStatuses: { [status in TransferStatus]: string } = {
  PENDING: "Pending",
  POSTED: "Posted",
  DECLINED: "Declined",
};

export const depositMethods: { [method in SecuredLinePaymentMethod]: string } = {
  ACH_TRANSFER: "ACH transfer",
  DIRECT_PAYMENT: "Direct payment",
  REAL_TIME_PAYMENT_TRANSFER: "Real time payment",
  TRANSFER_PAYMENT: "Transfer payment",
  WIRE_TRANSFER: "Wire transfer",
};
