import { type FeatureTab, featureScreens, type ScreensOf } from "~/app/core/navigation";
import { OrvaneIcons } from "~/lumbrel/src";

export const tabs: FeatureTab[] = [
  {
    id: "TransactionsTab",
    tabLabel: "Transactions",
    accessibilityLabel: "navigation transactions",
    Icon: OrvaneIcons.Transaction,
    initialRoute: "transactions",
  },
];

export const tabScreens = featureScreens("transactions", {
  transactions: () => import("./TransactionsTabViewScreen").then((file) => file.TransactionsTabViewScreen),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens> {}
}
