/*
 * Registers the screens of spend insights in groups: the tab, the modal flow for filters, and the
 * overlays that the top lists open. Each screen's code is imported only when its loader is called.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";
import { SharedFilterScreens } from "~/app/core/navigation/routes";

export const tabScreens = featureScreens("spend-insights", {
  SpendInsights: () => import("./SpendInsights").then((file) => file.SpendInsights),
});

/**
 * Not exported, because these screens are reached through the flow in modals, together with the
 * shared filter screens.
 */
const filterScreens = featureScreens("spend-insights", {
  InsightsFilters: () => import("./filters/InsightsFilters").then((file) => file.InsightsFilters),
});

export const modals = featureScreens("spend-insights", {
  SpendInsightsFilters: { Component: flowOf(filterScreens, SharedFilterScreens) },
});

export const overlays = featureScreens("spend-insights", {
  SpendInsightsTagTypesBottomSheet: () =>
    import("./topLists/SpendInsightsTagTypesBottomSheet").then((file) => file.SpendInsightsTagTypesBottomSheet),
  SpendInsightsCarouselCardBottomSheet: () =>
    import("./topLists/SpendInsightsCarouselCardBottomSheet").then((file) => file.SpendInsightsCarouselCardBottomSheet),
});

/**
 * Merges the names and props of these screens into the navigation's own interface. A new group has
 * to be added here as well, or its screens are missing from that type.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof filterScreens>,
      ScreensOf<typeof modals>,
      ScreensOf<typeof overlays> {}
}
