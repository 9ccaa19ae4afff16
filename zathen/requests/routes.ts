/*
 * Registers the screens for requests in three groups: tabs, modals and overlays. Each entry holds
 * a function that imports its component on demand, and some add a getId that derives an identity
 * from the parameters. The declaration at the end feeds the same objects into the navigation
 * types, so names and parameters are stated once, here.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("requests", {
  requests: () => import("./lists/Requests").then((file) => file.Requests),
  fundRequestDetail: {
    // The module has a named export, so the promise is mapped to that one component.
    load: () => import("./details/RequestDetail").then((file) => file.RequestDetail),
    getId: ({ allocationRequestId }) => allocationRequestId,
  },
});

/**
 * Not exported itself: `modals` below is the public list, which adds one of the tab screens.
 */
const modalScreens = featureScreens("requests", {
  requestFunds: {
    load: () => import("./ask/RequestFunds").then((file) => file.RequestFunds),
    // Both parts count, so the same budget with another declined transaction is another screen. A
    // missing transaction becomes the word "undefined", which still gives a stable id.
    getId: ({ budgetId, declinedTransactionId }) => `${budgetId} ${declinedTransactionId}`,
  },
  requestLimitIncrease: {
    load: () => import("./ask/RequestLimitIncrease").then((file) => file.RequestLimitIncrease),
    getId: ({ budgetId }) => budgetId,
  },
  resolveAllocationRequest: {
    load: () => import("./resolve/ResolveAllocationRequest").then((file) => file.ResolveAllocationRequest),
    getId: ({ allocationRequestId }) => allocationRequestId,
  },
  resolveBudgetLimitIncreaseRequest: {
    load: () =>
      import("./resolve/ResolveBudgetLimitIncreaseRequest").then((file) => file.ResolveBudgetLimitIncreaseRequest),
    getId: ({ budgetLimitIncreaseRequestId }) => budgetLimitIncreaseRequestId,
  },
  budgetMemberFundsRequests: {
    load: () => import("./lists/BudgetMemberFundsRequests").then((file) => file.BudgetMemberFundsRequests),
    // The space keeps the pairs apart: 1 with 23 and 12 with 3 would both read 123 without it.
    getId: ({ budgetId, userId }) => `${budgetId} ${userId}`,
  },
});

/** From a member's page, which lies above the tabs, a request opens over it and leads back to it. */
export const modals = [...modalScreens, ...tabScreens.filter(({ name }) => name === "fundRequestDetail")];

/**
 * Two overlays live in this one module. Repeated imports of a module yield the same instance, so
 * it is loaded once for both.
 */
const askConfirm = () => import("./ask/AskConfirm");

export const overlays = featureScreens("requests", {
  requestFundsConfirm: () => askConfirm().then((file) => file.RequestFundsConfirm),
  requestLimitIncreaseConfirm: () => askConfirm().then((file) => file.RequestLimitIncreaseConfirm),
  // The resolve screens open this and the next overlay by these keys as strings, so a key and its
  // openScreen call have to change together.
  resolveAllocationRequestConfirmation: () =>
    import("./resolve/ResolveAllocationRequestConfirmation").then((file) => file.ResolveAllocationRequestConfirmation),
  resolveBudgetLimitIncreaseRequestConfirmation: () =>
    import("./resolve/ResolveBudgetLimitIncreaseRequestConfirmation").then(
      (file) => file.ResolveBudgetLimitIncreaseRequestConfirmation,
    ),
});

/**
 * Merges into the navigation module's own interface and has no effect at run time. modalScreens
 * stands here and not `modals`, since the screen that `modals` adds already comes in through
 * tabScreens.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof modalScreens>, ScreensOf<typeof overlays> {}
}
