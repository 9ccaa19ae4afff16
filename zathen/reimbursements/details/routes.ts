/*
 * Registers the pages, the modal flow and the bottom sheets for reimbursement details, and adds
 * them to the app's screen types. The pages aren't exported: they are reached through
 * ReimbursementDetailFlow, which also holds the edit screens. Pages and sheets are loaded by
 * dynamic import when they are needed.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";
import { editScreens } from "../form/routes";

/** They show what is true, also after a change whose answer got lost. */
const pages = featureScreens("reimbursements", {
  ReimbursementDetailsScreen: {
    load: () => import("./ReimbursementDetailsScreen").then((file) => file.ReimbursementDetailsScreen),
    // A page is identified by its reimbursement, so two reimbursements are two different pages.
    getId: ({ reimbursementId }) => reimbursementId,
    isPage: true,
  },
  MultiReimbursementDetailsScreen: {
    load: () => import("./MultiReimbursementDetailsScreen").then((file) => file.MultiReimbursementDetailsScreen),
    // The ids joined by commas, in the order selected: the same ones in another order make another
    // page.
    getId: ({ selectedReimbursementIds }) => selectedReimbursementIds.join(),
    isPage: true,
  },
  ReimbursementHistoryDetailScreen: {
    load: () => import("./ReimbursementHistoryDetailScreen").then((file) => file.ReimbursementHistoryDetailScreen),
    getId: ({ reimbursementId }) => reimbursementId,
    isPage: true,
  },
});

export const detailModals = featureScreens("reimbursements", {
  ReimbursementDetailFlow: { Component: flowOf(pages, editScreens), isPage: true },
});

/**
 * Three sheets live in one module. An imported module is kept, so opening a second sheet doesn't
 * load it again.
 */
const undoSheets = () => import("./undoSheets");

export const detailOverlays = featureScreens("reimbursements", {
  UndoApprovalConfirmationBottomSheet: () => undoSheets().then((file) => file.UndoApprovalConfirmationBottomSheet),
  UndoDenialConfirmationBottomSheet: () => undoSheets().then((file) => file.UndoDenialConfirmationBottomSheet),
  CancelReimbursementConfirmationBottomSheet: () =>
    undoSheets().then((file) => file.CancelReimbursementConfirmationBottomSheet),
  FundReimburseConfirmationBottomSheet: () =>
    import("./FundReimburseConfirmationBottomSheet").then((file) => file.FundReimburseConfirmationBottomSheet),
  FundReimburseMultiSelectConfirmationBottomSheet: () =>
    import("./FundReimburseMultiSelectConfirmationBottomSheet").then(
      (file) => file.FundReimburseMultiSelectConfirmationBottomSheet,
    ),
});

/**
 * Merges into the Screens interface of the navigation module and exists for the type checker
 * alone. A screen added to one of the three objects is typed without a change here, but a fourth
 * object would have to be listed.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof pages>, ScreensOf<typeof detailModals>, ScreensOf<typeof detailOverlays> {}
}
