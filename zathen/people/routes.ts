/*
 * Registers the screens of the people feature in groups for tabs, mandatory steps, modals and
 * overlays, and adds their names and parameters to the app-wide types. Components are imported
 * inside functions, so a screen's code is loaded when it is asked for.
 */
import { featureScreens, flowOf, LockedScreenOptions, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("people", {
  peopleScreen: () => import("./list/PeopleScreen").then((file) => file.PeopleScreen),
  profileDetailsScreen: {
    load: () => import("./profile/ProfileDetailsScreen").then((file) => file.ProfileDetailsScreen),
    // Tells one person's page from another's; the empty id stands for one's own account.
    getId: ({ userId }) => userId ?? "",
  },
});

/** What must be answered before somebody goes on. */
export const screens = featureScreens("people", {
  completeUserSetupScreen: {
    load: () => import("./setup/CompleteUserSetupScreen").then((file) => file.CompleteUserSetupScreen),
    options: LockedScreenOptions,
  },
});

const addScreens = featureScreens("people", {
  addPersonScreen: () => import("./add/AddPersonScreen").then((file) => file.AddPersonScreen),
});
/**
 * Not exported: this group is reached through the flow below that wraps it.
 */
const editScreens = featureScreens("people", {
  profileEditScreen: {
    load: () => import("./edit/ProfileEditScreen").then((file) => file.ProfileEditScreen),
    getId: ({ userId }) => userId ?? "",
  },
});

/**
 * The edit flow takes its id from the nested params, because it is opened with { screen, params: {
 * userId } } and has no userId at its own level.
 */
export const modals = featureScreens("people", {
  addPersonFlow: { Component: flowOf(addScreens) },
  profileEditFlow: { Component: flowOf(editScreens), getId: ({ params }) => params?.userId ?? "" },
  roleSelectorList: () => import("./pickers/RoleSelectorList").then((file) => file.RoleSelectorList),
  selectPersonScreen: () => import("./pickers/SelectPersonScreen").then((file) => file.SelectPersonScreen),
  assistantSelectorList: () => import("./pickers/AssistantSelectorList").then((file) => file.AssistantSelectorList),
});

export const overlays = featureScreens("people", {
  additionalPermissionsBottomSheet: () =>
    import("./pickers/AdditionalPermissionsBottomSheet").then((file) => file.AdditionalPermissionsBottomSheet),
});

/**
 * Interface merging makes these names known to openScreen. A new group has to be added here as
 * well, the inner screens of flows included.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof screens>,
      ScreensOf<typeof addScreens>,
      ScreensOf<typeof editScreens>,
      ScreensOf<typeof modals>,
      ScreensOf<typeof overlays> {}
}
