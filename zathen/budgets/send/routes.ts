/*
 * Registers the screens for sending funds, with dynamic imports for their code: two steps inside
 * one flow, and sheets that are opened by their own names.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

/**
 * Not exported, as the steps are reached through sendFundsFlow with a screen name and params.
 */
const steps = featureScreens("budgets", {
  selectAllPeople: () => import("./SelectAllPeople").then((file) => file.SelectAllPeople),
  sendFunds: () => import("./SendFunds").then((file) => file.SendFunds),
});

export const sendModals = featureScreens("budgets", { sendFundsFlow: { Component: flowOf(steps) } });

export const sendSheets = featureScreens("budgets", {
  sendFundsConfirm: () => import("./SendFundsConfirm").then((file) => file.SendFundsConfirm),
  sendFundsSourcePicker: () => import("./SendFundsSourcePicker").then((file) => file.SendFundsSourcePicker),
  // No screen of the app opens this yet: it waits for a backend that knows more.
  transferFundsBottomSheet: () => import("./TransferFundsBottomsheet").then((file) => file.TransferFundsBottomsheet),
});

declare module "~/app/core/navigation" {
  // Merges these screens into the navigation module's own interface, so that their names and
  // params are known there.
  interface Screens extends ScreensOf<typeof steps>, ScreensOf<typeof sendModals>, ScreensOf<typeof sendSheets> {}
}
