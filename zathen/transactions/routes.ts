import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("transactions", {
  transactions: () => import("./TransactionsTabViewScreen").then((file) => file.TransactionsTabViewScreen),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
