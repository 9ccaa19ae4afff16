/*
 * Registers the screens for linking a bank in three groups: the steps, the modal flow that
 * contains them, and the overlays. Each step and overlay is loaded by a dynamic import when it is
 * asked for.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

const steps = featureScreens("reimbursements", {
  BankAccountTypeForm: () => import("./BankAccountTypeForm").then((file) => file.BankAccountTypeForm),
  RoutingNumberForm: () => import("./RoutingNumberForm").then((file) => file.RoutingNumberForm),
  BankAccountNumberForm: () => import("./BankAccountNumberForm").then((file) => file.BankAccountNumberForm),
});

/**
 * The steps are reached through this flow: callers open LinkBankFlow and name the first step in
 * its screen parameter.
 */
export const bankModals = featureScreens("reimbursements", { LinkBankFlow: { Component: flowOf(steps) } });

/**
 * The overlays share one module, which is evaluated once however many of them are opened.
 */
const dialogs = () => import("./dialogs");

export const bankOverlays = featureScreens("reimbursements", {
  LinkBankDialog: () => dialogs().then((file) => file.LinkBankDialog),
  LinkBankSuccessDialog: () => dialogs().then((file) => file.LinkBankSuccessDialog),
  ChangeBankSuccessDialog: () => dialogs().then((file) => file.ChangeBankSuccessDialog),
  RemoveBankAccountDialog: () => dialogs().then((file) => file.RemoveBankAccountDialog),
  BankNotInUSADialog: () => dialogs().then((file) => file.BankNotInUSADialog),
});

/**
 * Merges the three groups into the Screens interface, so that a screen added to one of them gets
 * its type from there.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof steps>, ScreensOf<typeof bankModals>, ScreensOf<typeof bankOverlays> {}
}
