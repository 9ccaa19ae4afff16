/*
 * Names the list screens for the app's navigation, each imported when it is loaded, and adds them
 * to its type of known screens.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const listScreens = featureScreens("reimbursements", {
  ReimbursementsScreen: () => import("./ReimbursementsScreen").then((file) => file.ReimbursementsScreen),
  FilteredReimbursementsScreen: {
    load: () => import("./FilteredReimbursementsScreen").then((file) => file.FilteredReimbursementsScreen),
    // Made of the filters, so that other filters count as another screen.
    getId: ({ filters }) => JSON.stringify(filters),
  },
  reimbursementTodosApproveDeny: () =>
    import("./ReimbursementTodosApproveDeny").then((file) => file.ReimbursementTodosApproveDeny),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof listScreens> {}
}
